using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Meta;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.Engine;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Shell;

/// <summary>Fixture: the whole application from its first scene, without a window.</summary>
internal sealed class Visit : IDisposable
{
    private readonly Show show;

    public Visit(params string[] options) : this(new MemoryDisk(), options)
    {
    }

    /// <summary>Starts with an earlier visit's disk. A --match among the options waits for Play().</summary>
    public Visit(IDisk disk, params string[] options) : this(disk, StartOptions.Read(options) with { Match = null, SkipsTutorial = true })
        => PerShow<Wanted>.Current.Options = StartOptions.Read(options);

    private Visit(IDisk disk, StartOptions options)
    {
        show = new Show(disk);
        Show.Device.Calendar = () => Began.AddSeconds(Show.Clock.Real);
        AppLog.OnNewLog += (text, _, type) =>
        {
            if (type is LogType.Error or LogType.Exception)
                Errors.Add(text);
        };
        Show.Log.Noticed += notice =>
        {
            if (notice.Kind is NoticeKind.Error or NoticeKind.Exception)
                Errors.Add(notice.Text);
        };
        AppScenes.Register(options);
        SceneManagerHelper.Load(SceneName.GDPRScene, SceneLoadMode.Single);
    }

    /// <summary>
    /// When the visit began, on the device's clock, which runs with the frames. A later time means that the computer slept or that
    /// its clock was set. It is a morning in the middle of a month, so that no day or season ends unless a test asks for it.
    /// </summary>
    public DateTime Began { get; set; } = new(2027, 3, 10, 10, 0, 0, DateTimeKind.Utc);

    public List<string> Errors { get; } = [];

    /// <summary>Starts as a player would, so --match and --robot begin their matches by themselves.</summary>
    public static Visit ThatPlays(params string[] options) => ThatPlays(new MemoryDisk(), options);

    public static Visit ThatPlays(IDisk disk, string[] options) => ThatPlays(disk, StartOptions.Read(options));

    public static Visit ThatPlays(IDisk disk, StartOptions options) => new(disk, options with { SkipsTutorial = true });

    /// <summary>On an empty disk the tutorial begins; every other visit starts from a save that has finished it.</summary>
    public static Visit OfNewPlayer(IDisk disk, params string[] options) => new(disk, StartOptions.Read(options));

    public static T Get<T>() where T : class => PerShow<ContextTree>.Current.Find<FirstContext>()!.InjectionBinder.Get<T>();

    public static Window? TopWindow => Get<WindowModel>().GetTop();

    /// <summary>Starts the match that the start options describe, past the map and its energy.</summary>
    public static void Play()
        => Get<StartNewGameSignal>().Dispatch(DirectMatch.CreateSetup(PerShow<Wanted>.Current.Options, Get<TrophiesModel>().RegularTier));

    /// <summary>
    /// Ends a running match and drops its subscriptions, so that the next test on this thread starts clean.
    /// Fails if the game's own code has written to the match. A test may do so between frames.
    /// </summary>
    public void Dispose()
    {
        SimRunner.Default?.Shutdown();
        show.Frame(0.05);
        SimRunner.Events.IsGone = SimRunner.Callbacks.IsGone = static _ => true;
        SimRunner.Events.UnsubscribeGone();
        SimRunner.Callbacks.UnsubscribeGone();
        show.Dispose();
        Assert.DoesNotContain(Errors, error => error.StartsWith(MatchGuard.Complaint));
    }

    /// <summary>Runs frames until the condition holds, for a minute at most.</summary>
    public void Wait(Func<bool> condition)
    {
        for (var left = 60 / 0.05; left > 0 && !condition(); left--)
            show.Frame(0.05);
        Assert.True(condition());
    }

    public void Wait(double seconds)
    {
        for (var left = seconds; left > 0; left -= 0.05)
            show.Frame(0.05);
    }

    /// <summary>Touches the uppermost button of this name, as a finger does: whatever lies over it gets the touch.</summary>
    public void Click(string name)
        => Tap(Show.Scenes.FindAll<KelButton>().Last(button => button.Object.Name == name).Rect.ScreenArea.Center);

    public void Tap(Vector2 at)
    {
        var touch = Show.Pointers.NewTouch();
        Show.Pointers.Down(touch, at);
        Show.Pointers.Up(touch, at);
    }

    private sealed class Wanted
    {
        public StartOptions Options { get; set; } = new();
    }
}
