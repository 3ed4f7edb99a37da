using Cairnfall.App.Shell;

namespace Cairnfall.App.Save;

public sealed partial class PlayerSaveModel
{
    /// <summary>The start of a season that lay ahead when the clock was set back, in days since 1970; 0 for none.</summary>
    private readonly IntPP dayAhead = new("Save.BattlePassDayAhead", defaultValue: 0);

    public bool IsCurrentBattlePassPremium { get => BattlePass.IsPremium; set => Change(_ => BattlePass.IsPremium = value); }
    public int CurrentBattlePassTokens { get => BattlePass.BattlePassTokens; set => Change(_ => BattlePass.BattlePassTokens = value); }
    public long CurrentBattlePassBankReward { get => BattlePass.CurrentBankValue; set => Change(_ => BattlePass.CurrentBankValue = value); }
    public bool IsHistoryClaimed { get => BattlePassHistory.IsClaimed; set => Change(_ => BattlePassHistory.IsClaimed = value); }

    public DateTime CurrentBattlePassEndDate => SeasonStart.AddMonths(1);
    public bool IsHistoryBattlePassPremium => BattlePassHistory.WasPremium;
    public long HistoryBattlePassTokens => BattlePassHistory.Tokens;
    public long HistoryBattlePassBankReward => BattlePassHistory.BankValue;

    private BattlePassSaveData BattlePass => save is null ? new BattlePassSaveData() : save.BattlePass ??= new BattlePassSaveData();
    private BattlePassHistoryData BattlePassHistory => save is null ? new BattlePassHistoryData() : save.BattlePassHistory ??= new();
    private DateTime SeasonStart => ServerTime.FromTimestamp(BattlePass.StartTimestamp).StartOfMonth();

    /// <summary>
    /// If the season begins after the present month, the clock was wrong when it began, or is wrong now. The season is moved to the
    /// present month, and back to its own as soon as that has come.
    /// </summary>
    public void PlaceBattlePass()
    {
        var (own, month) = (ServerTime.Epoch.AddDays(dayAhead), ServerTime.Now.StartOfMonth());
        if (own > ServerTime.Epoch && own <= month)
            MoveBattlePass(own, daysAhead: 0);
        else if (SeasonStart > month)
            MoveBattlePass(month, Math.Max(dayAhead, (SeasonStart - ServerTime.Epoch).Days));
    }

    /// <summary>Begins the season of the current month. The old one becomes the history, unless a whole month lies between them.</summary>
    public void ReloadBattlePass() => Change(save =>
    {
        var month = ServerTime.Now.StartOfMonth();
        if ((month.Year - SeasonStart.Year) * 12 + month.Month - SeasonStart.Month > 1)
            save.BattlePassHistory = new BattlePassHistoryData();
        else
            SaveHistoryData();
        save.BattlePass = new BattlePassSaveData { StartTimestamp = ServerTime.ToTimestamp(month) };
        dayAhead.Value = 0;
        ResetSavedChests(ChestSource.BattlePass);
    });

    /// <summary>Copies the running season into the history. Stored with the next change.</summary>
    public void SaveHistoryData() => save?.BattlePassHistory = new BattlePassHistoryData
    {
        WasPremium = BattlePass.IsPremium,
        Tokens = BattlePass.BattlePassTokens,
        BankValue = BattlePass.CurrentBankValue,
        OpenedChests = ChestsOf(ChestSource.BattlePass),
        IsClaimed = BattlePass.BattlePassTokens == 0,
    };

    private void MoveBattlePass(DateTime start, int daysAhead) => Change(_ =>
    {
        BattlePass.StartTimestamp = ServerTime.ToTimestamp(start);
        dayAhead.Value = daysAhead;
    });
}
