using Cairnfall.App.Match;
using Cairnfall.App.Meta;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;

namespace Cairnfall.App.Services;

public sealed class CrashReportModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<CrashReportModel>().Shared();

    public override void BindCommands()
    {
        BindSignalToCommand<StartNewGameSignal, SetStartingNewGameKeysCommand>();
        BindSignalToCommand<StartSimulationSignal, SetStartSimulationKeysCommand>();
        BindSignalToCommand<ExitGameSignal, SetExitGameKeysCommand>();
        BindSignalToCommand<QuittingGameCompletedSignal, SetQuittingGameCompletedKeysCommand>();
        BindSignalToCommand<AdShownSignal, SetAdShownKeysCommand>();
        BindSignalToCommand<AdCompleteSignal, SetAdCompleteKeysCommand>();
        BindSignalToCommand<GameLoadingCompletedSignal, SetLoadingCompletedKeysCommand>();
        BindSignalToCommand<ReloadAppSignal, SetReloadAppKeysCommand>();
        BindSignalToCommand<QuestClaimedSignal, SetQuestClaimedKeysCommand>();
        BindSignalToCommand<ApplicationFocusChangedSignal, SetAppFocusKeysCommand>();
        BindSignalToCommand<ApplicationQuittingSignal, SetAppQuittingKeysCommand>();
        BindSignalToCommand<KelButtonClickedSignal, SetKelButtonKeysCommand>();
    }

    public override void Initialize() => GetInstance<CrashReportModel>().Initialize();
}
