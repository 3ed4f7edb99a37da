namespace Cairnfall.App.Save;

public sealed partial class PlayerSaveModel
{
    // Stored with the next change.
    public bool IsCurrentBattlePassPremium { get => BattlePass.IsPremium; set => BattlePass.IsPremium = value; }
    public int CurrentBattlePassTokens { get => BattlePass.BattlePassTokens; set => BattlePass.BattlePassTokens = value; }
    public long CurrentBattlePassBankReward { get => BattlePass.CurrentBankValue; set => BattlePass.CurrentBankValue = value; }
    public bool IsHistoryClaimed { get => BattlePassHistory.IsClaimed; set => BattlePassHistory.IsClaimed = value; }

    public DateTime CurrentBattlePassEndDate => SeasonStart.AddMonths(1);
    public bool IsHistoryBattlePassPremium => BattlePassHistory.WasPremium;
    public long HistoryBattlePassTokens => BattlePassHistory.Tokens;
    public long HistoryBattlePassBankReward => BattlePassHistory.BankValue;

    private BattlePassSaveData BattlePass => save is null ? new BattlePassSaveData() : save.BattlePass ??= new BattlePassSaveData();
    private BattlePassHistoryData BattlePassHistory => save is null ? new BattlePassHistoryData() : save.BattlePassHistory ??= new();
    private DateTime SeasonStart => ServerTime.FromTimestamp(BattlePass.StartTimestamp).StartOfMonth();

    public void ActivateGoldPass() => Change(_ => BattlePass.IsPremium = true);

    /// Begins the season of the current month. The old one becomes the history, unless a whole month lies between them.
    public void ReloadBattlePass() => Change(save =>
    {
        var month = ServerTime.Now.StartOfMonth();
        if ((month.Year - SeasonStart.Year) * 12 + month.Month - SeasonStart.Month > 1)
            save.BattlePassHistory = new BattlePassHistoryData();
        else
            SaveHistoryData();
        save.BattlePass = new BattlePassSaveData { StartTimestamp = ServerTime.ToTimestamp(month) };
        ResetSavedChests(ChestSource.BattlePass);
    });

    /// Copies the running season into the history. Stored with the next change.
    public void SaveHistoryData() => save?.BattlePassHistory = new BattlePassHistoryData
    {
        WasPremium = BattlePass.IsPremium,
        Tokens = BattlePass.BattlePassTokens,
        BankValue = BattlePass.CurrentBankValue,
        OpenedChests = ChestsOf(ChestSource.BattlePass),
        IsClaimed = BattlePass.BattlePassTokens == 0,
    };
}
