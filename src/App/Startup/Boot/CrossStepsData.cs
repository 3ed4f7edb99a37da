using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Startup;

/// <summary>The data that the steps of one boot share.</summary>
public sealed class CrossStepsData
{
    public SceneName SceneToLoad { get; set; } = SceneName.MainScene;

    /// <summary>The player has to play the tutorial's match before anything else.</summary>
    public bool TutorialGameAfterLoading { get; set; }
    public GameSetup? TutorialGameSetup { get; set; }
    public bool TutorialInProgress { get; set; }

    public bool TimeSyncCompletedSuccessfully { get; set; }

    // Only the dormant account steps write these.
    public bool IsAppSupported { get; set; }
    public bool IsMaintenanceActive { get; set; }
    public bool IsNewAccount { get; set; }
    public string? AccountId { get; set; }
    public string? CurrentToken { get; set; }
    public int PlayerNumber { get; set; }

    /// <summary>For a step that decides on the kind of the first match; the loading order has none.</summary>
    public MatchmakingModeId MatchmakingMode { get; set; }
}
