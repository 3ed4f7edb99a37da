using Cairnfall.App.Services;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

public sealed class ChestsModule : ContextModule
{
    /// <summary>The factories live in the menu's scene, below its context.</summary>
    public static void CreateFactories(SceneObject menu)
    {
        var factories = new SceneObject("ChestFactories", menu);
        factories.Add(new ClaimChestButtonFactory { Template = ClaimChestButtonView.Template, Pooled = true });
        factories.Add(new CurrencyRewardFactory { Template = BaseRewardView.TemplateOf<CurrencyRewardView>() });
        factories.Add(new HeroCardRewardFactory { Template = BaseRewardView.TemplateOf<HeroCardRewardView>() });
        factories.Add(new ItemCardRewardFactory { Template = BaseRewardView.TemplateOf<ItemCardRewardView>() });
    }

    public override void BindActors()
    {
        injectionBinder.Bind<OpenChestSignal>().Shared();
        injectionBinder.Bind<OnChestSavedSignal>().Shared();
        injectionBinder.Bind<ShowRewardsSignal>().Shared();
        injectionBinder.Bind<SpawnChestAnimationsSignal>().Shared();
        injectionBinder.Bind<SkipChestAnimationSignal>().Shared();
        injectionBinder.Bind<CloseRewardScreenSignal>().Shared();
        injectionBinder.Bind<ChestRewardsModel>().Shared();
        injectionBinder.BindFromScenes<ClaimChestButtonFactory>().Shared();
        injectionBinder.BindFromScenes<CurrencyRewardFactory>();
        injectionBinder.BindFromScenes<HeroCardRewardFactory>();
        injectionBinder.BindFromScenes<ItemCardRewardFactory>();
        injectionBinder.Bind<ChestFactory>();
        injectionBinder.Bind<RewardCardsModel>();
        BindViewToMediator<ClaimChestButtonView, ClaimChestButtonMediator>();
        BindViewToMediator<ClaimChestButtonCounterView, ClaimChestButtonCounterMediator>();
        BindViewToMediator<OpenChestWithRewardsScreen, OpenChestWithRewardsScreenMediator>();
        BindViewToMediator<ProceedWithChestRewardButtonView, ProceedWithChestRewardButtonMediator>();
        BindViewToMediator<CloseRewardScreenButtonView, CloseRewardScreenButtonMediator>();
    }

    public override void BindCommands()
    {
        BindSignalToCommand<OpenChestSignal, OpenChestCommand>();
        BindSignalToCommand<ShowRewardsSignal, ShowRewardsCommand>();
        BindSignalToCommand<OnChestSavedSignal, ChestClaimedAnalyticsCommand>();
    }
}
