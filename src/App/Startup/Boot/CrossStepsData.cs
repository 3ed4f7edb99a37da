using Cairnfall.App.Meta;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Startup;

/// The data that the steps of one boot share.
public sealed class CrossStepsData
{
    public SceneName SceneToLoad { get; set; } = SceneName.MainScene;

    /// The player has to play the tutorial's match before anything else.
    public bool TutorialGameAfterLoading { get; set; }
    public GameSetup? TutorialGameSetup { get; set; }
    public bool TutorialInProgress { get; set; }

    public bool TimeSyncCompletedSuccessfully { get; set; }
}
