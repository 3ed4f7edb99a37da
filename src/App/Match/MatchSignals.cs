using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

// The signals from the press on "play" until the menu is back, in this order. All contexts share them.

/// Starts a match.
public sealed class StartNewGameSignal : KelSignal<GameSetup>;

/// Map and players are ready: the simulation may start.
public sealed class StartSimulationSignal : KelSignal<MatchmakingModeId, RuntimeConfig>;

/// The match runs, and the local player's hero joins it.
public sealed class GameStartedSignal : KelSignal;

/// The loading picture is gone: the player sees the match.
public sealed class SceneryShownSignal : KelSignal;

/// The match's state was replaced; listeners that keep counts must recount from this verified frame.
public sealed class GameResyncedSignal : KelSignal<Frame>;

/// The match is won or lost.
public sealed class GameOverSignal : KelSignal<GameOverData>
{
    /// Seconds of unscaled time until the result window opens and covers everything that was open before.
    public const float ResultDelay = 1;
}

/// Leaves the match.
public sealed class ExitGameSignal : KelSignal<ExitGameSignalData>;

/// The match has shut down and the next scene is loaded.
public sealed class QuittingGameCompletedSignal : KelSignal<ExitGameSignalData>;

/// The scene to load after the match, and whether to reload the whole application.
public sealed record ExitGameSignalData(SceneName TargetScene, bool AppReload = false);

public sealed record GameOverData(GameModeId GameMode, int CompletedStages, bool IsWin, RewardsData RewardsData);
