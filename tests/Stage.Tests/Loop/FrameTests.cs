using System.Numerics;

namespace Cairnfall.Stage.Tests.Loop;

public class FrameTests
{
    [Fact]
    public void A_frame_goes_from_the_press_to_the_removal()
    {
        using var show = new Show();
        var story = new List<string>();
        var doomed = new SceneObject("doomed");
        doomed.Add(new Diary(story, "doomed"));
        show.Frame(0.1);
        story.Clear();

        show.ReadPointers += () => story.Add("press");
        show.BeforeUpdate += () => story.Add("tick");
        show.Animate += () => story.Add("animate");
        show.Layout += () => story.Add("layout");
        Show.Worker.Make(() => "work is done", story.Add);
        new SceneObject("new").Add(new Diary(story, "new"));
        Show.Tweens.After(0, () => story.Add("delayed call"));
        Show.Routines.StartGlobal(Routine());
        story.Clear();
        show.BeforeUpdate += doomed.Destroy;
        show.Frame(0.1);

        Assert.Equal(
            ["work is done", "press", "tick", "new starts", "new updates", "routine", "delayed call", "animate",
                "new updates late", "layout", "end of frame", "doomed off", "doomed destroyed"],
            story);

        IEnumerable<Wait> Routine()
        {
            yield return Wait.NextFrame;
            story.Add("routine");
            yield return Wait.EndOfFrame;
            story.Add("end of frame");
        }
    }

    [Fact]
    public void Whoever_fails_is_named_and_stops_nobody_else()
    {
        using var show = new Show();
        var said = new List<string>();
        Show.Log.Noticed += notice => said.Add(notice.Text);
        var heard = 0;
        show.BeforeUpdate += () => throw new InvalidOperationException("tick");
        show.BeforeUpdate += () => heard++;
        new SceneObject("clumsy").Add<Clumsy>();
        Show.Tweens.After(0, () => throw new InvalidOperationException("call"));
        Show.Tweens.Value(null, () => 0f, _ => throw new InvalidOperationException("tween"), 1, 1);
        Show.Routines.StartGlobal(Stumble());
        Fail().Forget();
        show.ReadPointers += () => new SceneObject("calm").Add(new Diary([], "calm")).Object.Destroy();

        show.Frame(0.1);

        Assert.Equal(1, heard);
        Assert.All(["tick", "call", "tween", "routine", "task", "Clumsy"],
            word => Assert.Single(said, line => line.Contains("InvalidOperationException") && line.Contains(word)));

        static IEnumerable<Wait> Stumble()
        {
            yield return Wait.NextFrame;
            throw new InvalidOperationException("routine");
        }

        static async Task Fail()
        {
            await Show.Tasks.NextFrame();
            throw new InvalidOperationException("task");
        }
    }

    /// <summary>A closed terminal refuses a line in the same way.</summary>
    [Fact]
    public void A_line_for_a_log_on_a_full_disk_stops_nobody()
    {
        using var full = new StreamWriter(new FileStream("/dev/full", FileMode.Open, FileAccess.Write, FileShare.ReadWrite, bufferSize: 0));
        full.AutoFlush = true;
        using var show = new Show();
        var heard = 0;
        Show.Log.Noticed += _ => throw new InvalidOperationException("listener");
        show.BeforeUpdate += () => throw new InvalidOperationException("tick");
        show.BeforeUpdate += () => heard++;

        var terminal = Console.Error;
        Console.SetError(full);
        try
        {
            show.Frame(0.1);
        }
        finally
        {
            Console.SetError(terminal);
        }

        Assert.Equal(1, heard);
    }

    [Fact]
    public void Closing_the_window_loses_the_focus_then_quits_then_stores()
    {
        var disk = new MemoryDisk();
        var story = new List<string>();
        using (var show = new Show(disk))
        {
            Show.Life.FocusChanged += focus => story.Add($"focus {focus}");
            Show.Life.Quitting += () => Show.Preferences.Set("save", "written while quitting");
            Show.Life.Quitting += () => story.Add("quitting");
            show.ReadWindow += () => Show.Life.SetFocus(true);
            show.ReadPointers += Show.Life.Quit;
            show.Run();
        }

        Assert.Equal(["focus True", "focus False", "quitting"], story);
        using var next = new Show(disk);
        Assert.Equal("written while quitting", Show.Preferences.Get("save"));
    }

    /// <summary>A minimised window draws nothing until it is restored, and the game may be killed before that.</summary>
    [Fact]
    public void A_window_that_loses_the_focus_stores_before_it_is_drawn()
    {
        var disk = new MemoryDisk();
        using var show = new Show(disk) { Screen = new Blank() };
        var isStored = false;
        Show.Life.SetFocus(true);
        Show.Life.FocusChanged += _ => Show.Preferences.Set("save", "written when leaving");
        show.ReadWindow += () => Show.Life.SetFocus(false);
        show.AddDrawer(0, () => isStored = disk.Read("preferences.json") is not null && Show.Preferences.AreStored);

        show.Frame(0.1);

        Assert.True(isStored);
    }

    /// <summary>Of all clocks only `Real` counts the hour, since the server's clock follows it.</summary>
    [Fact]
    public void A_game_that_stood_still_for_an_hour_goes_on_where_it_was()
    {
        using var show = new Show();
        var drum = new SceneObject("drum").Add(new SoundSource { Clip = new SoundClip(new SoundLayer { Seconds = 0.5f, Tone = 1 }) });
        drum.Play(delay: 1);
        show.Frame(0.1);

        Show.Clock.Rest(3600);
        show.Frame(3600.1);

        Assert.True(drum.IsPlaying);
        Assert.Equal(0.2, Show.Clock.Unscaled, 0.001);
        Assert.Equal(3600.2, Show.Clock.Real, 0.001);
    }

    /// <summary>A window waits in Begin while it is minimised.</summary>
    [Fact]
    public void A_minimised_game_that_others_play_with_runs_on_without_a_picture()
    {
        var screen = new Blank { IsMinimized = true };
        using var show = new Show { Screen = screen, RunsMinimized = true };
        show.Frame(0.1);
        Assert.Equal(0, screen.Pictures);

        screen.IsMinimized = false;
        show.Frame(0.1);
        Assert.Equal(1, screen.Pictures);
    }

    [Fact]
    public void What_other_threads_finish_or_say_arrives_on_the_main_one()
    {
        using var show = new Show();
        var home = Environment.CurrentManagedThreadId;
        var threads = new List<int>();
        Show.Log.Noticed += _ => threads.Add(Environment.CurrentManagedThreadId);
        show.BeforeUpdate += () =>
        {
            if (threads.Count == 3 || Show.Clock.Real > 30)
                Show.Life.Quit();
        };
        Show.Worker.Make(() => Environment.CurrentManagedThreadId, made =>
        {
            Assert.NotEqual(home, made);
            threads.Add(Environment.CurrentManagedThreadId);
        });
        show.Run(() => Work().Forget());

        Assert.Equal([home, home, home], threads);

        async Task Work()
        {
            await Show.Tasks.NextFrame();
            // A thread of its own: the pool's may all be busy with other tests.
            await Task.Factory.StartNew(
                () => Show.Log.Info("from elsewhere"), CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
            threads.Add(Environment.CurrentManagedThreadId);
        }
    }

    [Theory]
    [InlineData("file:///etc/passwd")]
    [InlineData("javascript:alert(1)")]
    [InlineData("--help")]
    public void Only_web_pages_are_opened(string address)
    {
        using var show = new Show();
        var said = new List<NoticeKind>();
        Show.Log.Noticed += notice => said.Add(notice.Kind);
        Show.Device.OpenWebPage(address);
        Assert.Equal([NoticeKind.Warning], said);
    }

    [Fact]
    public void Noise_is_smooth_and_even()
    {
        float sum = 0, steepest = 0, low = 1, high = 0;
        for (var i = 0; i < 20000; i++)
        {
            var at = new Vector2(i % 141 * 0.37f - 20, i / 141 * 0.41f - 20);
            var here = Noise.At(at.X, at.Y);
            sum += here;
            (low, high) = (Math.Min(low, here), Math.Max(high, here));
            steepest = Math.Max(steepest, Math.Abs(here - Noise.At(at.X + 0.01f, at.Y)));
        }
        Assert.InRange(sum / 20000, 0.48f, 0.52f);
        Assert.InRange(steepest, 0.001f, 0.03f);
        Assert.True(low is >= 0 and < 0.2f && high is <= 1 and > 0.8f);
    }

    private sealed class Blank : IScreen
    {
        public int Width => 640;
        public int Height => 360;
        public bool IsMinimized { get; set; }
        public int Pictures { get; private set; }
        public void Begin() => Pictures++;
        public void End() { }
    }

    private sealed class Clumsy : Behaviour
    {
        protected override void OnWake() => throw new InvalidOperationException(nameof(Clumsy));
    }
}
