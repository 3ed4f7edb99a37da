using static Cairnfall.Sim.Tests.PracticeGround;

namespace Cairnfall.Sim.Tests;

public class HunterTest
{
    /// <summary>36 damage against 90 health, 1.8 shots a second; over 5 units an arrow takes 8 ticks.</summary>
    [Fact]
    public void Three_arrows_fell_a_skeleton_in_a_second_and_a_half()
    {
        using var ground = new PracticeGround(HeroId.Hunter);
        var skeleton = ground.AddStrawman(0, 5, 90);
        var start = ground.Frame.Number;
        var hits = ground.Hear<EventObjectDealDamage>(hit => $"{hit.Tick - start}: {hit.damageAmount}, {hit.details.currentHealth} left");
        ground.Play(Press, 45);
        Assert.Equal(["9: 36, 54 left", "27: 36, 18 left", "43: 18, 0 left"], hits);
        Assert.False(ground.Frame.Exists(skeleton));
        Assert.Equal(3, ground.Weapon.energy.currentEnergy);
    }

    [Fact]
    public void Eight_hits_open_the_next_shot_into_a_fan_that_lands_whole_on_who_stands_close()
    {
        using var ground = new PracticeGround(HeroId.Hunter);
        ground.AddStrawman(0, Fixed.Ratio(14, 10), 10_000);
        var casts = ground.Hear<EventWeaponCast>(cast => cast.special ? "fan" : "arrow");
        var hits = ground.Hear<EventObjectDealDamage>(hit => $"{hit.details.damageType.IsWeaponSpecial()}");
        while (!ground.Weapon.IsMaxEnergyReached)
            ground.Play(Press);
        Assert.Equal((8, PointerType.Special), (hits.Count, ground.Weapon.PointerType));
        ground.Play(Press, 22);
        Assert.Equal([.. Enumerable.Repeat("arrow", 8), "fan"], casts);
        Assert.Equal(Enumerable.Repeat("True", 5), hits[8..]);
        Assert.Equal((0, PointerType.Basic), (ground.Weapon.energy.currentEnergy, ground.Weapon.PointerType));
    }

    /// <summary>An arrow bends toward an enemy in the middle 20 degrees around the aim. Angles are positive to the left.</summary>
    [Theory]
    [InlineData(8, 0)]
    [InlineData(12, 12)]
    public void The_bow_helps_whoever_aims_nearly_right(int aim, int flight)
    {
        using var ground = new PracticeGround(HeroId.Hunter);
        ground.AddStrawman(0, 6, 100);
        var shots = ground.Hear<EventWeaponCast>(cast => $"{Fixed.Round(InputData.DirectionToAngleWithSign(cast.direction.XZ))}");
        ground.Play(new InputData { attackPressed = true, attackDragged = true, attackAngle = aim, attackRange = 1 }, 3);
        Assert.Equal([$"{flight}"], shots);
    }

    [Fact]
    public void Only_one_of_two_arrows_is_lost_on_a_crate_that_breaks()
    {
        using var ground = new PracticeGround(HeroId.Hunter);
        ground.Add("things/crate", 0, 3);
        var behind = ground.AddStrawman(0, 6, 100);
        ground.Do(frame =>
        {
            var (muzzle, bow) =
                (ground.Component<SimTransform>().Position + FixedVec3.Up, frame.Get<SplitBow>(ground.Weapon.weaponEntityRef));
            bow.SpawnArrow(frame, ground.Weapon, muzzle, FixedVec3.Forward, false);
            bow.SpawnArrow(frame, ground.Weapon, muzzle, FixedVec3.Forward, false);
        });
        ground.Wait(30);
        Assert.Equal(64, ground.Health(behind));
    }
}
