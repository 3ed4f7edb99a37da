namespace Cairnfall.App.Save;

public sealed partial class PlayerSaveModel
{
    // Stored with the next change.
    public bool IsCurrentBattlePassPremium { get => BattlePass.IsPremium; set => BattlePass.IsPremium = value; }
    public int CurrentBattlePassTokens { get => BattlePass.BattlePassTokens; set => BattlePass.BattlePassTokens = value; }

    private BattlePassSaveData BattlePass => save is null ? new BattlePassSaveData() : save.BattlePass ??= new BattlePassSaveData();
}
