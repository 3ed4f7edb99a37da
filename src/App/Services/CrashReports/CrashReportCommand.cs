using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using static Cairnfall.App.Services.CrashReportConsts;

namespace Cairnfall.App.Services;

/// A command that is only a list of keys with their present values.
public abstract class CrashReportCommand : KelCommand
{
    [Inject] private readonly CrashReportModel crashReportModel = null!;
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly TrophiesModel trophiesModel = null!;

    protected abstract (string Key, object Value)[] Keys { get; }

    protected (string, object)[] Player => [(HERO, playerSaveModel.CurrentHeroId), (TUTORIAL_STEP, playerSaveModel.TutorialStep)];
    protected (string, object)[] Place => [(CURRENT_ISLAND, trophiesModel.CurrentIslandId), (CURRENT_WORLD, trophiesModel.CurrentWorldId)];

    public sealed override void Execute()
    {
        foreach (var (key, value) in Keys)
            crashReportModel.SetKey(key, value);
    }
}

public sealed class SetStartingNewGameKeysCommand : CrashReportCommand
{
    protected override (string, object)[] Keys => [(PREPARING_GAME, true), .. Player];
}

public sealed class SetStartSimulationKeysCommand : CrashReportCommand
{
    [Inject] private readonly RuntimeConfig config = null!;

    protected override (string, object)[] Keys
        => [(PREPARING_GAME, false), (IN_GAME, true), (GAME_MODE, config.CurrentGameMode), (PLAYERS_COUNT, config.targetPlayerCount)];
}

public sealed class SetExitGameKeysCommand : CrashReportCommand
{
    protected override (string, object)[] Keys
        => [(IN_GAME, false), (EXIT_GAME_IN_PROGRESS, true), (GAME_MODE, GameModeId.None), (PLAYERS_COUNT, 0)];
}

public sealed class SetQuittingGameCompletedKeysCommand : CrashReportCommand
{
    protected override (string, object)[] Keys => [(EXIT_GAME_IN_PROGRESS, false)];
}

public sealed class SetAdShownKeysCommand : CrashReportCommand
{
    protected override (string, object)[] Keys => [(AD_SHOW, true)];
}

public sealed class SetAdCompleteKeysCommand : CrashReportCommand
{
    protected override (string, object)[] Keys => [(AD_SHOW, false)];
}

public sealed class SetLoadingCompletedKeysCommand : CrashReportCommand
{
    protected override (string, object)[] Keys => [(DURING_LOADING, false), .. Place];
}

public sealed class SetReloadAppKeysCommand : CrashReportCommand
{
    protected override (string, object)[] Keys => [(DURING_LOADING, true)];
}

public sealed class SetQuestClaimedKeysCommand : CrashReportCommand
{
    protected override (string, object)[] Keys => Place;
}

public sealed class SetAppFocusKeysCommand : CrashReportCommand
{
    [Inject] private readonly bool hasFocus = false;

    protected override (string, object)[] Keys => [.. Player, (APP_FOCUS, hasFocus)];
}

public sealed class SetAppQuittingKeysCommand : CrashReportCommand
{
    protected override (string, object)[] Keys => [.. Player, (APP_QUITTING, true)];
}

public sealed class SetKelButtonKeysCommand : CrashReportCommand
{
    [Inject] private readonly string buttonName = "";

    protected override (string, object)[] Keys => [(LAST_CLICKED_BUTTON, buttonName)];
}
