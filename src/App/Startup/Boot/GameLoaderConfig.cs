using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// Settings of the boot.
public sealed class GameLoaderConfig : AbstractConfig
{
    /// Templates of the scene objects that carry the contexts; they outlive every scene.
    public required Template GameContext { get; init; }
    public required Template TutorialGameContext { get; init; }

    /// Seconds in which the loading screen fades out.
    public float FadeDuration { get; set; } = 0.35f;

    // For a loading screen that animates its bar before it fades; ours does not. The times are in seconds.
    public float AnimSpeed { get; init; } = 1;
    public float ProgressTweenDuration { get; init; }
    public float IntervalBetweenTweens { get; init; }

    public float HideAnimDuration => FadeDuration + ProgressTweenDuration + IntervalBetweenTweens;
}
