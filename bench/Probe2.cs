/*
 * Plays a robot match up to tick 4500, then prints what stands in one part of the map and follows
 * hits and shots for 90 more ticks.
 */
using Cairnfall.App;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Bench;

public static class Probe2
{
    public static void Run()
    {
        using var match = new RobotMatch("first-fight", HeroId.Hunter, 1);
        var frame = match.Game.VerifiedFrame;
        while (frame.Number < 4500) match.Game.Tick();
        // Subscribed only after the run-up, so earlier hits are not printed.
        match.Game.Events.Subscribe<EventObjectDealDamage>(frame, e => Console.WriteLine($"{frame.Number} {e.aggressor} hits {e.objectRef} {e.damageAmount}"));
        // A shot may have lost its transform by the time the event arrives; the default position
        // is printed then.
        match.Game.Events.Subscribe<EventProjectileDestroyed>(frame, e => Console.WriteLine($"{frame.Number} shot {e.objectRef} ends {e.reason} at {(frame.TryGet<SimTransform>(e.objectRef, out var t) ? t.Value.Position : default)}"));
        // Lists the colliders with z between 16 and 28 and x below 0. A health of -1 means that
        // the entity has no LivingObject.
        foreach (var (e, t, c) in frame.Each<SimTransform, SimCollider>())
            if (t.Value.Position.Z > 16 && t.Value.Position.Z < 28 && t.Value.Position.X < 0)
                Console.WriteLine($"{e} {t.Value.Position} layer {GameLayers.Table.NameOf(c.Value.Layer)} {c.Value.Enabled} npc {frame.Has<Npc>(e)} living {(frame.TryGet<LivingObject>(e, out var l) ? l.Value.CurrentHealth : -1)} destr {frame.Has<DestructibleObject>(e)} dead {frame.Has<DeadObject>(e)}");
        for (var i = 0; i < 90; i++)
        {
            match.Game.Tick();
            // Printed after each tick, so a shot that comes and goes within one tick shows up only
            // through its event.
            foreach (var (e, p, t) in frame.Each<ProjectileComponent, SimTransform>())
                Console.WriteLine($"{frame.Number} {e} by {p.Value.invoker} {t.Value.Position} dir {p.Value.direction}");
        }
    }
}
