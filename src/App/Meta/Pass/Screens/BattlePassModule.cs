using Cairnfall.App.Services;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta.Screens;

public sealed class BattlePassModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<BattlePassModel>().Shared();
        injectionBinder.Bind<BattlePassTokensUpdatedSignal>().Shared();
        injectionBinder.Bind<BattlePassPremiumStatusChangedSignal>().Shared();
        injectionBinder.Bind<BattlePassReloadedSignal>().Shared();
    }

    public override void BindCommands()
    {
        BindSignalToCommand<OnChestSavedSignal, BattlePassLevelClaimedAnalyticsCommand>();
        BindSignalToCommand<BattlePassTokensUpdatedSignal, BattlePassLevelCompletedAnalyticsCommand>();
    }
}
