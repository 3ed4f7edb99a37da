using System.Numerics;

namespace Cairnfall.Stage.Tests.Clocks;

/// <summary>A routine, a task, a delayed call and a tween wait for the same half second.</summary>
public class WaitingTests
{
    public static TheoryData<string, double, string> Table => new()
    {
        // what waits, when it is over, and the scenario
        { "routine", 0.5, "free" }, { "task", 0.5, "free" }, { "call", 0.5, "free" }, { "tween", 0.5, "free" },
        { "routine", 0.5, "paused" }, { "task", 0.5, "paused" }, { "call", 0.5, "paused" }, { "tween", 0.5, "paused" },
        { "routine", 0.5, "paused, on real time" }, { "task", 0.5, "paused, on real time" },
        { "call", 0.5, "paused, on real time" }, { "tween", 0.5, "paused, on real time" },
        { "routine", 0.5, "stopped" }, { "task", 0.5, "stopped" }, { "call", 0.5, "stopped" }, { "tween", 0.5, "stopped" },
        { "call", 0.5, "completed" }, { "tween", 0.5, "completed" },
        { "routine", 0.5, "owner gone" }, { "tween", 0.5, "owner gone" },
        { "routine", 0, "free" }, { "task", 0, "free" }, { "call", 0, "free" }, { "tween", 0, "free" },
    };

    [Theory]
    [MemberData(nameof(Table))]
    public void Waits(string what, double seconds, string fate)
    {
        using var show = new Show();
        var owner = new SceneObject("owner");
        var isReal = fate.EndsWith("real time");
        double? overAt = null;
        var failures = 0;
        Show.Log.Noticed += _ => failures++;
        Action<bool> end = _ => { };
        void Over() => overAt = Show.Clock.Unscaled;

        if (what == "routine")
        {
            var routine = Show.Routines.Start(owner, Routine());
            end = _ => routine.Stop();
        }
        else if (what == "task")
        {
            var stop = new CancellationTokenSource();
            end = _ => stop.Cancel();
            Task(stop.Token).Forget();
        }
        else
        {
            var tween = what == "call"
                ? Show.Tweens.After((float)seconds, Over)
                : owner.TweenMove(Vector3.One, (float)seconds).OnDone(Over);
            if (isReal)
                tween.Unscaled();
            end = complete => tween.Kill(complete);
        }

        Assert.Null(overAt);
        Show.Clock.Scale = fate.StartsWith("paused") ? 0 : 1;
        show.Frame(0.1);
        if (seconds > 0)
            Assert.Null(overAt);
        if (fate == "owner gone")
            owner.Destroy();
        if (fate is "stopped" or "completed")
            end(fate == "completed");
        for (var i = 0; i < 9; i++)
            show.Frame(0.1);

        double? expected = fate switch
        {
            "free" or "paused, on real time" => Math.Max(seconds, 0.1),
            "completed" => 0.1,
            _ => null,
        };
        Assert.Equal(expected is null, overAt is null);
        Assert.Equal(expected ?? 0, overAt ?? 0, 0.001);
        Assert.Equal(0, failures);

        IEnumerable<Wait> Routine()
        {
            yield return isReal ? Wait.RealSeconds(seconds) : Wait.Seconds(seconds);
            Over();
        }

        async Task Task(CancellationToken token)
        {
            await Show.Tasks.Delay((int)(seconds * 1000), isReal, token);
            Over();
        }
    }

    [Fact]
    public void Nothing_that_begins_in_a_frame_is_over_in_it_but_a_moment_tween_shows_its_end()
    {
        using var show = new Show();
        var story = new List<string>();
        var thing = new SceneObject("thing");
        Show.Worker.Make(() => 0, _ => Show.Tweens.After(0, () => story.Add("call after the work")));
        show.BeforeUpdate += Begin;
        show.Frame(0.1);

        Assert.Equal(["routine begins"], story);
        Assert.Equal(Vector3.One, thing.Position);

        show.Frame(0.1);
        Assert.Equal(["routine begins", "routine", "call after the work", "call", "moment"], story);

        void Begin()
        {
            show.BeforeUpdate -= Begin;
            Show.Routines.StartGlobal(Routine());
            Show.Tweens.After(0, () => story.Add("call"));
            // Made within the tween update, as in a callback.
            Show.Tweens.Value(null, () => 0f, _ => { }, 1, 9)
                .OnStart(() => thing.TweenMove(Vector3.One, 0).OnDone(() => story.Add("moment")));
        }

        IEnumerable<Wait> Routine()
        {
            story.Add("routine begins");
            yield return Wait.Seconds(0);
            story.Add("routine");
        }
    }

    [Fact]
    public void The_global_host_ends_with_the_show()
    {
        var show = new Show();
        var all = Show.Routines;
        Assert.NotNull(all.StartGlobal([Wait.NextFrame]));
        show.Dispose();
        Assert.Null(all.StartGlobal([Wait.NextFrame]));
    }

    [Fact]
    public void A_stall_fires_no_timers_but_real_time_counts_it()
    {
        using var show = new Show();
        show.Frame(3);
        Assert.Equal((0.25f, 0.25, 3.0), (Show.Clock.Delta, Show.Clock.Now, Show.Clock.Real));
        show.Frame(0);
        Assert.Equal(0.0001f, Show.Clock.Delta);
    }
}
