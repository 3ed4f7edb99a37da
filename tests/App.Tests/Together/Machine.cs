using System.Collections.Concurrent;
using System.Diagnostics;
using System.Runtime.CompilerServices;
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Engine;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Together;

/// <summary>Fixture: one player's application on a thread of its own, without a window; in real time, as the network runs in it.</summary>
internal sealed class Machine : IDisposable
{
    public static readonly TimeSpan Patience = TimeSpan.FromMinutes(5);

    /// <summary>In seconds. The application's clock leaves out the stalls of a busy computer, so that its time-outs do not fire.</summary>
    private const double LongestFrame = 0.1;

    /// <summary>The machines of the running test; RealTime lets only one test run at a time.</summary>
    private static readonly List<Machine> all = [];

    private readonly ConcurrentQueue<Action> errands = new();
    private readonly ConcurrentQueue<string> log = new();
    private readonly string name;
    private readonly Task running;
    private volatile string state = "booting";
    private volatile bool isEnding;
    private Visit visit = null!;

    /// <summary>With `retries`, a failed connection is tried again that often, and at once.</summary>
    private Machine(IDisk disk, StartOptions options, int? retries)
    {
        name = options.Friend is null ? "The host" : "A guest";
        all.Add(this);
        running = Task.Factory.StartNew(() => Run(disk, options, retries), TaskCreationOptions.LongRunning);
    }

    public static NetworkGame? Shared
        => PerShow<ContextTree>.Current.Find<FirstContext>()?.InjectionBinder.Find<Game>()?.Get() as NetworkGame;

    public static bool HasHero => GameplayAPI.LocalPlayerModel?.HeroEntityRef is not null;
    public static WaitingLineView Line => Show.Scenes.Find<WaitingLineView>()!;
    public static int Humans => KelSimulation.VerifiedFrame?.Global.realPlayersCount ?? 0;
    public static int Tick => KelSimulation.VerifiedFrame?.Number ?? 0;

    /// <summary>Everything that was written to the terminal so far.</summary>
    public ConcurrentQueue<string> Said { get; } = new();

    /// <summary>The message of every popup so far.</summary>
    public ConcurrentQueue<string> Popups { get; } = new();

    public int Port => Ask(() => RoomHost.Current!.Port);
    public List<string> Errors => Ask(() => visit.Errors.ToList());

    /// <summary>No frame runs while this holds.</summary>
    public Func<bool> IsFrozen { get; set; } = static () => false;

    /// <summary>Returns when the host's room is open.</summary>
    public static Machine Host(string options = "--match skirmish", IDisk? disk = null)
    {
        var host = new Machine(disk ?? new MemoryDisk(), Read($"--host 0 {options}"), retries: null);
        host.Wait(() => HasHero);
        return host;
    }

    public static Machine Guest(int port, string options = "", IDisk? disk = null, int? retries = null, bool isLearning = false)
        => new(disk ?? new MemoryDisk(), Read($"--join 127.0.0.1:{port} {options}") with { IsSaveSetAside = isLearning }, retries);

    public static void WaitForBothHeroes(params Machine[] machines)
    {
        foreach (var machine in machines)
            machine.Wait(() => HasHero && Humans == 2);
    }

    /// <summary>Runs on the machine's thread, between two frames.</summary>
    public T Ask<T>(Func<T> question, [CallerArgumentExpression(nameof(question))] string what = "")
    {
        T answer = default!;
        Wait(() =>
        {
            answer = question();
            return true;
        }, what);
        return answer;
    }

    public void Do(Action errand) => Ask(() =>
    {
        errand();
        return true;
    });

    /// <summary>Lets the button's window finish its animation first, for so many seconds.</summary>
    public void Click(string button, double settling = 1) => Do(() =>
    {
        visit.Wait(settling);
        visit.Click(button);
    });

    /// <summary>The machine's thread asks after each frame, so a passing state is seen however late the test's thread runs.</summary>
    public void Wait(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        var met = new TaskCompletionSource();
        errands.Enqueue(Check);
        if (Task.WaitAny([met.Task, running], Patience) != 0)
            Fail($"{name} waited in vain for {what}");
        met.Task.GetAwaiter().GetResult();

        void Check()
        {
            try
            {
                if (condition())
                    met.SetResult();
                else
                    errands.Enqueue(Check);
            }
            catch (Exception error)
            {
                met.SetException(error);
            }
        }
    }

    public void WaitTicks(int ticks)
    {
        var until = Ask(() => Tick) + ticks;
        Wait(() => Tick >= until);
    }

    public void WaitForMenu() => Wait(() => Shared is null && !KelSimulation.GameExist
        && SceneManagerHelper.IsSceneActive(SceneName.MainScene) && !Visit.Get<AsyncLoaderModel>().IsLoadingLocked);

    /// <summary>Falls silent without a goodbye, as a killed program does.</summary>
    public void Kill() => Do(() =>
    {
        RoomHost.Current?.Server.Switches.Vanish();
        Shared!.Client.Switches.Disconnect(Rooms.DisconnectCause.ClosedByClient);
        IsFrozen = static () => true;
    });

    public void Dispose()
    {
        isEnding = true;
        if (all.Remove(this))
            running.GetAwaiter().GetResult();
    }

    /// <summary>Also ends all machines: when a fixture's constructor fails, nothing else would.</summary>
    private static void Fail(string what)
    {
        var reports = all.Select(machine
            => $"{machine.name}: {machine.state}\n{string.Join('\n', machine.log.TakeLast(30))}\n{machine.running.Exception}").ToList();
        all.ForEach(machine => machine.isEnding = true);
        all.Clear();
        Assert.Fail($"{what}\n\n{string.Join('\n', reports)}");
    }

    private static StartOptions Read(string words) => StartOptions.Read(words.Split(' ', StringSplitOptions.RemoveEmptyEntries));

    private void Run(IDisk disk, StartOptions options, int? retries)
    {
        using var own = visit = Visit.ThatPlays(disk, options);
        Terminal.Said += Said.Enqueue;
        Terminal.Said += log.Enqueue;
        AppLog.OnNewLog += (line, _, _) => log.Enqueue(line);
        Show.Log.Noticed += notice => log.Enqueue(notice.Text);
        using var host = RoomHost.Open(options);
        visit.Wait(() => PerShow<ContextTree>.Current.Find<FirstContext>()?.InjectionBinder.Find<WindowShownSignal>() is not null);
        Visit.Get<WindowShownSignal>().AddListener(NotePopup);
        if (retries is { } count)
        {
            var hurried = new MatchmakingConfig { MaxBackgroundReconnectTries = count, IntervalBetweenConnectionTries = 0 };
            Visit.Get<InjectionBinder>().BindValue(hurried).Shared();
        }
        visit.Wait(() => Shared is not null);

        var last = Stopwatch.GetTimestamp();
        while (!isEnding)
        {
            state = $"frame {Show.Clock.FrameCount}, tick {Tick} of {Shared?.Exchange?.NewestTick}, {Humans} humans";
            for (var left = errands.Count; left > 0 && errands.TryDequeue(out var errand); left--)
                errand();
            Thread.Sleep(TimeSpan.FromSeconds(1.0 / Frame.TicksPerSecond));
            var seconds = Math.Min(Stopwatch.GetElapsedTime(last).TotalSeconds, LongestFrame);
            last = Stopwatch.GetTimestamp();
            if (!IsFrozen())
                Show.Current.Frame(seconds);
        }
        Shared?.Destroy();
    }

    private void NotePopup(Window window)
    {
        if (window is UniversalPopupWindow popup)
            Popups.Enqueue(popup.MessageText);
    }
}
