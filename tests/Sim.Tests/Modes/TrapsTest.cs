namespace Cairnfall.Sim.Tests.Modes;

public class TrapsTest
{
    /// <summary>Three rows for a test to fill, at z 11, 9 and 7; their cells lie at x -7 to 7. The skeleton sleeps in its room.</summary>
    private static readonly string Yard = RoomMatch.WithYard("""
        ##........##
        ##{0}##
        ##{1}##{3}
        ##{2}##
        ##........##
        ##..P.PP..##
        """, "{4}");

    private const string Empty = "........";

    [Fact]
    public void Spikes_warn_then_sting_whoever_has_followed_and_rest()
    {
        using var match = Draw(Empty, "...S....", Empty);
        match.Follow<EventSpikesTriggered>(_ => "armed");
        match.Follow<EventSpikesShow>(_ => "out");
        match.Follow<EventSpikesHide>(_ => "in");
        match.Listen(0);
        var (hero, skeleton) = (match.Heroes[0], SkeletonOf(match));
        match.Put(hero, -1, 9);
        match.Put(hero, 5, 9);
        match.Put(skeleton, -1, 9);
        Assert.Equal("0.1 armed, 0.7 out, 0.7 Skeleton 80", match.Listen(1));

        match.Put(skeleton, 0, 17);
        match.Put(hero, -1, 9);
        Assert.Equal("1.4 in", match.Listen(2));
        match.Put(hero, 5, 9);
        match.Put(hero, -1, 9);
        Assert.Equal("0.2 armed, 0.8 out, 0.8 hero 80", match.Listen(1));
    }

    [Fact]
    public void Fire_runs_up_the_rows_and_burns_who_stands_in_it()
    {
        using var match = Draw("...F....", Empty, "...FF...", "fire  step 0.5");
        match.Follow<EventLavaPreWarm>(_ => "glow");
        match.Follow<EventLavaOn>(_ => "on");
        match.Follow<EventLavaOff>(_ => "off");
        Assert.Equal("2.5 glow ×2, 3.0 glow, 3.6 on ×2, 4.1 on, 6.1 off ×2, 6.6 off", match.Listen(7));

        match.Put(match.Heroes[0], -1, 11);
        match.Wait(80);
        Assert.True(match.Frame.Get<LivingObject>(match.Heroes[0]).CurrentHealthNormalized == 1);
        match.Wait(45);
        Assert.True(match.Frame.Get<LivingObject>(match.Heroes[0]).CurrentHealthNormalized < 1);
    }

    [Theory]
    [InlineData("...S....", "", EnviroMechanicId.Spikes)]
    [InlineData("...F....", "", EnviroMechanicId.Lava)]
    [InlineData("1..2....", "saw 1 2  speed 0  level 1", EnviroMechanicId.Saw)]
    [InlineData("..B.....", "", EnviroMechanicId.ExplosiveBarrel)]
    public void An_enemy_that_dies_in_a_trap_counts_for_its_kind(string row, string line, EnviroMechanicId kind)
    {
        using var match = Draw(Empty, row, Empty, line);
        var skeleton = SkeletonOf(match);
        match.Do(frame => frame.Get<LivingObject>(skeleton).SetCurrentHealth(frame, 30));
        match.Put(skeleton, kind == EnviroMechanicId.Saw ? -7 : -1, 9);
        match.Put(match.Heroes[0], -1, 9);
        foreach (var powder in match.Frame.Living<ExplosiveObject>())
            Hit(match, powder);
        match.Wait(200);

        Assert.True(match.Frame.Get<LivingObject>(skeleton).IsDead);
        Assert.True(match.Frame.Resolve(match.Frame.Global.gameplayData.killedByEnviro).TryGet(kind, out var kills) && kills == 1);
    }

    [Theory]
    [InlineData("1 2 3", "2321232")]
    [InlineData("1 2 3 1", "2312312")]
    public void A_saw_runs_to_and_fro_or_round(string path, string visited)
    {
        using var match = Draw("...3....", Empty, "1..2....", $"saw {path}  speed 6  level 2");
        FixedVec3[] stops = [match.At(-7, 7), match.At(-1, 7), match.At(-1, 11)];
        var saw = match.Frame.Living<Saw>()[0];
        var seen = "";
        while (seen.Length < visited.Length && match.Frame.Number < 300)
        {
            var stop = Array.IndexOf(stops, match.Frame.Get<SimTransform>(saw).Position) + 1;
            if (stop > 0 && !seen.EndsWith($"{stop}"))
                seen += stop;
            match.Wait(1);
        }
        Assert.Equal(visited, seen);
    }

    [Fact]
    public void A_saw_cuts_each_victim_once_in_an_interval_at_its_own_level_and_leaves_no_memory_behind()
    {
        using var match = Draw(Empty, "1..2....", Empty, "saw 1 2  speed 0  level 2");
        match.Do(frame => frame.Remove<PushableObject>(match.Heroes[0]));
        match.Listen(0);
        match.Put(match.Heroes[0], -7, 9);
        Assert.Equal("0.1 hero 77, 1.0 hero 77, 1.8 hero 77", match.Listen(2));

        var before = match.Frame.HeapUse.Collections;
        match.Do(frame => frame.Destroy(frame.Living<Saw>()[0]));
        Assert.Equal(before - 2, match.Frame.HeapUse.Collections);
    }

    [Fact]
    public void A_hit_lights_a_barrel_once_and_its_blast_lights_the_next()
    {
        using var match = Draw(Empty, "BX.....B", Empty);
        match.Follow<EventExplosiveObjectTriggered>(lit => $"fuse {lit.collisionRadius}");
        match.Follow<EventExplosiveAoeExplode>(_ => "blast");
        var barrel = match.Frame.Living<ExplosiveObject>()[0];
        match.Put(SkeletonOf(match), -7, 11);
        match.Put(match.Heroes[0], -3, 9);
        match.Listen(0);
        Hit(match, barrel);
        match.Wait(10);
        Hit(match, barrel);

        Assert.Equal("0.0 fuse 3, 1.2 Skeleton 90, 1.2 fuse 2.5, 1.2 blast, 2.4 hero 140, 2.4 blast", match.Listen(3));
        Assert.Equal(match.At(7, 9), match.Frame.Get<SimTransform>(match.Frame.Living<ExplosiveObject>()[0]).Position);
    }

    [Fact]
    public void Bombs_of_different_ticks_draw_different_fuses()
    {
        using var match = Draw(Empty, Empty, Empty);
        var fuses = Enumerable.Range(0, 5)
            .Select(_ => match.Do(frame => frame.Get<ExplosiveObject>(frame.Create(AssetId.Of("things/bomb"))).cooldown)).ToList();
        Assert.All(fuses, fuse => Assert.True(fuse >= Fixed.Ratio(11, 10) && fuse <= Fixed.Ratio(15, 10)));
        Assert.Distinct(fuses);
    }

    [Fact]
    public void Torches_go_out_behind_a_hero_but_not_when_he_turns_back()
    {
        using var match = Draw(Empty, Empty, Empty, note: "  torches");
        var passed = match.Hear<EventGuidanceEnviroTriggered>(said => $"{said.heroRef}");
        match.Put(match.Heroes[0], 0, 9);
        match.Put(match.Heroes[0], 0, 5);
        Assert.Empty(passed);
        match.Put(match.Heroes[0], 0, 9);
        match.Put(match.Heroes[0], 0, 12);
        Assert.Equal([$"{match.Heroes[0]}"], passed);
    }

    /// <summary>The hero can be hurt, and every hit is told.</summary>
    private static RoomMatch Draw(string far, string middle, string near, string line = "", string note = "")
    {
        var match = new RoomMatch(string.Format(Yard, far, middle, near, note, line));
        match.Do(frame => frame.Get<AllModifiersComponent>(match.Heroes[0]).DeactivateModifierManually(frame, ModifierType.Immune));
        match.Follow<EventObjectDealDamage>(hit =>
            $"{(hit.objectRef == match.Heroes[0] ? "hero" : "Skeleton")} {Fixed.Round(hit.damageAmount)}");
        return match;
    }

    private static void Hit(RoomMatch match, EntityHandle thing) =>
        match.Do(frame => new Attack(EntityHandle.None, 1, DamageType.Character).AddSingleTarget(thing).Perform(frame));

    private static EntityHandle SkeletonOf(RoomMatch match) => match.Frame.Living<LockedAreaEnemy>()[0];
}
