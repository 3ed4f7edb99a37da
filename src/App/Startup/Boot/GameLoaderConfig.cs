using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// How the application boots.
public sealed class GameLoaderConfig : AbstractConfig
{
    /// Scene objects that carry the contexts; they outlive every scene.
    public required Template GameContext { get; init; }
    public required Template TutorialGameContext { get; init; }

    /// Seconds in which the loading screen goes.
    public float FadeDuration { get; set; } = 0.35f;
}
