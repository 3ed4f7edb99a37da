/*
 * Tests damage that comes from areas: the arithmetic of damage over time, a delayed blast, the
 * release of an area's collections, and a lobbed projectile that bursts where it lands. Apart from
 * the arithmetic, each test creates the area or projectile inside a frame on a practice ground and
 * then waits it out. Hits are recorded as text with the tick first and the damage second, so one
 * comparison covers time, amount and number of hits.
 */
namespace Cairnfall.Sim.Tests;

public class AreasTest
{
    [Theory]
    [InlineData(200, 2, 4, 5, 0.5)]
    [InlineData(125, 2, 3, 4.17, 0.42)]
    [InlineData(20, 2, 0, 2, 0.2)]
    public void Ten_damage_a_second_is_split_into_whole_ticks(int hundredths, int perSecond, int ticks, double damage, double period)
    {
        var overTime = new DamageOverTime { duration = Fixed.Ratio(hundredths, 100), ticksPerSec = perSecond, damagePerSec = 10 };
        // The tick count is duration times rate, rounded: 1.25 s at 2 per second is 2.5, so 3
        // ticks, which share 12.5 damage as 4.17 each, 0.42 s apart. For 0.2 s the count rounds to
        // 0, and damage and period then cover the whole 2 damage and 0.2 s.
        overTime.Recalculate();
        Assert.Equal(ticks, overTime.ticksCount);
        // Raw counts in steps of 1/65536, so dividing gives the plain number.
        Assert.Equal(damage, overTime.damagePerTick.Raw / 65536.0, 0.01);
        Assert.Equal(period, overTime.ticksFrequency.Raw / 65536.0, 0.01);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_blast_hits_and_pushes_once_and_takes_its_entity_along_when_told_to(bool destroysEntity)
    {
        using var ground = new PracticeGround(HeroId.Hunter);
        var crate = ground.Add("things/crate", 0, 2);
        var outside = ground.AddStrawman(0, 6, 100);
        // The sphere of 3 around the crate reaches the hero, 2 units away, but not the strawman, 4
        // units away.
        var blast = new InstantDamageAOEStruct
        {
            cooldown = Fixed.Half, damage = 50, pushMomentum = 14, pushTime = Fixed.Ratio(1, 4), shape = SimShape.Sphere(3), mask = -1,
            destroyEntity = destroysEntity,
        };
        ground.Do(frame => AOEFactory.CreateInstantDamageAOE(frame, crate, blast, DamageType.EnviroMechanic));
        Assert.Equal(3, ground.Frame.Get<DangerMarker>(crate).radius);
        var hits = ground.HearHits(ground.Hero);
        ground.Wait(60);
        // Half a second is 15 ticks, and the hit is recorded at tick 17. The 60 ticks waited would
        // have room for several more cooldowns, so a single entry shows that the blast does not
        // repeat.
        Assert.Equal(["17: 50"], hits);
        Assert.Equal((100, true), (ground.Health(outside), ground.PlaceOf(ground.Hero).Z < -1));
        Assert.Equal(!destroysEntity, ground.Frame.Exists(crate));
        // The area and its marker go in both cases, even when the crate stays.
        Assert.Equal((0, 0), (ground.Frame.Count<AOEComponent>(), ground.Frame.Count<DangerMarker>()));
    }

    [Theory]
    [InlineData("runs out")]
    [InlineData("loses its component")]
    [InlineData("is destroyed")]
    public void An_area_frees_its_collections_however_it_ends(string end)
    {
        using var ground = new PracticeGround(HeroId.Hunter);
        using var log = new LogLines(LogLevel.Warning);
        var holder = ground.AddBlock("Dead", 9, 9, 1, 1);
        // Counted before the area and the parameter dictionary are created, so the comparison at
        // the end covers both.
        var before = ground.Frame.HeapUse.Collections;
        var area = new DamageOverTimeAOEStruct { damageOverTime = new() { duration = 1, ticksFrequency = 1 }, shape = SimShape.Sphere(1) };
        // The dictionary is allocated here but not freed by the test: the area takes it over and
        // has to release it however it ends.
        ground.Do(frame => AOEFactory.CreateDamageOverTimeAOE(frame, holder, area, new ModifierWithParameters
        {
            modifierType = ModifierType.IceSlow, parameters = frame.AllocateDictionary<ParameterType, Fixed>(4).Ptr,
        }));
        if (end == "runs out")
            ground.Wait(40);
        else if (end == "is destroyed")
            ground.Do(frame => { frame.Destroy(holder); });
        else
            ground.Do(frame => { frame.Remove<AOEComponent>(holder); });
        Assert.Equal(before, ground.Frame.HeapUse.Collections);
        Assert.Empty(log.Errors);
    }

    /// <summary>The projectile's speed of 2 is halved after the throw, as a perk would do it.</summary>
    [Fact]
    public void A_slowed_lob_falls_longer_and_pushes_away_from_where_it_lands()
    {
        using var ground = new PracticeGround(HeroId.Hunter);
        ground.Do(frame =>
        {
            var lob = ProjectileFactory.CreateProjectile(
                frame, EntityHandle.None, AssetId.Of("projectiles/ice-bomb"), DamageType.Range, -1);
            frame.Get<SimTransform>(lob).Position = ground.Component<SimTransform>().Position + new FixedVec3(1, 0, 0);
            frame.Get<ProjectileComponent>(lob).damage = 30;
            frame.Get<BallisticProjectile>(lob).radius = 2;
            // The speed is lowered only after the launch, so a landing time fixed at launch would
            // come too early.
            ProjectileFactory.Launch(frame, lob);
            frame.Get<ProjectileComponent>(lob).speed = 1;
            frame.Get<BallisticProjectile>(lob).pushMomentum = 14;
            frame.Get<BallisticProjectile>(lob).pushTime = Fixed.Ratio(1, 4);
        });
        var hits = ground.HearHits(ground.Hero);
        ground.Wait(60);
        Assert.Equal(["31: 30"], hits);
        // The lob comes down at x = 1 beside the hero, so a push away from that spot drives him
        // towards negative x.
        Assert.True(ground.PlaceOf(ground.Hero).X < -1);
    }
}
