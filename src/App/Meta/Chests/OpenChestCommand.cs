using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// Everything is granted and recorded before the reward screen opens, so leaving it early loses nothing.
public sealed class OpenChestCommand : KelCommand
{
    [Inject] private readonly ChestConfig config = null!;
    [Inject] private readonly ChestSaveInfo saveInfo = default;
    [Inject] private readonly ChestRewardsModel chestRewardsModel = null!;
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly OnChestSavedSignal chestSavedSignal = null!;
    [Inject] private readonly ShowRewardsSignal showRewardsSignal = null!;

    public override void Execute()
    {
        var rewards = chestRewardsModel.GetRewardDataFromConfig(config);
        chestRewardsModel.SaveRewards(rewards, AnalyticsEnumsHelper.GetAnalyticsSource(saveInfo.Source));
        if (saveInfo.IsValid)
            playerSaveModel.SaveOpenedChest(saveInfo);
        chestSavedSignal.Dispatch(rewards, saveInfo);
        showRewardsSignal.Dispatch(rewards);
    }
}
