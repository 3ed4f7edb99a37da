using Cairnfall.App.Save;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Save;

/// <summary>When changes are written.</summary>
public sealed class WritingTests : IDisposable
{
    private readonly Visit visit = new();
    private readonly PlayerSaveModel player;

    public WritingTests()
    {
        visit.Wait(4);
        player = Visit.Get<PlayerSaveModel>();
    }

    private static int Stored => Json.Read<PlayerSave>(Show.Preferences.Get("Save.PlayerSave"))!.Trophies;

    public void Dispose() => visit.Dispose();

    [Fact]
    public void A_burst_of_changes_is_written_a_second_after_the_first()
    {
        player.Trophies = 1;
        visit.Wait(0.6);
        player.Trophies = 2;
        Assert.Equal(0, Stored);
        visit.Wait(0.5);
        Assert.Equal(2, Stored);

        player.Trophies = 3;
        Show.Clock.Scale = 0;
        visit.Wait(2);
        Assert.Equal(2, Stored);
        player.ForceSave();
        Assert.Equal(3, Stored);
    }

    [Fact]
    public void Balances_and_the_pass_are_written_without_another_change()
    {
        Action[] changes =
        [
            () => player.SetCurrencyAmount(CurrencyType.Gems, 7), () => player.NextEnergyAdTimestamp = 5,
            () => player.CurrentBattlePassTokens = 9, () => player.IsCurrentBattlePassPremium = true,
            () => player.CurrentBattlePassBankReward = 3, () => player.IsHistoryClaimed = false,
        ];
        foreach (var change in changes)
        {
            change();
            Assert.NotEqual(player.GetSaveJson(), Show.Preferences.Get("Save.PlayerSave"));
            visit.Wait(1.2);
            Assert.Equal(player.GetSaveJson(), Show.Preferences.Get("Save.PlayerSave"));
        }
    }

    [Fact]
    public void What_changes_under_a_lock_waits_until_somebody_asks_again()
    {
        player.AddSaveLock(SaveLockSource.None);
        Assert.False(player.IsSaveLocked);
        player.AddSaveLock(SaveLockSource.Tutorial);
        player.AddSaveLock(SaveLockSource.Tutorial);
        player.Trophies = 1;
        player.ForceSave();
        visit.Wait(2);
        player.RemoveSaveLock(SaveLockSource.Tutorial);
        visit.Wait(2);
        Assert.Equal(0, Stored);
        player.CurrentStage++;
        visit.Wait(2);
        Assert.Equal(1, Stored);
    }
}
