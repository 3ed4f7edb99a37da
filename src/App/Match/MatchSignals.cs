using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

// What happens from the press on "play" until the menu is back, in this order. All contexts hear these.

/// Starts a match.
public sealed class StartNewGameSignal : KelSignal<GameSetup>;

/// Everything is ready: the match may be started.
public sealed class StartSimulationSignal : KelSignal<MatchmakingModeId, RuntimeConfig>;

/// The match runs.
public sealed class GameStartedSignal : KelSignal;

/// Its state came from elsewhere: whoever counted along counts anew, from this final tick.
public sealed class GameResyncedSignal : KelSignal<Frame>;

/// Won or lost.
public sealed class GameOverSignal : KelSignal<GameOverData>;

/// Leaves the match.
public sealed class ExitGameSignal : KelSignal<ExitGameSignalData>;

/// The match is gone, and the next scene is there.
public sealed class QuittingGameCompletedSignal : KelSignal<ExitGameSignalData>;

/// Where to go afterwards, and whether the whole application starts again.
public sealed record ExitGameSignalData(SceneName SceneName, bool AppReload = false);

public sealed record GameOverData(GameModeId GameMode, int CompletedStages, bool IsWin, RewardsData RewardsData);
