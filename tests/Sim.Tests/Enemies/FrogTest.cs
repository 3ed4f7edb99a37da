/*
 * Plays the frog boss, a container entity whose health stands for the whole family while single
 * frogs fight, split and die. Most tests enter the boss's room with a number of earlier victories,
 * wake the container and then strike frogs through the hero. A frog that dies leaves two smaller
 * ones for two generations, 1 + 2 + 4 = 7 in all, and the container goes with the last. Landings
 * are followed through the explosion event, and the element of the frogs through the number of
 * victories.
 */
namespace Cairnfall.Sim.Tests.Enemies;

public class FrogTest
{
    [Fact]
    public void Seven_frogs_share_one_pool_and_the_last_one_ends_the_fight()
    {
        using var log = new LogLines(LogLevel.Error);
        using var fight = Skirmish.InRoomOf(NpcId.FrogBossContainer, victories: 0);
        var family = fight.All<FrogBossNpcContainer>().Single();
        var pool = fight.HealthOf(family);
        // A sleeping frog takes no harm: after this hit it still sleeps and the pool is unchanged.
        fight.Hit(fight.Hero, fight.All<FrogBossNpc>().Single(), 10);
        Assert.Equal(("Sleep", pool), (fight.StateOf(fight.All<FrogBossNpc>().Single()), fight.HealthOf(family)));
        fight.Wake(family);

        var radii = new List<double>();
        while (fight.All<FrogBossNpc>() is { Count: > 0 } frogs)
        {
            Assert.Equal(pool, fight.HealthOf(family));
            // Taking the healthiest first clears a generation before the next, which gives the
            // radii below their falling order.
            var frog = frogs.MaxBy(fight.HealthOf);
            radii.Add(Math.Round(fight.Frame.Get<SimCollider>(frog).Shape.Radius.Raw / 65536.0, 2));
            // A death takes just the frog's own health from the pool; the share of its offspring
            // stays in until they die.
            pool -= fight.HealthOf(frog);
            fight.Hit(fight.Hero, frog, 1_000_000);
            fight.Wait(70);
        }

        Assert.Equal([1.6, 1.12, 1.12, 0.8, 0.8, 0.8, 0.8], radii);
        // Seven deaths count as one killed boss.
        Assert.Equal((0, false, 1), (pool, fight.Frame.Exists(family), fight.Frame.Global.gameplayData.killedBosses));
        Assert.Empty(fight.All<SpellEffect>());
        Assert.Empty(log.Errors);
    }

    /// <summary>Under this perk everybody has 30 health.</summary>
    [Fact]
    public void In_a_paper_world_too_the_last_of_seven_frogs_ends_the_fight()
    {
        using var ground = new PracticeGround(HeroId.Hunter, WorldPerkId.FragileLife);
        var family = ground.Do(frame => NpcFactory.CreateNpc(
            frame, NpcId.FrogBossContainer, false, ground.Component<SimTransform>().Position + new FixedVec3(0, 0, 9), FixedQuat.Identity,
            new() { aggroTriggerId = -1, isAggressive = true }));
        var fallen = 0;
        for (; ground.All<FrogBossNpc>() is [var frog, ..]; fallen++)
        {
            // The pool counts frogs not yet born too: 210 before the first falls, 180 before the
            // second, 30 before the last.
            Assert.Equal(30 * (7 - fallen), ground.Health(family));
            ground.Do(frame => new Attack(ground.Hero, 30, DamageType.Inevitable).AddSingleTarget(frog).Perform(frame));
        }
        Assert.Equal((7, false), (fallen, ground.Frame.Exists(family)));
    }

    [Theory]
    [InlineData(0, ModifierType.None, null)]
    [InlineData(1, ModifierType.FireElemental, 0)]
    [InlineData(2, ModifierType.IceElemental, 45)]
    [InlineData(3, ModifierType.ElectricElemental, 0)]
    [InlineData(4, ModifierType.CorruptionElemental, 45)]
    public void Each_victory_brings_another_element_whose_landing_fires_four_shots(int victories, ModifierType element, int? angle)
    {
        using var fight = Skirmish.InRoomOf(NpcId.FrogBossContainer, victories);
        var landings = fight.HearTicks<EventExplosiveAoeExplode>();
        fight.Wake(fight.All<FrogBossNpcContainer>().Single());
        fight.Hit(fight.Hero, fight.All<FrogBossNpc>().Single(), 1_000_000);
        Assert.Equal([element, element], fight.All<FrogBossNpc>().Select(frog => fight.Frame.Get<Npc>(frog).elementalType));
        // One of the two new frogs is held down, so the first landing and its shots come from the
        // other alone.
        fight.Stun(fight.All<FrogBossNpc>()[1], 10);
        fight.WaitUntil(() => landings.Count == 1);

        // Yaw is measured from +z towards +x. Adding 360 before the remainder brings negative
        // angles into range: -45 becomes 315.
        var yaws = fight.All<ProjectileComponent>().Select(shot => fight.Frame.Get<ProjectileComponent>(shot).direction)
            .Select(way => (int)Math.Round(double.RadiansToDegrees(Math.Atan2(way.X.Raw, way.Z.Raw)) + 360) % 360);
        // No element means no shots; a first angle of 45 stands for 45, 135, 225 and 315.
        Assert.Equal(angle is { } first ? [first, first + 90, first + 180, first + 270] : [], yaws.Order());
    }

    /// <summary>The hero lures the frogs to the shut entrance, behind which the walkable ground goes on.</summary>
    [Fact]
    public void No_frog_leaps_out_of_the_room()
    {
        using var fight = Skirmish.InRoomOf(NpcId.FrogBossContainer, victories: 0);
        // Sorted by z, the last two are the gates farthest along; gates[0] is the nearer of them
        // and the line no frog may cross.
        var gates = fight.All<Gate>().OrderBy(gate => fight.PlaceOf(gate).Z).TakeLast(2).ToList();
        fight.Do(frame => gates.ForEach(gate => frame.Get<Gate>(gate).Lock(frame)));
        fight.Wake(fight.All<FrogBossNpcContainer>().Single());
        for (var second = 1; second <= 60; second++)
        {
            fight.Put(fight.Hero, 1, -8);
            fight.Wait(30);
            // Killing the healthiest three times leaves two, then three, then four frogs, so
            // smaller sizes are put to the test as well.
            if (second is 15 or 25 or 30)
                fight.Hit(fight.Hero, fight.All<FrogBossNpc>().MaxBy(fight.HealthOf), 1_000_000);
            Assert.All(fight.All<FrogBossNpc>(), frog => Assert.True(fight.PlaceOf(frog).Z > fight.PlaceOf(gates[0]).Z));
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_stunned_frog_lands_where_it_marked_and_a_dead_one_never_does(bool isKilled)
    {
        using var fight = Skirmish.InRoomOf(NpcId.FrogBossContainer, victories: 1);
        var landings = fight.HearTicks<EventExplosiveAoeExplode>();
        var frog = fight.All<FrogBossNpc>().Single();
        fight.Wake(fight.All<FrogBossNpcContainer>().Single());
        fight.WaitUntil(() => fight.StateOf(frog) == "Crouch");
        // The effect already marks the landing place at the crouch, so it can be noted before the
        // stun.
        var mark = fight.PlaceOf(fight.All<FrogBossJumpEffect>().Single());
        fight.Stun(frog, 5);
        fight.Wait(40);
        if (isKilled)
            fight.Hit(fight.Hero, frog, 1_000_000);
        fight.Wait(25);

        Assert.Equal(isKilled ? 0 : 1, landings.Count);
        // Both sides are truth values: the living frog must be within a tenth of its mark, and the
        // killed one must not be.
        Assert.Equal(!isKilled, FixedVec3.Distance(mark, fight.PlaceOf(frog)) < Fixed.Ratio(1, 10));
    }
}
