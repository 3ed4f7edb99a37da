using Cairnfall.App.Robot;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Tests.Match;

/// <summary>No match can get stuck: the robot plays drawn maps of every mode and tier with every hero.</summary>
public sealed class RobotModesTests
{
    /// <summary>In seconds of the match; the endless road takes about 500.</summary>
    private const double Longest = 1200;

    private static readonly string[] heroes = ["hunter", "warrior", "wizard", "shaman"];

    [Theory]
    [InlineData("boss", 1)]
    [InlineData("waves", 1)]
    [InlineData("bounty", 2)]
    [InlineData("cairns", 3)]
    [InlineData("endless", 5)]
    public void Every_tier_that_offers_the_mode_is_won_by_a_strong_hero(string mode, int firstTier)
    {
        using var log = new LogLines(LogLevel.Error);
        for (var tier = firstTier; tier <= 8; tier++)
        {
            var line = $"--match {mode} --tier {tier} --hero {heroes[tier % heroes.Length]} --level {2 * tier + 6} --seed {tier}";
            using var match = new RobotMatch(line.Split(' '));
            match.Play(Longest);
            Assert.True(match.IsWon, $"{line} is {(match.IsOver ? "lost" : "stuck")}");
        }
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void It_goes_back_for_prey_that_it_has_missed()
    {
        using var match = new RobotMatch("--match", "bounty", "--level", "10");
        var frame = match.Game.VerifiedFrame;
        var last = frame.RuntimeConfig.proceduralMap.ModulesCount - 1;
        match.Play(1);
        ref var bounty = ref frame.GetSingleton<KillXEnemiesGameModeSingleton>();
        bounty.amount = int.MaxValue;
        while (!frame.IsModuleCompleted(last) && match.Time < Longest)
            match.Game.Tick();
        match.Play(match.Time + 20);

        var doorway = frame.Global.DynamicMapData.GetModuleByGlobalIndex(frame, last - 1).exitPosition.ToFixedVec3;
        NpcFactory.CreateNpc(frame, bounty.npcId, false, doorway + FixedVec3.Forward * 2, FixedQuat.Identity,
            new AggroData { aggroTriggerId = -1 }, forcedLevel: 1);
        bounty.amount = bounty.counter + 1;
        match.Play(match.Time + 60);
        Assert.True(match.IsWon);
    }
}
