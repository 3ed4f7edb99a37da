namespace Cairnfall.Sim.Tests.Modes;

public class FinishTest
{
    private static readonly FixedVec3 Doorstep = new(0, 0, 1);

    [Theory, InlineData(true), InlineData(false)]
    public void A_match_rings_out_before_it_is_over(bool isWin)
    {
        using var match = new HeadlessMatch("start-landing", "std-stepping-ford", "bridge-planks");
        var over = match.Hear<EventGameOver>(end => $"{match.Frame.Number} {end.isWin}");
        match.Do(frame =>
        {
            HeadlessMatch.Enter(frame, 2, Doorstep, new Hero());
            HeadlessMatch.Enter(frame, 1, Doorstep, new Npc());
        });
        match.Game.SendCommand(new PlayerSlot(0), new FinishGameCommand { isWin = isWin });
        match.Wait(1);

        // Enemies die only on a victory. Of the three modules one is a fight.
        var living = 0;
        foreach (var _ in match.Frame.FilterAlive<LivingObject>())
            living++;
        Assert.Equal((isWin, 1, false), (living == 1, match.Frame.Global.finishGameData.stagesCompleted, match.Frame.IsGameEnded));

        match.Wait(75);
        Assert.Empty(over);
        match.Wait(30);
        Assert.Equal([isWin ? "78 true" : "78 false"], over);
        Assert.Equal((true, false), (match.Frame.IsGameEnded, match.Frame.IsSystemEnabled<MovementSystem>()));
    }

    /// <summary>An ally or a trap may still finish off the last enemies.</summary>
    [Fact]
    public void What_happens_after_the_defeat_does_not_win_the_match_at_the_end_of_a_pause()
    {
        using var match = new HeadlessMatch(new RuntimeConfig { Seed = 7, CurrentGameMode = GameModeId.WavesOfEnemiesMode },
            "start-landing", "std-stepping-ford");
        var over = match.Hear<EventGameOver>(end => $"{end.isWin}");
        Send(new FinishGameCommand { isWin = false });
        match.Do(frame =>
        {
            foreach (var room in frame.JexResolveDictionary(frame.Global.lockedAreas))
                room.Value.state = LockedAreaState.Finished;
        });
        Send(new ChangePauseStateCommand { gamePaused = true });
        Send(new ChangePauseStateCommand { gamePaused = false });
        match.Wait(90);
        Assert.Equal(["false"], over);

        void Send(PlayerCommand command)
        {
            match.Game.SendCommand(new PlayerSlot(0), command);
            match.Wait(1);
        }
    }
}
