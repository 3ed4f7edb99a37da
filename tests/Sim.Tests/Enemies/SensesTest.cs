using Cairnfall.Shelf;

namespace Cairnfall.Sim.Tests.Enemies;

/// <summary>The sensor actions of graphs, each called directly.</summary>
public class SensesTest
{
    private static readonly BlackboardKey<FixedVec3> Last = new("Last"), Delayed = new("Delayed");

    /// <summary>The enemy's sight is off. The hero stands 8 units away.</summary>
    [Fact]
    public void Who_hurts_an_enemy_is_known_for_two_seconds()
    {
        using var fight = new Skirmish();
        var enemy = fight.Call(NpcId.Skeleton, 8, 0);
        fight.Do(frame => frame.Get<Npc>(enemy).aggroData.isAggressive = false);
        Assert.Equal((false, Fixed.MaxValue), Feel());
        fight.Do(frame => frame.Get<Npc>(enemy).AddDamageSource(frame, fight.Hero));
        var (isKnown, distance) = Feel();
        Assert.Equal((true, 8), (isKnown, (int)(distance + Fixed.Half)));
        fight.Wait(75);
        Assert.False(Feel().IsKnown);

        (bool IsKnown, Fixed Distance) Feel() => fight.Do(frame =>
        {
            MachineAction<AIContext>[] actions =
                [new ForgetTarget(), new VisionSensor(Fixed.Zero), new DamageSensor((Fixed)2), new RandomTargetEntitySelector()];
            foreach (var action in actions)
                action.Update(frame, enemy, new AIContext(frame, enemy));
            var target = BlackboardUtils.GetTargetEnemy(frame, enemy);
            return (target == fight.Hero, BlackboardUtils.Get(frame, enemy, BlackboardUtils.DistanceToTarget));
        });
    }

    /// <summary>The target walks a unit in each tenth of a second, and the enemy takes note every quarter.</summary>
    [Fact]
    public void A_slow_enemy_follows_where_its_target_was()
    {
        using var frame = SmallMatch.Start(new RuntimeConfig());
        frame.Match.Assets.Add(new BlackboardLayout(Last, Delayed), "memory");
        var (enemy, target) = (frame.Create(), frame.Create());
        frame.Set(enemy, new AI());
        frame.Set(enemy, new Npc());
        frame.Set(enemy, new StateMachineAgent());
        frame.Set(enemy, new SimTransform());
        frame.Set(enemy, new Blackboard());
        frame.Get<Blackboard>(enemy).Fill(frame, new(AssetId.Of("memory")));

        var follow = new DelayedTargetEntityPosition(target, Delayed, Last, 0, Fixed.Ratio(1, 4));
        var places = new List<int>();
        for (var step = 1; step <= 8; step++)
        {
            frame.Global.simulationTime = Fixed.Ratio(step, 10);
            frame.Set(target, new SimTransform { Position = new(step, 0, 0) });
            follow.Update(frame, enemy, new AIContext(frame, enemy));
            places.Add((int)BlackboardUtils.Get(frame, enemy, Delayed).X);
        }
        Assert.Equal([0, 0, 0, 3, 3, 3, 6, 6], places);
    }
}
