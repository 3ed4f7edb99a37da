using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

public sealed class OpenChestSignal : KelSignal<ChestConfig, ChestSaveInfo>
{
    public void Dispatch(ChestData chest) => Dispatch(chest.Config, chest.SaveInfo);

    /// <summary>Opens a chest without a place of its own; the save does not record it.</summary>
    public void Dispatch(ChestConfig config) => Dispatch(config, default);
}

/// <summary>The rewards of one chest are drawn, granted and recorded.</summary>
public sealed class OnChestSavedSignal : KelSignal<ChestRewardData, ChestSaveInfo>;

/// <summary>Opens a reward screen and starts it. It only shows the rewards; granting them is the sender's task.</summary>
public sealed class ShowRewardsSignal : KelSignal<ChestRewardData>
{
    public void Dispatch(ChestType picture, IRewardData reward)
    {
        var rewards = new ChestRewardData(picture);
        rewards.AddReward(reward);
        Dispatch(rewards);
    }
}

/// <summary>Fills and starts the reward screen that has just been shown.</summary>
public sealed class SpawnChestAnimationsSignal : KelSignal<ChestRewardData>;

/// <summary>Ends the running step of the reward screen.</summary>
public sealed class SkipChestAnimationSignal : KelSignal;

/// <summary>A reward screen has closed.</summary>
public sealed class CloseRewardScreenSignal : KelSignal;
