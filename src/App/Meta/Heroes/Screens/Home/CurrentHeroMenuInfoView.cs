using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta.Screens;

/// Name, level and cards of the current hero, above its figure in the main menu.
public sealed class CurrentHeroMenuInfoView : CurrentHeroInfoView;

public sealed class CurrentHeroMenuInfoMediator : CurrentHeroInfoMediator<CurrentHeroMenuInfoView>
{
    [Inject] private readonly HeroSelectedSignal heroSelectedSignal = null!;
    [Inject] private readonly HeroUpgradedSignal heroUpgradedSignal = null!;
    [Inject] private readonly HeroCardsReceivedSignal heroCardsReceivedSignal = null!;

    public override void OnRegister()
    {
        heroSelectedSignal.AddListener(_ => Refresh(heroModel.CurrentHeroId), this);
        heroUpgradedSignal.AddListener(_ => Refresh(heroModel.CurrentHeroId), this);
        heroCardsReceivedSignal.AddListener((_, _, _) => Refresh(heroModel.CurrentHeroId), this);
        Refresh(heroModel.CurrentHeroId);
    }
}

/// Opens the detail screen of the current hero.
public sealed class ShowHeroDetailsButton : KelButton;

public sealed class ShowHeroDetailsButtonMediator : KelButtonMediator<ShowHeroDetailsButton>
{
    [Inject] private readonly HeroModel heroModel = null!;
    [Inject] private readonly HeroRenderClickedSignal heroRenderClickedSignal = null!;

    protected override void OnClick() => heroRenderClickedSignal.Dispatch(heroModel.CurrentHeroId, HeroDetailsOpenedSource.MainMenu);
}
