namespace Cairnfall.App.Meta;

/// <summary>The rules of one season, read-only. All seasons have the same config.</summary>
public sealed class BattlePassData(BattlePassConfig config)
{
    public string SeasonPassProductId => config.seasonPassProductId;
    public float TrophyRewardsMultiplier => config.trophyRewardsMultiplier;
    public int AdvanceGemCost => config.tierAdvanceGemCost;

    public int RewardsCount => config.RewardsCount;
    public int GetSeasonRewardsCount => config.RewardsCount;
    public int LastTierIndex => config.LastTierIndex;
    public int TokensPerTier => config.TokensPerTier;
    public int AllTokensForSeason => config.AllTokensForSeason;

    public int BankCapacity => config.bankCapacity;
    public int BankCoinsPerToken => config.bankCoinsPerToken;
    public int BankBonusTokensRequired => config.bankBonusTokensRequired;

    public ChestConfig GetSeasonReward(int index, bool premium) => config.GetSeasonReward(index, premium);
    public int GetTokensToReward(int index) => config.GetTokensToReward(index);
    public int GetRewardIndexFromTokens(long tokens) => config.GetRewardIndexFromTokens(tokens);
    public int GetBankValue(int tokens) => config.GetBankValue(tokens);
}
