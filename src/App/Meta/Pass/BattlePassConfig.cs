using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// <summary>The tiers, the bank and the prices of a season. Tiers count from 0, which needs no tokens.</summary>
public sealed class BattlePassConfig(BattlePassChestsConfig battlePassChestsConfig) : AbstractConfig
{
    public string seasonPassProductId = "pass.season";

    /// <summary>From one tier to the next; the last entry repeats. The first step is short enough for a season's first day.</summary>
    public List<int> tokensBetweenRewards = [20, 40];

    /// <summary>
    /// The bank pays `bankCoinsPerToken` hero tokens for each token beyond the last tier, in steps of `bankBonusTokensRequired` tokens,
    /// up to `bankCapacity`. The season's tokens and the capacity must be whole steps, or the counter would be full before the bank pays.
    /// </summary>
    public int bankBonusTokensRequired = 20, bankCoinsPerToken = 1, bankCapacity = 400;
    public int tierAdvanceGemCost = 40;

    /// <summary>The gold pass multiplies trophies by this factor; the result is rounded down.</summary>
    public float trophyRewardsMultiplier = 1.25f;

    public int RewardsCount => battlePassChestsConfig.GetRewardsCount;
    public int LastTierIndex => RewardsCount - 1;
    public int TokensPerTier => tokensBetweenRewards[0];
    public int AllTokensForSeason => GetTokensToReward(LastTierIndex);

    public ChestConfig GetSeasonReward(int index, bool premium) => battlePassChestsConfig.GetChestReward(index, premium);

    public int GetTokensToReward(int index)
        => Enumerable.Range(0, index).Sum(step => tokensBetweenRewards[Math.Min(step, tokensBetweenRewards.Count - 1)]);

    public int GetRewardIndexFromTokens(long tokens) => Enumerable.Range(1, LastTierIndex).Count(tier => tokens >= GetTokensToReward(tier));

    /// <summary>The hero tokens that the tokens beyond the last tier are worth.</summary>
    public int GetBankValue(int tokens)
    {
        var inWholeSteps = bankBonusTokensRequired == 0 ? 0 : tokens - tokens % bankBonusTokensRequired;
        return Math.Min(bankCoinsPerToken * Math.Max(0, inWholeSteps - AllTokensForSeason), bankCapacity);
    }
}
