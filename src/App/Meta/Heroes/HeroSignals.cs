using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

public readonly record struct HeroSelectionData(HeroId SelectedHero, HeroId PreviousHero);

/// <summary>Carries the amount; the save already holds the cards.</summary>
public sealed class HeroCardsReceivedSignal : KelSignal<HeroId, int, AnalyticsSource>;

/// <summary>The save already holds the new level.</summary>
public sealed class HeroUpgradedSignal : KelSignal<HeroId>;

/// <summary>Follows HeroUpgradedSignal with the number of cards that the level took.</summary>
public sealed class HeroCardsSpentSignal : KelSignal<HeroId, int>;

public sealed class HeroSelectedSignal : KelSignal<HeroSelectionData>;

public sealed class HeroSeenSignal : KelSignal<HeroId>;

/// <summary>Dispatched by the reward screen when it reveals the first cards of a hero, not when they are credited.</summary>
public sealed class HeroUnlockedSignal : KelSignal<HeroId>;
