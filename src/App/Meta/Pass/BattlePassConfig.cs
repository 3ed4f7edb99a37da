using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// The tiers of a season.
public sealed class BattlePassConfig : AbstractConfig
{
    /// From each tier to the next; the last entry holds for all later steps.
    public List<int> tokensBetweenRewards = [40];

    /// With the gold pass, trophies are multiplied by this and rounded down.
    public float trophyRewardsMultiplier = 1.25f;

    public int RewardsCount { get; init; } = 25;
    public int LastTierIndex => RewardsCount - 1;

    public int GetTokensToReward(int index)
        => Enumerable.Range(0, index).Sum(step => tokensBetweenRewards[Math.Min(step, tokensBetweenRewards.Count - 1)]);

    public int GetRewardIndexFromTokens(int tokens) => Enumerable.Range(1, LastTierIndex).Count(tier => tokens >= GetTokensToReward(tier));
}
