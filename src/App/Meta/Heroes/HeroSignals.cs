using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

public readonly record struct HeroSelectionData(HeroId SelectedHero, HeroId PreviousHero);

/// Carries the amount; the save already holds the cards.
public sealed class HeroCardsReceivedSignal : KelSignal<HeroId, int, AnalyticsSource>;

/// The save already holds the new level.
public sealed class HeroUpgradedSignal : KelSignal<HeroId>;

/// Follows HeroUpgradedSignal with the number of cards that the level took.
public sealed class HeroCardsSpentSignal : KelSignal<HeroId, int>;

public sealed class HeroSelectedSignal : KelSignal<HeroSelectionData>;

public sealed class HeroSeenSignal : KelSignal<HeroId>;

/// Dispatched by the reward screen when it reveals the first cards of a hero, not when they are credited.
public sealed class HeroUnlockedSignal : KelSignal<HeroId>;
