/*
 * Tests the dash: how far it carries, how its charges return, and that it cleans up after itself.
 * While it runs, the hero is on a layer that ignores collisions and a DashEffect exists. However
 * the dash ends, the effect must go and the layer must fit the hero's state, or he could not be
 * hit afterwards. Most tests start it by playing Tap as input; one casts it directly.
 */
namespace Cairnfall.Sim.Tests;

public class DashTest
{
    private static readonly InputData Tap = new() { skillType = SkillType.Dash, attackClicked = true };

    [Fact]
    public void A_dash_leads_through_an_enemy_and_takes_a_charge()
    {
        using var ground = new PracticeGround(HeroId.Hunter);
        // Stands in the middle of the path, so the full distance is reached only by passing
        // through.
        ground.AddStrawman(0, 2, 100);
        ground.Play(Tap);
        Assert.Equal("IgnoreHeroCollision", ground.Layer);
        ground.Wait(9);

        // 5 units, and less than a step more.
        Assert.InRange(ground.Walked, 5, 5.7);
        Assert.Equal(("Hero", 1), (ground.Layer, ground.Dash.remainingStacks));
        Assert.Equal(0, ground.Frame.Count<DashEffect>());
    }

    /// <summary>A charge takes three seconds, and the second one begins after the first.</summary>
    [Fact]
    public void Two_charges_come_back_one_by_one()
    {
        using var ground = new PracticeGround(HeroId.Hunter);
        ground.Play(Tap);
        ground.Wait(10);
        ground.Play(Tap);
        ground.Wait(10);
        // Both charges are spent, so this tap must neither dash nor take the count below zero.
        ground.Play(Tap);
        Assert.Equal(0, ground.Dash.remainingStacks);
        // With the ticks before it, this makes just over 90 since the first tap, enough for one
        // charge. The 91 that follow are enough for the second.
        ground.Wait(70);
        Assert.Equal(1, ground.Dash.remainingStacks);
        ground.Wait(91);
        Assert.Equal(2, ground.Dash.remainingStacks);
        Assert.Equal(new CooldownData(1, 0, 2), ground.Dash.GetCooldownData(ground.Frame));
    }

    [Fact]
    public void A_hero_killed_mid_dash_comes_back_hittable()
    {
        using var ground = new PracticeGround(HeroId.Hunter);
        ground.Play(Tap);
        ground.Wait(2);
        ground.Do(frame => DeathMark.UseDeathMark(frame, ground.Hero));
        ground.Wait(2);
        // The end of the dash must not put a dead hero back on the layer of a living one.
        Assert.Equal(("Dead", 0), (ground.Layer, ground.Frame.Count<DashEffect>()));
        ground.Do(frame => frame.Get<LivingObject>(ground.Hero).Respawn(frame, ground.Hero, 100));
        Assert.Equal("Hero", ground.Layer);
        var place = ground.Walked;
        ground.Wait(5);
        // The rest of the interrupted dash must not carry on after the respawn.
        Assert.Equal(place, ground.Walked);
    }

    /// <summary>The tutorial starts a dash regardless of the hero's state.</summary>
    [Fact]
    public void A_dash_in_the_air_leaves_no_trace()
    {
        using var ground = new PracticeGround(HeroId.Warrior);
        ground.Do(frame =>
        {
            var place = frame.Get<SimTransform>(ground.Hero).Position;
            // The jump leads back to its own spot and comes first, so the hero is already in the
            // air when the dash is cast in the same step.
            frame.Get<MovingObject>(ground.Hero).TryPerformJump(frame, place, place, 2, 1);
            ground.Dash.Cast(frame, place, FixedVec3.Forward);
        });
        ground.Wait(1);
        Assert.Equal(("Hero", 0), (ground.Layer, ground.Frame.Count<DashEffect>()));
    }

    private static string Layer(PracticeGround ground) => GameLayers.Table.NameOf(ground.Component<SimCollider>().Layer);
}
