using Cairnfall.App.Meta;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Match;

/// <summary>Binds the signals and commands that start and leave a match.</summary>
public sealed class CoreGameplaySignalsModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<StartNewGameSignal>().Shared();
        injectionBinder.Bind<StartSimulationSignal>().Shared();
        injectionBinder.Bind<GameStartedSignal>().Shared();
        injectionBinder.Bind<SceneryShownSignal>().Shared();
        injectionBinder.Bind<GameResyncedSignal>().Shared();
        injectionBinder.Bind<GameOverSignal>().Shared();
        injectionBinder.Bind<ExitGameSignal>().Shared();
        injectionBinder.Bind<QuittingGameCompletedSignal>().Shared();
    }

    public override void BindCommands()
    {
        BindSignalToCommand<StartNewGameSignal, UpdateQualitySettingsCommand>();
        BindSignalToCommand<StartNewGameSignal, CreateNewGameCommand>();
        BindSignalToCommand<StartNewGameSignal, LoadGameSceneCommand>().InSequence();
        BindSignalToCommand<ExitGameSignal, ExitGameCommand>();
    }
}
