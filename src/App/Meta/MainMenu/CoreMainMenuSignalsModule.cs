using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// Dispatched each time the menu's context has loaded.
public sealed class MainMenuContextLoadedSignal : KelSignal;

public sealed class CoreMainMenuSignalsModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<MainMenuContextLoadedSignal>().Shared();
}
