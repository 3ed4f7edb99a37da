using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Shell;

namespace Cairnfall.App.Tests.Meta;

/// <summary>The tier's energy: at most 50, and 1 more every 3 minutes.</summary>
public sealed class EnergyTests : IDisposable
{
    private readonly Visit visit = new();
    private readonly PlayerSaveModel player;
    private readonly EnergyModel energy;

    public EnergyTests()
    {
        visit.Wait(2);
        player = Visit.Get<PlayerSaveModel>();
        energy = Visit.Get<EnergyModel>();
    }

    public void Dispose() => visit.Dispose();

    [Theory]
    [InlineData(10, -7.0, 13, 120)]
    [InlineData(48, -7.0, 50, null)]
    [InlineData(10, -10080.0, 50, null)]
    [InlineData(10, 2.0, 10, 120)]
    [InlineData(10, null, 10, 180)]
    [InlineData(60, -7.0, 60, null)]
    public void Refills_that_fell_due_while_away_are_granted_up_to_the_maximum(int had, double? dueInMinutes, int has, int? secondsLeft)
    {
        player.SetCurrencyAmount(CurrencyType.Energy, had);
        player.NextEnergyRefillTimestamp = dueInMinutes is { } minutes ? ServerTime.ToTimestamp(ServerTime.Now.AddMinutes(minutes)) : 0;

        energy.SetupRefillTimer();

        Assert.Equal(has, energy.Energy.Current);
        Assert.Equal(secondsLeft, (int?)energy.EnergyRefillTimer?.TimeLeft);
        Assert.Equal(secondsLeft is null, player.NextEnergyRefillTimestamp == 0);
    }

    [Fact]
    public void The_countdown_refills_step_by_step_and_stops_at_the_maximum()
    {
        player.SetCurrencyAmount(CurrencyType.Energy, 48);
        player.NextEnergyRefillTimestamp = 0;
        energy.SetupRefillTimer();

        foreach (var expected in (int[])[49, 50, 50])
        {
            Pass(minutes: 3);
            Assert.Equal(expected, energy.Energy.Current);
        }
        Assert.Null(energy.EnergyRefillTimer);
    }

    [Fact]
    public void A_finished_advert_pays_and_then_rests_for_an_hour_also_across_a_restart()
    {
        player.SetCurrencyAmount(CurrencyType.Energy, 50);
        var completed = Visit.Get<AdCompleteSignal>();
        completed.Dispatch(new AdResultData(AdType.Rewarded, AdsConfig.DailyEnergyDeal, AdResult.Skipped, ""));
        completed.Dispatch(new AdResultData(AdType.Rewarded, AdsConfig.ReviveHero, AdResult.Finished, ""));
        Assert.Equal((50, true), (energy.Energy.Current, energy.IsEnergyAdEnabled));

        completed.Dispatch(new AdResultData(AdType.Rewarded, AdsConfig.DailyEnergyDeal, AdResult.Finished, ""));
        Pass(minutes: 59);
        energy.Initialize();
        Assert.Equal((65, false), (energy.Energy.Current, energy.IsEnergyAdEnabled));

        Pass(minutes: 1);
        Assert.True(energy.IsEnergyAdEnabled);
    }

    [Fact]
    public void A_timer_fires_once_at_once_when_it_is_due_and_never_after_its_disposal()
    {
        var (fired, hour) = (new List<string>(), TimeSpan.FromHours(1));
        using var due = new KelTimer(ServerTime.Now, hour, () => fired.Add("due"));
        Assert.Equal(["due"], fired);
        using var later = new KelTimer(ServerTime.Now.AddMinutes(1), hour, () => fired.Add("later"));
        new KelTimer(ServerTime.Now.AddMinutes(1), hour, () => fired.Add("disposed")).Dispose();

        Pass(minutes: 2);

        Assert.Equal(["due", "later"], fired);
    }

    private void Pass(double minutes)
    {
        ServerTime.UpdateTime(ServerTime.Now.AddMinutes(minutes));
        visit.Wait(0.1);
    }
}
