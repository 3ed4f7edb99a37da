using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// <summary>The context of the boot; it ends with the loading screen.</summary>
public sealed class GameLoaderContext : KelContext<GameLoaderContextInitializer>
{
    protected override void AddModules() => Add<LoaderModule>();
}

public sealed class GameLoaderContextView : KelContextView<GameLoaderContext>
{
    public IReadOnlyList<Model> FirstModels { get; init; } = [];
}

public sealed class GameLoaderContextInitializer : IContextInitializer
{
    [Inject] private readonly GameLoaderModel gameLoaderModel = null!;

    public void InitializeContext() => gameLoaderModel.StartLoading();
}
