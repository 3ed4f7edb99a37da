namespace Cairnfall.App;

/// Starts a match.
public sealed class StartNewGameSignal : KelSignal<GameSetup>;

/// Ends the running match.
public sealed class ExitGameSignal : KelSignal<ExitGameSignalData>;

/// Where to go afterwards, and whether the whole application starts again.
public sealed record ExitGameSignalData(SceneName SceneName, bool AppReload = false);

/// The way into a match and out of it, for every context.
public sealed class CoreGameplaySignalsModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<StartNewGameSignal>().Shared();
        injectionBinder.Bind<ExitGameSignal>().Shared();
    }
}
