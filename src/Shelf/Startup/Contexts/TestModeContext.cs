using Cairnfall.App.Shell;
using Cairnfall.App.Startup;

namespace Cairnfall.Shelf;

/// <summary>The context of test scenes: it has no modules and boots the application with the existing loader.</summary>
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
