using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// Each time the menu is there again.
public sealed class MainMenuContextLoadedSignal : KelSignal;

public sealed class CoreMainMenuSignalsModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<MainMenuContextLoadedSignal>().Shared();
}
