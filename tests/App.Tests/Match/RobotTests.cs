using Cairnfall.App.Match;
using Cairnfall.App.Robot;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Tests.Match;

/// The robot plays the first fight, which catches faults that only a whole match shows.
public sealed class RobotTests
{
    private const int Matches = 50;

    private sealed record Outcome(bool IsOver, bool IsWon, int Ticks, ulong End);

    /// The first run uses replay mode, the second the player's setup; both must give the same result.
    [Fact]
    public void Fifty_matches_come_to_their_end_and_each_goes_the_same_way_twice()
    {
        var problems = new List<string>();
        var wins = 0;
        Parallel.For(0, Matches, match =>
        {
            var hero = match % 2 == 0 ? HeroId.Hunter : HeroId.Warrior;
            using var log = new LogLines(LogLevel.Error);
            var first = Play(hero, match, replayMode: true);
            var second = Play(hero, match, replayMode: false);
            lock (problems)
            {
                wins += first.IsWon ? 1 : 0;
                problems.AddRange(log.Errors.Select(error => $"{hero} {match}: {error}"));
                if (!first.IsOver)
                    problems.Add($"{hero} {match} is stuck");
                if (first != second)
                    problems.Add($"{hero} {match} went otherwise the second time: {first}, {second}");
            }
        });
        Assert.Empty(problems);
        Assert.True(wins > Matches * 3 / 4, $"{wins} of {Matches} were won");
    }

    [Fact]
    public void Started_with_the_game_it_fights_and_goes_on_to_the_next_match()
    {
        using var visit = Visit.ThatPlays("--robot");
        visit.Wait(() => KelSimulation.Frame?.Global.gameplayData.npcKilledCounters is { IsNull: false } kills
            && KelSimulation.Frame.JexResolveDictionary(kills).Count > 0);
        var first = KelSimulation.Game;
        KelSimulation.SendCommand(new FinishGameCommand { isWin = true });
        visit.Wait(() => KelSimulation.Game is { } next && next != first);
        Assert.Empty(visit.Errors);
    }

    private static Outcome Play(HeroId hero, int seed, bool replayMode)
    {
        using var match = new RobotMatch("first-fight", hero, seed, replayMode);
        match.Play();
        var frame = match.Game.VerifiedFrame;
        return new Outcome(match.IsOver, match.IsWon, frame.Number, frame.Hash());
    }
}
