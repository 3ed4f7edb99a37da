using Cairnfall.App.Robot;
using Cairnfall.Bench;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Tests.Match;

/// <summary>The short form of the bench "companions": the robot plays every mode beside a bot.</summary>
public sealed class CompanionTests
{
    private const int Matches = 12;

    [Fact]
    public void A_bot_is_good_company_in_every_mode()
    {
        var matches = ParallelEnumerable.Range(0, Matches).Select(Play).ToList();
        Assert.True(matches.Sum(match => match.Teleports) * 10 < matches.Sum(match => match.Entrances));
        Assert.InRange(matches.Sum(match => match.BotDamage) / matches.Sum(match => match.AllDamage), 0.25, 0.75);
        Assert.True(matches.Sum(match => match.Helps) > matches.Sum(match => match.Falls) * 0.8);
    }

    [Fact]
    public void Every_world_perk_is_played_to_the_end_beside_a_bot() =>
        Enum.GetValues<WorldPerkId>().Where(perk => perk != WorldPerkId.None).AsParallel().ForAll(perk =>
        {
            using var log = new LogLines(LogLevel.Error);
            var options = $"--match cairns --tier 3 --level 4 --seed {(int)perk} --bot --world-perk {perk}";
            using var match = new RobotMatch(options.Split(' '));
            while (!match.IsOver && match.Time < 900)
                match.Game.Tick();
            Assert.Equal(perk, match.Game.VerifiedFrame.Global.currentWorldPerk);
            Assert.Empty(log.Errors);
            Assert.True(match.IsOver, $"{perk} is stuck");
        });

    private static CompanionMatch Play(int number)
    {
        using var log = new LogLines(LogLevel.Error);
        using var match = new CompanionMatch(number);
        var name = string.Join(' ', match.Options);
        match.Play(longest: 1800);
        Assert.Empty(log.Errors);
        Assert.True(match.Match.IsOver, $"{name} is stuck");
        Assert.True(match.LongestIdleTime < 10, $"{name}: the bot stood about");
        Assert.True(match.Trembles < match.Match.Time / 3, $"{name}: the bot trembled {match.Trembles} times");
        return match;
    }
}
