using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

public sealed class ContextInitialization : AbstractContextInitialization
{
    protected override Template Context => gameLoaderConfig.GameContext;

    public override void Run(CrossStepsData data) => CreateUnlessThere<CoreContextView>();
}
