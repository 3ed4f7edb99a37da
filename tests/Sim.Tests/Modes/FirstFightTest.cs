namespace Cairnfall.Sim.Tests.Modes;

public class FirstFightTest
{
    [Theory]
    [InlineData(HeroId.Hunter)]
    [InlineData(HeroId.Warrior)]
    public void Who_strikes_everything_nearby_wins_the_first_fight(HeroId hero)
    {
        using var match = new Playthrough(hero);
        var course = new List<string>();
        match.Game.Events.Subscribe<EventLockedAreaFinished>(match, said => course.Add($"room {said.lockedAreaId}"));
        match.Game.Events.Subscribe<EventGameOver>(match, said => course.Add(said.isWin ? "won" : "lost"));
        using var log = new LogLines(LogLevel.Error);
        for (var tick = 0; tick < 30 * 300 && !match.Frame.IsGameEnded; tick++)
            match.Wait(1);
        Assert.Equal(["room 10", "room 20", "won"], course);
        Assert.Empty(log.Errors);
    }
}
