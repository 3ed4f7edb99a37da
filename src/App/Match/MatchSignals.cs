using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

// The signals from the press on "play" until the menu is back, in this order. All contexts share them.

public sealed class StartNewGameSignal : KelSignal<GameSetup>;

/// <summary>Map and players are ready: the simulation may start.</summary>
public sealed class StartSimulationSignal : KelSignal<MatchmakingModeId, RuntimeConfig>;

/// <summary>The match runs, and the local player's hero joins it.</summary>
public sealed class GameStartedSignal : KelSignal;

/// <summary>The loading picture is gone: the player sees the match.</summary>
public sealed class SceneryShownSignal : KelSignal;

/// <summary>The match's state was replaced; listeners that keep counts must recount from this verified frame.</summary>
public sealed class GameResyncedSignal : KelSignal<Frame>;

public sealed class GameOverSignal : KelSignal<GameOverData>
{
    /// <summary>Seconds of unscaled time until the result window opens and covers everything that was open before.</summary>
    public const float ResultDelay = 1;
}

public sealed class ExitGameSignal : KelSignal<ExitGameSignalData>;

/// <summary>The match has shut down and the next scene is loaded.</summary>
public sealed class QuittingGameCompletedSignal : KelSignal<ExitGameSignalData>;

public sealed record ExitGameSignalData(SceneName TargetScene, bool AppReload = false);

public sealed record GameOverData(GameModeId GameMode, int CompletedStages, bool IsWin, RewardsData RewardsData);
