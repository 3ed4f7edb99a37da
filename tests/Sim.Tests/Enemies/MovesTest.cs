using System.Numerics;
using Cairnfall.Shelf;

namespace Cairnfall.Sim.Tests.Enemies;

/// <summary>The pathfinding actions of graphs, each called directly. The hero stands 8 units to the left of the enemy.</summary>
public class MovesTest
{
    private static readonly NodeParameter<EntityHandle> Prey = BlackboardUtils.Target;
    private static readonly BlackboardKey<bool> Found = new("Found");

    [Fact]
    public void A_patrol_goes_to_and_fro_between_two_places()
    {
        using var fight = new Skirmish();
        var enemy = Call(fight);
        var patrol = new PatrolPathfinding(new FixedVec2(2, 5));
        var (first, second, third) = (Choose(fight, enemy, patrol), Choose(fight, enemy, patrol), Choose(fight, enemy, patrol));
        Assert.InRange(first.Length(), 2, 5);
        Assert.Equal((0, first), (second.Length(), third));
    }

    [Fact]
    public void A_zigzag_leans_to_the_other_side_in_every_leg()
    {
        using var fight = new Skirmish();
        var enemy = Call(fight);
        var zigzag = new ZigZagPathfinding(Prey, (Fixed)30, (Fixed)4, Fixed.Ratio(1, 10));
        var sides = Enumerable.Range(0, 4).Select(_ => Choose(fight, enemy, zigzag)).ToList();
        Assert.All(sides, leg => Assert.InRange(-leg.X, 2.8f, 4.1f));
        Assert.Equal([1, -1, 1, -1], sides.Select(leg => Math.Sign(leg.Z)));
    }

    [Fact]
    public void A_strafe_point_off_the_ground_is_no_error()
    {
        using var fight = new Skirmish();
        var enemy = Call(fight);
        using var log = new LogLines();
        Assert.True(Choose(fight, enemy, new StrafePathfinding(Prey, (Fixed)90, (Fixed)91)).Length() > 80);
        Assert.Empty(log.Errors);
    }

    /// <summary>The least and the greatest distance of the chosen target from the hero.</summary>
    [Theory]
    [InlineData("away", 8, 16.1f)]
    [InlineData("strafe", 2, 4)]
    [InlineData("explore", 5, 11)]
    public void Others_keep_their_distance(string way, float least, float most)
    {
        using var fight = new Skirmish();
        var enemy = Call(fight);
        PathfindingAIAction action = way switch
        {
            "away" => new MoveAwayPathfinding(Prey, (Fixed)10),
            "strafe" => new StrafePathfinding(Prey, (Fixed)2, (Fixed)4),
            _ => new ExplorePathfinding((Fixed)3),
        };
        for (var i = 0; i < 10; i++)
            Assert.InRange((Choose(fight, enemy, action) + new Vector3(8, 0, 0)).Length(), least, most);
    }

    [Fact]
    public void A_leap_is_made_once_its_landing_is_known()
    {
        using var fight = new Skirmish();
        var enemy = Call(fight);
        var leap = new PerformLeap(Prey, (Fixed)6, Fixed.One, Found);
        fight.WaitUntil(() =>
        {
            fight.Do(frame => leap.Update(frame, enemy, new AIContext(frame, enemy)));
            return fight.Frame.Get<MovingObject>(enemy).movementState == MovementState.Jump;
        });
        fight.Wait(35);
        Assert.InRange(fight.Distance(enemy), 0, 1);
    }

    /// <summary>Spawns a sleeping enemy, so that its own graph does not interfere.</summary>
    private static EntityHandle Call(Skirmish fight)
    {
        var enemy = fight.Call(NpcId.Skeleton, 8, 0);
        fight.Do(frame =>
        {
            frame.Get<Npc>(enemy).aggroData.isAggressive = false;
            BlackboardUtils.SetTargetEnemy(frame, enemy, fight.Hero, 8);
        });
        return enemy;
    }

    /// <summary>The target that the action picks, relative to the enemy, which does not walk there.</summary>
    private static Vector3 Choose(Skirmish fight, EntityHandle enemy, PathfindingAIAction action) => fight.Do(frame =>
    {
        action.Update(frame, enemy, new AIContext(frame, enemy));
        ref var path = ref frame.Get<NavPathfinder>(enemy);
        var way = path.Target - frame.Get<SimTransform>(enemy).Position;
        path.Stop(frame, enemy);
        return new Vector3(way.X.Raw, way.Y.Raw, way.Z.Raw) / 65536;
    });
}
