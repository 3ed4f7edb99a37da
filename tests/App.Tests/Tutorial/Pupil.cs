using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Robot;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.App.Tests.Shell;
using Cairnfall.App.Tutorial;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Tutorial;

/// <summary>Fixture: steps the robot's LessonPlayer through the first match by hand, so that a test can stop at any lesson.</summary>
internal sealed class Pupil(Visit visit, Hands hands)
{
    private readonly LessonPlayer player = new(hands);

    /// <summary>May change at any time.</summary>
    public Hands Hands { get => player.Hands; set => player.Hands = value; }

    public static ITutorialCheckpoint? Lesson => LessonPlayer.Lesson;
    public static Vector2 Place => LessonPlayer.Place;

    /// <summary>From the tutorial's context.</summary>
    public static T Get<T>() where T : class => PerShow<ContextTree>.Current.Find<TutorialContext>()!.InjectionBinder.Get<T>();

    public static Vector2? FindEnemy() => LessonPlayer.FindEnemy();

    /// <summary>Plays until the window of the result is open. Without lessons, as after a loss, it simply fights its way through.</summary>
    public void PlayFirstMatch()
    {
        PlayUntil(static () => KelSimulation.IsGameOver);
        visit.Wait(static () => Visit.TopWindow is BaseGameEndWindow);
    }

    /// <summary>Plays until this lesson has begun.</summary>
    public void PlayUntil<T>() where T : ITutorialCheckpoint
    {
        PlayUntil(static () => Lesson is T);
        visit.Wait(0.2);
    }

    public void PlayUntil(Func<bool> condition)
    {
        visit.Wait(static () => LessonPlayer.HasHero);
        Show.Life.SetFocus(true);
        for (var left = 2000; left > 0 && !condition(); left--)
            Do(player.Act());
        Walk(Vector2.Zero);
        Assert.True(condition(), $"Stuck in {Lesson?.GetType().Name} at {Place}");
    }

    public void Tap(params Key[] keys) => Do(LessonPlayer.Tap(keys));

    public void Walk(Vector2 way) => player.Walk(way);
    public void WalkOn() => Do(player.WalkOn());

    private void Do(IEnumerable<double> move)
    {
        foreach (var seconds in move)
            visit.Wait(seconds);
    }
}
