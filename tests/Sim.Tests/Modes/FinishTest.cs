namespace Cairnfall.Sim.Tests.Modes;

public class FinishTest
{
    [Theory, InlineData(true), InlineData(false)]
    public void A_match_ends_a_moment_after_it_was_decided(bool isWin)
    {
        using var match = HeadlessMatch.On("practice");
        var over = new List<(int Tick, bool IsWin)>();
        match.Events.Subscribe<EventGameOver>(this, end => over.Add((match.VerifiedFrame.Number, end.isWin)));
        Wait(match, 10);
        match.SendCommand(new PlayerSlot(0), new FinishGameCommand { isWin = isWin });
        Wait(match, 70);
        Assert.Empty(over);
        Assert.True(match.VerifiedFrame.Global.finishGameData.finishGameInitialized);

        // 2.5 seconds are 75 ticks.
        Wait(match, 40);
        Assert.Equal([(87, isWin)], over);
        Assert.True(match.VerifiedFrame.IsGameEnded);
        Assert.False(match.VerifiedFrame.IsSystemEnabled<MovementSystem>());
    }

    private static void Wait(SimGame match, int ticks)
    {
        for (var i = 0; i < ticks; i++)
            match.Tick();
    }
}
