/*
 * Runs the graphs of SentryGraph and compares the diary they write with the expected lines. Hire
 * puts a sentry with a machine into a frame, a test changes its Sentry component, and Watch
 * advances the frame, updates the machine and returns what was written. Tests that raise events or
 * force a state call the agent directly and must clear the diary first, because all of them share
 * that one list. Some tests also compare whole frames by hash and by first difference, which finds
 * state that the diary does not show.
 */
namespace Cairnfall.Engine.Tests;

public class StateMachineTest
{
    private readonly List<string> diary = [];
    private readonly AssetDatabase assets = new();

    /// <summary>
    /// xUnit makes a new instance for each test, so the diary and the assets start afresh every
    /// time.
    /// </summary>
    public StateMachineTest() => assets.Add(new SentryGraph(), "sentry");

    [Fact]
    public void A_sentry_wakes_shoots_and_goes_back_to_sleep()
    {
        using var frame = Camp.Start(assets);
        var sentry = Hire(frame);

        Assert.Equal("comes on duty, sits down, snores", Watch(frame, sentry));
        frame.Get<Sentry>(sentry).seesIntruder = true;
        Assert.Equal("jumps up, lights a torch, aims", Watch(frame, sentry));
        // The bow takes a second, of which the machine counts a quarter: 32 ticks. The miss is answered after the update.
        Assert.Equal("", Watch(frame, sentry, ticks: 28));
        // The eighth update after aiming began. Shoot raises Miss in its first update, which leads
        // back to Aim within the same Watch.
        Assert.Equal("shoots, misses, aims", Watch(frame, sentry));
        frame.Get<Sentry>(sentry).seesIntruder = false;
        // The transition belongs to Alarm but is taken while its inner state Aim is active, so
        // leaving the inner state leaves the outer one too.
        Assert.Equal("puts it out, sits down, snores", Watch(frame, sentry));
        Assert.Equal("Doze", frame.Get<StateMachineAgent>(sentry).StateName(frame));
    }

    [Fact]
    public void The_bell_wakes_at_once_whoever_is_not_awake_yet()
    {
        using var frame = Camp.Start(assets);
        var sentry = Hire(frame);
        frame.Get<Sentry>(sentry).seesIntruder = true;

        // No update has run yet: the bell itself starts the machine and leads straight to Alarm,
        // so "sits down" is missing.
        Assert.Equal("comes on duty, lights a torch, aims", Ring(SentryGraph.Bell));
        // Alarm is already active, and ringing again does not enter it a second time.
        Assert.Equal("", Ring(SentryGraph.Bell));
        Assert.Equal("", Ring(new MachineEvent("Dinner")));

        string Ring(MachineEvent what)
        {
            diary.Clear();
            frame.Get<StateMachineAgent>(sentry).Raise(frame, sentry, what, new Night(diary));
            return string.Join(", ", diary);
        }
    }

    [Fact]
    public void A_night_goes_on_the_same_in_every_copy_of_it()
    {
        using var frame = Camp.Start(assets);
        using var copy = Camp.Start(assets);
        var sentry = Hire(frame);
        for (var tick = 0; tick < 160; tick += 4)
        {
            // False for ticks 0 to 20, true for 24 to 96, false again for 100 to 120, then true:
            // the copies are taken both in calm and in alarm.
            frame.Get<Sentry>(sentry).seesIntruder = tick % 100 > 20;
            copy.CopyFrom(frame);
            // Watch returns a finished string before the next call clears the diary, so the two
            // calls can share it. The copy runs first, and the handle fits both frames because one
            // was copied from the other.
            Assert.Equal(Watch(copy, sentry, ticks: 60), Watch(frame, sentry, ticks: 60));
            Assert.Equal((copy.Hash(), null), (frame.Hash(), frame.FirstDifference(copy)));
        }
    }

    [Fact]
    public void A_sentry_hired_again_cleans_up_and_then_behaves_like_a_new_one()
    {
        using var frame = Camp.Start(assets);
        // Each round interrupts the old sentry at a later moment; with zero ticks its machine has
        // not been updated at all.
        for (var ticks = 0; ticks < 80; ticks += 4)
        {
            var (old, fresh) = (Hire(frame), Hire(frame));
            frame.Get<Sentry>(old).seesIntruder = true;
            var isAwake = Watch(frame, old, ticks).Contains("aims");

            diary.Clear();
            frame.Get<StateMachineAgent>(old).ForceInitialState(frame, old, new Night(diary));
            // Only Alarm has an exit line that can appear here. Nothing of the initial state is
            // written yet, as that waits for the next update.
            Assert.Equal(isAwake ? "puts it out" : "", string.Join(", ", diary));
            frame.Get<Sentry>(fresh).seesIntruder = true;
            // The two are watched one after the other, at different frame numbers, so equal
            // diaries show that the old machine kept nothing of its past, not even its time in a
            // state.
            Assert.Equal(Watch(frame, fresh, 80), Watch(frame, old, 80));
        }
    }

    [Fact]
    public void A_sentry_who_falls_gets_up_and_still_hears_the_bell()
    {
        using var frame = Camp.Start(assets);
        var sentry = Hire(frame);
        frame.Get<Sentry>(sentry).mishap = Mishap.Falls;
        Assert.Throws<InvalidOperationException>(() => Watch(frame, sentry));
        frame.Get<Sentry>(sentry).mishap = Mishap.None;
        // The exception came from AnyState's Stumble, after Doze had been entered. The next update
        // therefore goes on with "snores" and repeats no enter action.
        Assert.Equal("snores", Watch(frame, sentry));

        diary.Clear();
        frame.Get<StateMachineAgent>(sentry).Raise(frame, sentry, SentryGraph.Bell, new Night(diary));
        Assert.Equal(["jumps up", "lights a torch", "aims"], diary);
    }

    [Theory]
    [InlineData(false, "comes on duty, sits down")]
    [InlineData(true, "comes on duty, sits down, jumps up")]
    public void A_sentry_who_dies_on_duty_leaves_nothing_behind(bool seesIntruder, string lastDeeds)
    {
        using var frame = Camp.Start(assets);
        using var other = Camp.Start(assets);
        var sentry = Hire(frame);
        frame.Get<Sentry>(sentry) = new Sentry { seesIntruder = seesIntruder, mishap = Mishap.Dies };
        // The other frame goes through the same steps, one arrival, one tick and one removal, but
        // without a machine update. Equal hashes then mean that neither the dead sentry's values
        // nor its machine left a trace.
        var lucky = Hire(other);
        other.Advance();
        other.Destroy(lucky);

        // One tick means one update, so the machine is not looked up again after its entity is
        // destroyed. With an intruder the exit of Doze kills the sentry before Alarm can light its
        // torch.
        Assert.Equal(lastDeeds, Watch(frame, sentry, ticks: 1));
        Assert.Null(frame.FirstDifference(other));
        Assert.Equal(other.Hash(), frame.Hash());
    }

    [Fact]
    public void Two_sentries_who_wake_each_other_for_ever_are_stopped()
    {
        assets.Add(new EchoGraph(), "echo");
        using var frame = Camp.Start(assets);
        using var log = new LogLines();
        var sentry = Hire(frame, "echo");
        // One "hello" for entering the first state and eight for the transitions that are allowed
        // before the chain is cut.
        Assert.Equal(9, Watch(frame, sentry).Split(", ").Length);
        Assert.NotEmpty(log.Errors);
        // The machine is already in a state, so only the eight transitions write, which also shows
        // that it still works after being stopped.
        Assert.Equal(8, Watch(frame, sentry).Split(", ").Length);
    }

    private static EntityHandle Hire(Frame frame, string graph = "sentry")
    {
        var sentry = frame.Arrive(new Sentry());
        // The agent gets only its graph here; the first update or event enters the initial state.
        frame.Set(sentry, new StateMachineAgent { root = new(AssetId.Of(graph)) });
        return sentry;
    }

    /// <summary>What the sentry does in the next ticks.</summary>
    private string Watch(Frame frame, EntityHandle sentry, int ticks = 4)
    {
        diary.Clear();
        for (var tick = 0; tick < ticks; tick++)
        {
            frame.Advance();
            // Updates fall on ticks 0, 4, 8 and so on of each call, so 28 ticks give seven
            // updates. Each passes the time of one tick only, which After makes up for.
            if (tick % 4 == 0)
                frame.Get<StateMachineAgent>(sentry).Update(frame, sentry, frame.DeltaTime, new Night(diary));
        }
        return string.Join(", ", diary);
    }
}
