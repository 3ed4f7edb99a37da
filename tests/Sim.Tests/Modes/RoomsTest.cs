namespace Cairnfall.Sim.Tests.Modes;

public class RoomsTest
{
    private const string Room = """
        Standard, meadow

        #####,,#####
        #####,,#####
        #####,,#####
        #####GG#####  out 0
        ##........##
        ##.w....w.##
        ##...c....##
        ##.w......##
        ##........##
        #####GG#####  in 0
        ##........##
        ##..P..P..##
        ##.....P..##
        ############


        """;

    [Fact]
    public void A_room_shuts_wakes_its_sleeper_sends_its_waves_and_opens()
    {
        using var match = new RoomMatch($"{Room}c  champion Skeleton\nw  waves: Skeleton; SkeletonMage\nroom 0  delay 1  waves 3 2");
        match.Follow<EventLockedAreaStarted>(_ => "fight");
        match.Follow<EventGateLocked>(_ => "gate shuts");
        match.Follow<EventPreSpawn>(said => $"{said.npcId} in {said.delay} s");
        match.Follow<EventWaveSpawned>(said => $"wave {said.waveNumber}");
        match.Follow<EventNpcInitialized>(said => match.KindOf(said.objectRef));
        match.Follow<EventGateUnlocked>(_ => "gate opens");
        match.Follow<EventLockedAreaFinished>(_ => "won");
        Assert.Equal(("", false), (match.Listen(5), IsSomebodyAwake(match.Frame)));

        match.GoIn(match.Heroes[0]);
        Assert.Equal(("0.2 gate shuts ×2, 0.2 fight", true), (match.Listen(5), IsSomebodyAwake(match.Frame)));
        match.KillEnemies();
        Assert.Equal("1.1 Skeleton in 1.5 s ×3, 2.6 Skeleton 1 ×3", match.Listen(4));
        match.KillEnemies();
        Assert.Equal("0.1 SkeletonMage in 1.5 s ×2, 0.1 wave 1, 1.6 SkeletonMage 1 ×2", match.Listen(3));
        match.KillEnemies();
        Assert.Equal("0.1 gate opens ×2, 0.1 won", match.Listen(10));
    }

    /// <summary>The first enemy is announced after a second, the next 3 seconds after the first has come. None dies early.</summary>
    [Theory]
    [InlineData("timed 1", "1.3 warning, 2.8 Skeleton 1, 5.8 warning, 7.4 SkeletonMage 1", "0.1 won")]
    [InlineData("timed 1  cap 1", "1.3 warning, 2.8 Skeleton 1", "0.1 warning, 1.6 SkeletonMage 1")]
    [InlineData("timed 1  capture  harder",
        "1.3 warning, 2.8 Skeleton 1, 5.8 warning, 7.4 SkeletonMage 1, 11.4 warning, 12.9 Skeleton 2", "0.7 warning, 2.2 SkeletonMage 2")]
    public void Timed_spawners_go_by_their_own_clock(string rules, string course, string afterDeath)
    {
        using var match = new RoomMatch($"{Room}c  champion Skeleton\nw  timed 1: Skeleton 3-3; SkeletonMage 4-4\nroom 0  {rules}");
        match.KillEnemies();
        match.Follow<EventPreSpawn>(said => "warning");
        match.Follow<EventNpcInitialized>(said => match.KindOf(said.objectRef));
        match.Follow<EventLockedAreaFinished>(_ => "won");
        match.GoIn(match.Heroes[0]);
        Assert.Equal(course, match.Listen(15));
        match.KillEnemies();
        Assert.Equal(afterDeath, match.Listen(3));
    }

    /// <summary>The room has one enemy at a time. Each is set down before the entrance or behind the exit.</summary>
    [Theory]
    [InlineData(5)]
    [InlineData(25)]
    public void An_enemy_beyond_a_shut_gate_holds_up_neither_the_next_one_nor_the_victory(int z)
    {
        using var match = new RoomMatch(
            $"{Room}c  champion Skeleton\nw  timed 1: Skeleton 3-3; SkeletonMage 4-4\nroom 0  timed 1  cap 1");
        match.KillEnemies();
        match.Follow<EventNpcInitialized>(said => match.KindOf(said.objectRef));
        match.Follow<EventLockedAreaFinished>(_ => "won");
        match.GoIn(match.Heroes[0]);
        Assert.Equal("2.8 Skeleton 1", match.Listen(10));
        match.Put(match.Frame.Living<LockedAreaEnemy>()[0], 0, z);
        Assert.Equal("1.6 SkeletonMage 1", match.Listen(5));
        match.Put(match.Frame.Living<LockedAreaEnemy>()[^1], 0, z);
        Assert.Equal("0.1 won", match.Listen(3));
    }

    [Fact]
    public void A_room_to_be_captured_fights_on_and_gets_harder_until_it_is_captured()
    {
        using var match = new RoomMatch($"{Room}c  champion Skeleton\nw  waves: Skeleton / SkeletonMage\nroom 0  waves 2  capture  harder");
        match.KillEnemies();
        match.Follow<EventNpcInitialized>(said => match.KindOf(said.objectRef)[^1..]);
        match.Follow<EventLockedAreaFinished>(_ => "captured");
        match.GoIn(match.Heroes[0]);
        var costs = new List<(int, long)>();
        for (var round = 1; round <= 6; round++)
        {
            Assert.Matches($"^2.. {round} ×2$", match.Listen(4));
            match.KillEnemies();
            costs.Add((match.Frame.HeapUse.Collections, match.GarbageSoFar));
        }

        // Later rounds take no more memory, neither from the frame nor from elsewhere.
        Assert.Equal(costs[3], costs[5]);
        match.Do(frame => frame.Signals.FinishCurrentLockedAreaSignal());
        Assert.Equal("0.1 captured", match.Listen(5));
    }

    [Fact]
    public void A_wave_comes_for_the_hero_from_the_farthest_corner()
    {
        var rows = string.Concat(Enumerable.Repeat("\n##........##", 8));
        using var match = new RoomMatch(RoomMatch.SmallRoom.Replace("##...s....##", $"##w.......##{rows}")
            .Replace("s  Skeleton", "w  waves: Skeleton").Replace("room 0", "room 0  waves 1"));
        match.GoIn(match.Heroes[0]);
        match.Wait(200);
        var place = match.Frame.Get<SimTransform>(Assert.Single(match.Frame.Living<Npc>())).Position;
        Assert.True(FixedVec3.Distance(place, match.At(0, 13)) < 15);
    }

    private static bool IsSomebodyAwake(Frame frame)
    {
        foreach (var enemy in frame.FilterAlive<Npc>())
        {
            if (enemy.Value.aggroData.isAggressive)
                return true;
        }
        return false;
    }
}
