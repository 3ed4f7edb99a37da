using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Tutorial;

/// Frames the card of a new player's hero.
public sealed class ChooseHero : ClickButtonUnderTip<HeroSelectCardButton>
{
    [Inject] private readonly TutorialConfig tutorialConfig = null!;

    protected override HeroSelectCardButton? GetButtonView() => FindButton(card => card.HeroId == tutorialConfig.defaultHeroId);
}

public sealed class WaitForCloseHeroUpgradeWindow : WaitForHideWindow<UpgradeHeroWindow>;
