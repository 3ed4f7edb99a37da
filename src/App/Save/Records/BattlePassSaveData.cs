namespace Cairnfall.App.Save;

/// <summary>The running season.</summary>
public sealed class BattlePassSaveData
{
    public long StartTimestamp { get; set; }
    public bool IsPremium { get; set; }
    public int BattlePassTokens { get; set; }
    public long CurrentBankValue { get; set; }
}

/// <summary>The previous season, kept for the rewards that the player had not claimed when it ended.</summary>
public sealed class BattlePassHistoryData
{
    public bool IsClaimed { get; set; } = true;
    public List<ChestSaveData> OpenedChests { get; set; } = [];
    public bool WasPremium { get; set; }
    public long BankValue { get; set; }
    public long Tokens { get; set; }
}
