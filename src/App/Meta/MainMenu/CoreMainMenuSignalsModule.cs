using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// <summary>Dispatched each time the menu's context has loaded.</summary>
public sealed class MainMenuContextLoadedSignal : KelSignal;

/// <summary>Runs the rewards of the last match on the map, although no match has just ended.</summary>
public sealed class ForceShowMapScreenTrophiesAnimSignal : KelSignal;

public sealed class TrophiesAnimationFinishedSignal : KelSignal;

public sealed class CoreMainMenuSignalsModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<MainMenuContextLoadedSignal>().Shared();
        injectionBinder.Bind<ForceShowMapScreenTrophiesAnimSignal>().Shared();
        injectionBinder.Bind<TrophiesAnimationFinishedSignal>().Shared();
    }
}
