/*
 * Checks how events are raised through frame.Events: reuse of pooled instances, refusal on
 * unverified frames, event numbers and allocation. Each test starts a frame of its own from Camp,
 * and Deliver on the match's events is what makes a raised instance available again. The
 * allocation test also drives signals and component changes through Counter, whose handlers raise
 * events in turn.
 */
namespace Cairnfall.Engine.Tests;

public class GeneratedEventsTest
{
    [Fact]
    public void An_event_from_the_pool_carries_only_what_this_raise_says()
    {
        using var frame = Camp.Start();
        var first = frame.Events.WandererFell(new EntityHandle(1, 1), 7, new Blow(1, 2))!;
        var hash = first.FieldHash;
        frame.Match.Events.Deliver(_ => { });

        // Delivery has released the first instance, so this raise gets it back. It passes only
        // defaults, so a value left over from the first raise would show below.
        var second = frame.Events.WandererFell(default, 0, default)!;

        Assert.Same(first, second);
        Assert.Equal((EntityHandle.None, 0, new Blow()), (second.objectRef, second.damage, second.blow));
        Assert.NotEqual(hash, second.FieldHash);
        // The same values must give the same hash again, whatever was raised in between.
        Assert.Equal(hash, frame.Events.WandererFell(new EntityHandle(1, 1), 7, new Blow(1, 2))!.FieldHash);
    }

    [Fact]
    public void What_must_be_final_is_not_said_on_a_predicted_frame()
    {
        using var frame = Camp.Start();
        frame.IsVerified = false;
        Assert.Null(frame.Events.NightFell());
        // Only NightFell is declared Synced, so WandererFell is still raised while the frame is
        // unverified.
        Assert.NotNull(frame.Events.WandererFell(default, 1, default));

        frame.IsVerified = true;
        var night = frame.Events.NightFell()!;

        Assert.Equal(EventFlags.Synced | EventFlags.Server | EventFlags.Client, night.Flags);
        Assert.Equal(53, night.FieldHash);
    }

    [Fact]
    public void Numbers_lead_to_event_classes_and_their_parents()
    {
        // One more than the highest declared number, 4. Numbers 0 and 2 have no class but still
        // count.
        Assert.Equal(5, FrameEvents.EVENT_TYPE_COUNT);
        Assert.Equal(typeof(EventWandererFell), FrameEvents.GetEventType(1));
        Assert.Equal("eventID", Assert.Throws<ArgumentOutOfRangeException>(() => FrameEvents.GetEventType(5)).ParamName);
        // Asks for -1 to 5. Only 1 has a numbered parent, 3; numbers out of range give -1 here,
        // while GetEventType throws.
        Assert.Equal([-1, -1, 3, -1, -1, -1, -1], Enumerable.Range(-1, 7).Select(FrameEvents.GetParentEventID));
    }

    [Fact]
    public void Signals_events_and_walks_allocate_nothing_once_warm()
    {
        using var frame = Camp.Start(new Counter());
        var entity = frame.Arrive(new Wanderer());
        Action<SimEvent> listener = _ => { };

        // The JIT's own work also counts as allocation, so the least of several rounds is taken.
        var least = long.MaxValue;
        for (var round = 0; round < 20; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 50; i++)
            {
                foreach (var wanderer in frame.Each<Wanderer>())
                    frame.Signals.WandererHit(wanderer.Entity, ref wanderer.Value, default);
                // From the second pass on this replaces a backpack, which announces an addition
                // again.
                frame.Set(entity, new Backpack());
                frame.Match.Events.Deliver(listener);
            }
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        Assert.Equal(0, least);
        // 20 rounds of 50 hits, each adding 1 through the ref, so the handler wrote to the stored
        // component.
        Assert.Equal(1000, frame.Get<Wanderer>(entity).health);
    }

    private sealed class Counter : SignalOnlySystem, ISignalWandererHit, IComponentAdded<Backpack>
    {
        public void WandererHit(Frame frame, EntityHandle target, ref Wanderer wanderer, Blow blow)
        {
            wanderer.health++;
            frame.Events.WandererFell(target, wanderer.health, blow);
        }

        public void OnAdded(Frame frame, EntityHandle entity, ref Backpack component) => frame.Events.NightFell();
    }
}
