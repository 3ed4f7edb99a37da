using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

public sealed class GameLoaderConfig : AbstractConfig
{
    /// <summary>The template of the scene object that carries the game's context. It outlives every scene.</summary>
    public required Template GameContext { get; init; }

    /// <summary>The template of the scene object that carries the tutorial's context. It outlives every scene.</summary>
    public required Template TutorialGameContext { get; init; }

    /// <summary>Seconds in which the loading screen fades out.</summary>
    public float FadeDuration { get; set; } = 0.35f;

    // For a loading screen that animates its bar before it fades; ours does not. The times are in seconds.
    public float AnimSpeed { get; init; } = 1;
    public float ProgressTweenDuration { get; init; }
    public float IntervalBetweenTweens { get; init; }

    public float HideAnimDuration => FadeDuration + ProgressTweenDuration + IntervalBetweenTweens;
}
