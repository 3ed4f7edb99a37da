using Cairnfall.App.MatchUi;
using Cairnfall.App.Meta;
using Cairnfall.App.Shell;
using Cairnfall.App.Tutorial;
using Cairnfall.Stage;

namespace Cairnfall.App.Robot;

/// Plays the game around the matches. It answers whatever the game asks for, and otherwise works through a round of chores that
/// ends with the next match. A button that does not come is logged as an error, and the robot goes on with the next chore.
public sealed class WholeGameRobot
{
    // In seconds: between two looks at the screen, and the longest wait for a button.
    private const float Glance = 0.25f, Patience = 20;

    [Inject] private readonly InjectionBinder binder = null!;
    [Inject] private readonly TutorialModel tutorial = null!;
    [Inject] private readonly FocusModel focus = null!;
    [Inject] private readonly WindowModel windows = null!;
    [Inject] private readonly AsyncLoaderModel loader = null!;

    private readonly LessonPlayer lessonPlayer = new(Hands.Pad);
    private Round? round;
    private double waitingSince;

    /// While false, a round ends without a match.
    public bool WantsToPlay { get; set; } = true;

    /// True while the robot sits in the main menu and its last round found nothing to do.
    public bool IsIdle { get; private set; }

    private Prompts Prompts => field ??= new(windows, focus, loader);

    /// Never ends.
    public IEnumerable<Wait> Play()
    {
        while (true)
        {
            yield return Wait.RealSeconds(Glance);
            foreach (var wait in NextMove())
                yield return wait;
        }
    }

    private IEnumerable<Wait> NextMove()
    {
        IsIdle = false;

        // Only a person opens the quit question, and must be left to answer it.
        if (Prompts.IsBusy || windows.GetTop() is QuitGameWindow)
            return Pause();
        if (Prompts.Button is { } asked)
            return Answer(asked);
        if (LessonPlayer.Lesson is AbstractTutorialCPListener)
            return lessonPlayer.FollowLessons();
        if (!tutorial.IsCheckpointManagerRunning && SceneManagerHelper.IsSceneActive(SceneName.MainScene))
            return DoChore(round ??= new Round(binder, WantsToPlay));

        // A lesson or a match has begun, and will leave the menu in another state.
        round = null;
        return Pause();
    }

    private IEnumerable<Wait> Pause()
    {
        waitingSince = Show.Clock.Unscaled;
        return [];
    }

    private IEnumerable<Wait> Answer(KelButton button)
    {
        if (tutorial.IsCheckpointManagerRunning)
            round = null;
        return Finger.Press(button, focus, Prompts.ReadingTime(button)).Concat(Pause());
    }

    private IEnumerable<Wait> DoChore(Round chores)
    {
        if (chores.Step is not { } step)
        {
            IsIdle = chores.WasEmpty;
            round = null;
            return Pause();
        }
        if (step.FindButton() is { } button)
            return Finger.Press(button, focus, pressed: chores.Advance).Concat(Pause());
        if (focus.Scope?.Dismiss is not null)
            return Finger.CloseTooltip();
        if (Show.Clock.Unscaled < waitingSince + Patience)
            return [];
        var screen = windows.GetTop()?.GetType().Name ?? "the main menu";
        AppLog.LogError($"The robot is stuck in {chores}: it cannot reach a {step.Name} in {screen}.");
        chores.SkipChore();
        return Pause();
    }
}
