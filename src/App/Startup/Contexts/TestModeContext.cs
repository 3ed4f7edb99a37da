using Cairnfall.App.Shell;

namespace Cairnfall.App.Startup;

/// For scenes in which something is tried out: it has no modules of its own and boots the application with the living loader.
public sealed class TestModeContext : KelContext<TestModeContextInitializer>
{
    protected override void MapBindings()
    {
        if (PerShow<ContextTree>.Current.Find<GameLoaderContext>() is { } loader)
            InjectionBinder.BindValue(loader.InjectionBinder.Get<GameLoaderModel>());
    }
}

public sealed class TestModeContextView : KelContextView<TestModeContext>;

public sealed class TestModeContextInitializer : IContextInitializer
{
    [Inject] private readonly GameLoaderModel gameLoaderModel = null!;

    public void InitializeContext() => gameLoaderModel.StartLoading();
}
