using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Services;

/// The menu's pass module binds the three commands below.
public abstract class BattlePassAnalyticsCommand : KelCommand
{
    [Inject] protected readonly IAnalyticsService analytics = null!;
    [Inject] protected readonly BattlePassModel pass = null!;
}

/// On BattlePassTierAdvancedSignal.
public sealed class BattlePassLevelBoughtAnalyticsCommand : BattlePassAnalyticsCommand
{
    public override void Execute() => analytics.LogEvent(AnalyticsEvent.Create("BpLevelBought")
        .Parameter("bpLevel", pass.AvailableTierId)
        .Parameter("isPremium", pass.IsPremium));
}

/// On BattlePassTokensUpdatedSignal.
public sealed class BattlePassLevelCompletedAnalyticsCommand : BattlePassAnalyticsCommand
{
    public override void Execute()
    {
        if (pass.LastAvailableTierId == pass.AvailableTierId)
            return;
        analytics.LogEvent(AnalyticsEvent.Create("BpLevelCompleted")
            .Parameter("bpPoints", pass.BattlePassTokens)
            .Parameter("bpLevel", pass.AvailableTierId)
            .Parameter("isPremium", pass.IsPremium));
    }
}

/// On OnChestSavedSignal. "isPremium" is the chest's track, not the state of the pass.
public sealed class BattlePassLevelClaimedAnalyticsCommand : BattlePassAnalyticsCommand
{
    [Inject] private readonly ChestRewardData reward = null!;
    [Inject] private readonly ChestSaveInfo chest = default;

    public override void Execute()
    {
        if (chest.Source != ChestSource.BattlePass)
            return;
        analytics.LogEvent(AnalyticsEvent.Create("BpLevelClaimed")
            .Parameter("bpPoints", pass.BattlePassTokens)
            .Parameter("bpLevel", chest.ChestIndex)
            .Parameter("isPremium", chest.IsPremiumBattlePassChest)
            .Parameter("rewardType", reward.Type));
    }
}
