/*
 * Checks the order in which signals and component changes reach systems, and what happens when a
 * handler changes the frame in the middle of one. The private systems below write to a shared log
 * or alter entities while they are being called. Systems are called in the order in which they are
 * passed to Camp.Start, so that order is part of each expected result.
 */
namespace Cairnfall.Engine.Tests;

public class GeneratedSignalsTest
{
    [Fact]
    public void A_blow_reaches_everybody_in_order_and_what_it_sets_off_comes_first()
    {
        var log = new List<string>();
        using var frame = Camp.Start(new Thorns(log), new Gravedigger(log), new Mourner(log), new Bystander(log));
        var first = frame.Arrive(new Wanderer { health = 3 });
        var second = frame.Arrive(new Wanderer { health = 2 });

        // Thorns zeroes the first wanderer, then hits the second from inside its own handler. That
        // inner hit runs through all enabled systems before Gravedigger hears of the outer one.
        // Bystander still logs strength 3 for the first, because the 99 that Thorns wrote went
        // into its own copy.
        frame.Signals.WandererHit(first, ref frame.Get<Wanderer>(first), new Blow(3, 1));

        // The nested second blow is handled completely before the first continues. The mourner is disabled in between.
        Assert.Equal(
            [
                $"thorns {first} 3", $"thorns {second} 2", $"digger {second} 0", $"bystander {second} 2",
                $"digger {first} 0", $"bystander {first} 3",
            ],
            log);
        Assert.False(frame.Exists(first) || frame.Exists(second));
    }

    [Fact]
    public void Components_tell_when_they_come_and_go()
    {
        var log = new List<string>();
        using var frame = Camp.Start(new Porter(log));
        var entity = frame.Create();

        Assert.True(frame.Set(entity, new Backpack { apples = 1 }));
        // Set returns true only when the component is new. Replacing announces the removal of the
        // old value, then the addition of the new one, hence -1 before +2.
        Assert.False(frame.Set(entity, new Backpack { apples = 2 }));
        frame.Set(entity, new Wanderer { health = 1 });
        frame.Destroy(entity);
        // The entity is gone, so nothing is stored and no further line is logged.
        Assert.False(frame.Set(entity, new Backpack { apples = 3 }));

        // Both components can still be read while the entity is destroyed, and each removal is announced once.
        Assert.Equal(["+1", "-1 alone", "+2", "-2 with wanderer", "wanderer with backpack"], log);
    }

    [Fact]
    public void A_backpack_is_not_given_to_somebody_who_dies_of_the_exchange()
    {
        using var frame = Camp.Start(new JealousOwner());
        var entity = frame.Arrive(new Backpack { apples = 1 });

        // The replacement first announces the removal of the old backpack, and that handler
        // destroys the entity. Set has to notice this afterwards, or the new backpack would be
        // stored for an entity that no longer exists.
        Assert.False(frame.Set(entity, new Backpack { apples = 2 }));

        Assert.False(frame.Exists(entity));
        Assert.Equal(0, frame.Count<Backpack>());
    }

    [Fact]
    public void A_walk_visits_who_was_there_and_still_is()
    {
        using var frame = Camp.Start();
        // ToList creates all five now. A lazy sequence would create new entities whenever it was
        // read.
        var wanderers = Enumerable.Range(0, 5).Select(i => frame.Arrive(new Wanderer { health = i })).ToList();
        var visited = new List<int>();

        foreach (var wanderer in frame.Each<Wanderer>())
        {
            visited.Add(wanderer.Value.health);
            frame.Destroy(wanderer.Entity);
            // Takes away an entity that the walk has not reached yet. Later passes repeat this on
            // a dead handle, which must do no harm.
            frame.Destroy(wanderers[3]);
            frame.Arrive(new Wanderer { health = 100 });
        }

        Assert.Equal([0, 1, 2, 4], visited);
        // The five originals are gone. The four visits each added a newcomer, and none of those
        // was visited.
        Assert.Equal(4, frame.Count<Wanderer>());
    }

    private sealed class Thorns(List<string> log) : SignalOnlySystem, ISignalWandererHit
    {
        public void WandererHit(Frame frame, EntityHandle target, ref Wanderer wanderer, Blow blow)
        {
            log.Add($"thorns {target} {blow.Strength}");
            // Must come before the walk below, which hits whoever has health left. Otherwise two
            // wanderers would strike each other without end.
            wanderer.health = 0;
            blow.Strength = 99;
            // Mourner comes later in the order, so it already misses the hit that is being handled
            // now.
            frame.DisableSystem<Mourner>();
            foreach (var other in frame.Each<Wanderer>())
            {
                if (other.Value.health > 0)
                    frame.Signals.WandererHit(other.Entity, ref other.Value, new Blow(2, 0));
            }
        }
    }

    private sealed class Gravedigger(List<string> log) : SignalOnlySystem, ISignalWandererHit
    {
        public void WandererHit(Frame frame, EntityHandle target, ref Wanderer wanderer, Blow blow)
        {
            log.Add($"digger {target} {wanderer.health}");
            frame.Destroy(target);
        }
    }

    private sealed class Mourner(List<string> log) : SignalOnlySystem, ISignalWandererHit
    {
        public void WandererHit(Frame frame, EntityHandle target, ref Wanderer wanderer, Blow blow) => log.Add("mourner");
    }

    private sealed class Bystander(List<string> log) : SignalOnlySystem, ISignalWandererHit
    {
        public void WandererHit(Frame frame, EntityHandle target, ref Wanderer wanderer, Blow blow) =>
            log.Add($"bystander {target} {blow.Strength}");
    }

    private sealed class Porter(List<string> log)
        : SignalOnlySystem, IComponentAdded<Backpack>, IComponentRemoved<Backpack>, IComponentRemoved<Wanderer>
    {
        public void OnAdded(Frame frame, EntityHandle entity, ref Backpack component) => log.Add($"+{component.apples}");

        public void OnRemoved(Frame frame, EntityHandle entity, ref Backpack component) =>
            log.Add($"-{component.apples} {(frame.Has<Wanderer>(entity) ? "with wanderer" : "alone")}");

        public void OnRemoved(Frame frame, EntityHandle entity, ref Wanderer component)
        {
            log.Add($"wanderer {(frame.Has<Backpack>(entity) ? "with backpack" : "alone")}");
            // Both calls run inside the destruction of the same entity. They must not announce the
            // backpack a second time or start the destruction again.
            frame.Remove<Backpack>(entity);
            frame.Destroy(entity);
        }
    }

    private sealed class JealousOwner : SignalOnlySystem, IComponentRemoved<Backpack>
    {
        public void OnRemoved(Frame frame, EntityHandle entity, ref Backpack component) => frame.Destroy(entity);
    }
}
