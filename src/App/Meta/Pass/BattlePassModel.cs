using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// Tokens were added to the running season.
public sealed class BattlePassTokensUpdatedSignal : KelSignal;

/// The next tier was bought.
public sealed class BattlePassTierAdvancedSignal : KelSignal;

/// The running season has become premium.
public sealed class BattlePassPremiumStatusChangedSignal : KelSignal;

/// A new season has begun.
public sealed class BattlePassReloadedSignal : KelSignal;

/// The running season of the pass. Tiers count from 0, which needs no tokens.
public sealed class BattlePassModel
{
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly BattlePassConfig config = null!;
    [Inject] private readonly BattlePassTokensUpdatedSignal tokensUpdatedSignal = null!;
    [Inject] private readonly BattlePassPremiumStatusChangedSignal premiumStatusChangedSignal = null!;

    public bool IsPremium
    {
        get => playerSaveModel.IsCurrentBattlePassPremium;
        set
        {
            if (value == IsPremium)
                return;
            playerSaveModel.IsCurrentBattlePassPremium = value;
            premiumStatusChangedSignal.Dispatch();
        }
    }

    public int BattlePassTokens => playerSaveModel.CurrentBattlePassTokens;

    /// The highest tier reached.
    public int AvailableTierId => config.GetRewardIndexFromTokens(BattlePassTokens);

    /// The highest tier reached before tokens were last added.
    public int LastAvailableTierId { get; private set; }

    public bool IsBattlePassChestClaimed(ChestData chest) => playerSaveModel.IsChestOpened(chest.SaveInfo);

    public bool IsBattlePassChestAvailable(ChestData chest)
        => (IsPremium || !chest.SaveInfo.IsPremiumBattlePassChest) && chest.SaveInfo.ChestIndex <= AvailableTierId;

    public void AddBattlePassTokens(int amount)
    {
        LastAvailableTierId = AvailableTierId;
        playerSaveModel.CurrentBattlePassTokens += amount;
        tokensUpdatedSignal.Dispatch();
    }
}
