using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

public sealed class OpenChestSignal : KelSignal<ChestConfig, ChestSaveInfo>
{
    public void Dispatch(ChestData chest) => Dispatch(chest.Config, chest.SaveInfo);

    /// A chest without a place of its own; the save does not record it.
    public void Dispatch(ChestConfig config) => Dispatch(config, default);
}

/// The rewards of one chest are drawn, granted and recorded.
public sealed class OnChestSavedSignal : KelSignal<ChestRewardData, ChestSaveInfo>;

/// Opens a reward screen and starts it. It only shows the rewards; granting them is the sender's task.
public sealed class ShowRewardsSignal : KelSignal<ChestRewardData>
{
    public void Dispatch(ChestType picture, IRewardData reward)
    {
        var rewards = new ChestRewardData(picture);
        rewards.AddReward(reward);
        Dispatch(rewards);
    }
}

/// Fills and starts the reward screen that has just been shown.
public sealed class SpawnChestAnimationsSignal : KelSignal<ChestRewardData>;

/// Hurries the reward screen on by one step.
public sealed class SkipChestAnimationSignal : KelSignal;

/// A reward screen is gone.
public sealed class CloseRewardScreenSignal : KelSignal;
