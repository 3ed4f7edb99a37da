using static Cairnfall.Sim.Tests.PracticeGround;

namespace Cairnfall.Sim.Tests;

public class ShamanTest
{
    /// <summary>40 damage against 90 health, 1.7 throws a second.</summary>
    [Fact]
    public void Three_shards_fell_a_skeleton()
    {
        using var ground = new PracticeGround(HeroId.Shaman);
        var hits = ground.HearHits(ground.AddStrawman(0, 5, 90));
        ground.Play(Press, 55);
        Assert.Equal(["10: 40", "28: 40", "46: 10"], hits);
    }

    [Fact]
    public void A_full_wand_stays_full_until_a_shard_hits_and_raises_an_ally_there()
    {
        using var ground = new PracticeGround(HeroId.Shaman);
        ground.AddStrawman(0, 3, 10_000);
        var hits = ground.Hear<EventObjectDealDamage>(_ => "");
        while (!ground.Weapon.IsMaxEnergyReached)
            ground.Play(Press);
        Assert.Equal(8, hits.Count);

        var throws = ground.Hear<EventWeaponCast>(cast => cast.special ? "special" : "plain");
        ground.Play(Press with { attackDragged = true, attackAngle = 90, attackRange = 1 }, 20);
        ground.Wait(40);
        Assert.Equal(("special", true, 0), (Assert.Single(throws), ground.Weapon.IsMaxEnergyReached, ground.All<AllyNPC>().Count));

        ground.Play(Press);
        ground.Wait(7);
        Assert.Equal((0, 3), ground.PlaceOf(Assert.Single(ground.All<AllyNPC>())));
        Assert.Equal(0, ground.Weapon.energy.currentEnergy);
    }

    [Fact]
    public void A_special_shard_in_flight_raises_its_ally_after_the_Shaman_has_fallen()
    {
        using var ground = new PracticeGround(HeroId.Shaman);
        var enemy = ground.AddSleeper(NpcId.Skeleton, 0, 6);
        ground.Do(frame => ground.Weapon.ChangeEnergyAndNotify(frame, 8, true));
        ground.Play(Press, 4);
        ground.Kill(ground.Hero);
        ground.Wait(90);
        Assert.Single(ground.All<AllyNPC>());
        Assert.True(ground.Health(enemy) < 10_000 - 40, "the ally fights on");
    }
}
