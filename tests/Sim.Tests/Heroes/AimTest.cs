/*
 * Checks whom the hunter's auto-aim picks on a practice ground. The first test adds targets one by
 * one, each meant to win over those before it, and asks after each step through Choose, which
 * files a request on the hero and lets ticks pass until it is done. ChooseAtOnce runs the
 * immediate variant of the search, which must agree. The last test shoots for real and reads the
 * chosen target from the health that is lost.
 */
namespace Cairnfall.Sim.Tests;

/// <summary>The targets that auto-aim chooses. The bow reaches 8 units.</summary>
public class AimTest
{
    [Fact]
    public void Enemies_come_first_then_what_is_worth_a_hit_then_what_breaks()
    {
        using var ground = new PracticeGround(HeroId.Hunter);
        var dummy = ground.Add("things/dummy", -7, -5);
        Assert.Equal(dummy, Choose(ground));
        var crate = ground.Add("things/crate", 0, -6);
        Assert.Equal(crate, Choose(ground));
        ground.Add("things/crate", 0, 7);
        // The chest is 7 units away and the first crate only 6, so its worth has to outweigh the
        // distance.
        var chest = ground.Add("things/dummy", 7, 0);
        ground.Do(frame => frame.Get<DummyObject>(chest).dummyObjectId = DummyObjectId.LuxuryChest);
        Assert.Equal(chest, Choose(ground));
        // At 8.5 units this enemy is farther than anything else here and still comes first.
        var far = ground.AddStrawman(0, Fixed.Ratio(85, 10), 100);
        Assert.Equal(far, Choose(ground));
        var near = ground.AddStrawman(3, 3, 100);
        Assert.Equal(near, Choose(ground));

        // A target behind a wall is ignored.
        var wall = ground.Add("things/crate", 2, 2);
        ground.Do(frame => frame.Get<SimCollider>(wall).Layer = GameLayers.Table.IndexOf("Wall"));
        Assert.Equal(far, Choose(ground));
        Assert.Equal(far, ChooseAtOnce(ground));
    }

    /// <summary>The result of a weapon's target search, a tick or two after its request.</summary>
    private static EntityHandle Choose(PracticeGround ground)
    {
        var target = EntityHandle.None;
        // Setting the component again replaces the finished request of an earlier call, so each
        // search starts afresh.
        ground.Do(frame => frame.Set(ground.Hero, new TS_VisibleEnemyOrClosestDestructible(
            Muzzle(ground), 8, ground.Hero, LayerUtils.GetHeroTargetsMask(frame), FixedVec2.Zero, 0)));
        while (ground.Component<TS_VisibleEnemyOrClosestDestructible>().RequestState != SkillTargetingRequestState.Done)
            ground.Wait(1);
        return ground.Component<TS_VisibleEnemyOrClosestDestructible>().ResultTarget;
    }

    private static EntityHandle ChooseAtOnce(PracticeGround ground) =>
        TS_VisibleEnemyOrClosestDestructibleFast.GetVisibleEnemyOrDestructibleInRange(
            ground.Frame, Muzzle(ground), 9, ground.Hero, LayerUtils.GetHeroTargetsMask(ground.Frame), FixedVec2.Zero, 0).ResultTarget;

    /// <summary>
    /// Searches start one unit above the hero's position.
    /// </summary>
    private static FixedVec3 Muzzle(PracticeGround ground) => ground.Component<SimTransform>().Position + FixedVec3.Up;

    /// <summary>Auto-aim stays with its last target until another is clearly closer: 2 units for the bow.</summary>
    [Theory]
    [InlineData(5, true)]
    [InlineData(3, false)]
    public void The_bow_stays_with_its_target(int other, bool stays)
    {
        using var ground = new PracticeGround(HeroId.Hunter);
        var first = ground.AddStrawman(0, 6, 1000);
        ground.Play(PracticeGround.Press, 10);
        ground.AddStrawman(other, 0, 1000);
        ground.Play(PracticeGround.Press, 25);
        // An arrow does 36. An enemy at 5 is only 1 unit closer than the first at 6, so both
        // arrows hit the first and leave 928. One at 3 is 3 units closer and draws the second
        // arrow, which leaves 964.
        Assert.Equal(stays ? 1000 - 36 * 2 : 1000 - 36, ground.Health(first));
    }
}
