/*
 * Checks the mode that asks for a number of kills of one enemy kind: how the goal is chosen, which
 * deaths count and when the match is won. The goal is read from an event over 16 seeds on real
 * modules. The other tests draw a small room, and those that need a death use DeathMark and wait a
 * tick before they look at the counter or the events.
 */
namespace Cairnfall.Sim.Tests.Modes;

public class HuntTest
{
    /// <summary>
    /// The orchard's room brings 6 mages, one by one; the 2 before it can be left behind. The ford has 2 mages before its room,
    /// 4 mages, 4 spearmen and 2 shields in its waves, and a champion spearman.
    /// </summary>
    [Fact]
    public void The_goal_is_a_kind_of_the_last_module_as_often_as_the_heroes_are_sure_to_meet_it()
    {
        var goals = Enumerable.Range(0, 16).Select(seed =>
        {
            var config = new RuntimeConfig { Seed = seed, GameStage = 1, CurrentGameMode = GameModeId.KillXEnemiesMode };
            using var match = new HeadlessMatch(config, "start-landing", "std-fallen-orchard", "bridge-planks", "std-stepping-ford");
            var announced = match.Hear<EventInitKillEnemies>(goal => $"{goal.amount} {goal.npcId}");
            match.Wait(1);
            return Assert.Single(announced);
        });
        // 12 is 6 + 2 + 4 mages, 5 is 4 spearmen and the champion. The goals are sorted as text,
        // so "12" stands before "2", and each of the three must turn up within the 16 seeds.
        Assert.Equal(["12 SkeletonMage", "2 Shield", "5 SpearMan"], goals.Distinct().Order());
    }

    [Fact]
    public void Only_the_hunted_kind_counts_and_the_last_of_it_wins()
    {
        // One skeleton and two mages, so the goal is 2 and the skeleton's death must leave no
        // event.
        var module = RoomMatch.SmallRoom.Replace("...s....", ".s.m..m.").Replace("s  Skeleton", "s  Skeleton\nm  SkeletonMage");
        using var match = new RoomMatch(module, mode: GameModeId.KillXEnemiesMode);
        var counted = match.Hear<EventEnemyKilled>(kill => $"{kill.currentCount}/{kill.maxAmount}");
        foreach (var enemy in match.Frame.Living<Npc>().OrderBy(enemy => match.Frame.Get<Npc>(enemy).spawnPointIndex).ToList())
        {
            // Checked before each kill, so the match may end only with the last enemy in the list.
            Assert.False(match.Frame.Global.finishGameData.finishGameInitialized);
            match.Do(frame => DeathMark.UseDeathMark(frame, enemy));
            match.Wait(1);
        }
        Assert.Equal(["1/2", "2/2"], counted);
        Assert.True(match.Frame.Global.finishGameData.isWin);
    }

    [Fact]
    public void A_golem_that_crumbles_is_no_prey_in_a_hunt_for_giants()
    {
        var module = RoomMatch.SmallRoom.Replace("s  Skeleton", "s  Giant");
        using var match = new RoomMatch(module, mode: GameModeId.KillXEnemiesMode);
        // The golem is summoned and killed in one go while the room's own giant lives, so a
        // counter above 0 could only come from the golem.
        match.Do(frame => DeathMark.UseDeathMark(frame, AllyNpcSystem.TrySpawnAllyNpc(
            frame, EntityHandle.None, match.Heroes[0], AssetId.Of("allies/golem"), new() { Position = match.At(0, 3) }, isSpell: true)));
        match.Wait(1);
        Assert.Equal(0, match.Frame.GetSingleton<KillXEnemiesGameModeSingleton>().counter);
    }

    [Fact]
    public void Among_skeletons_alone_they_are_the_goal_and_the_log_says_so()
    {
        using var log = new LogLines();
        using var match = new RoomMatch(RoomMatch.SmallRoom, mode: GameModeId.KillXEnemiesMode);
        var goal = match.Frame.GetSingleton<KillXEnemiesGameModeSingleton>();
        Assert.Equal((NpcId.Skeleton, 1), (goal.npcId, goal.amount));
        Assert.Contains("only skeletons", Assert.Single(log.Errors));
    }
}
