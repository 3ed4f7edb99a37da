using Cairnfall.App.Services;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

public sealed class ChestsModule : ContextModule
{
    /// The factories live in the menu's scene, below its context.
    public static void CreateFactories(SceneObject menu)
    {
        var factories = new SceneObject("ChestFactories", menu);
        factories.Add(new ClaimChestButtonFactory { Template = ClaimChestButtonView.Template, Pooled = true });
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
        BindViewToMediator<ClaimChestButtonView, ClaimChestButtonMediator>();
        BindViewToMediator<ClaimChestButtonCounterView, ClaimChestButtonCounterMediator>();
    }

    public override void BindCommands()
    {
        BindSignalToCommand<OpenChestSignal, OpenChestCommand>();
        BindSignalToCommand<OnChestSavedSignal, ChestClaimedAnalyticsCommand>();
    }
}
