using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Tutorial;

/// <summary>Frames the card of a new player's hero.</summary>
public sealed class ChooseHero : ClickHeroCard
{
    [Inject] private readonly TutorialConfig tutorialConfig = null!;

    protected override HeroId Hero => tutorialConfig.defaultHeroId;
}

public sealed class WaitForCloseHeroUpgradeWindow : WaitForHideWindow<UpgradeHeroWindow>;
