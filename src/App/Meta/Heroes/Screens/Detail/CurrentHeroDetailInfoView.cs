using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta.Screens;

public sealed class CurrentHeroDetailInfoView : CurrentHeroInfoView;

public sealed class CurrentHeroDetailInfoMediator : CurrentHeroInfoMediator<CurrentHeroDetailInfoView>
{
    [Inject] private readonly HeroUpgradedSignal heroUpgradedSignal = null!;
    [Inject] private readonly HeroCardsReceivedSignal heroCardsReceivedSignal = null!;

    /// The shop can open over this screen and bring cards of any hero, so the signals' heroes are not used.
    public override void OnRegister()
    {
        heroUpgradedSignal.AddListener(_ => Refresh(heroModel.DetailsHeroId), this);
        heroCardsReceivedSignal.AddListener((_, _, _) => Refresh(heroModel.DetailsHeroId), this);
        Refresh(heroModel.DetailsHeroId);
    }
}
