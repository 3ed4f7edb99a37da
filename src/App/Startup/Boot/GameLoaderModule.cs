using Cairnfall.App.Shell;

namespace Cairnfall.App.Startup;

/// <summary>Binds the loader and the loading screen. A subclass names the steps.</summary>
public abstract class GameLoaderModule : ContextModule
{
    /// <summary>Each call of a factory makes a new step, so that a retry starts afresh.</summary>
    protected abstract Func<ILoadingGameStep>[] GameLoadingOrder { get; }

    public override void BindActors()
    {
        BindViewToMediator<GameLoaderView, GameLoaderMediator>();
        BindViewToMediator<GameLoaderProgressBarView, GameLoaderProgressBarMediator>();
        BindViewToMediator<AppVersionLabelView, AppVersionLabelMediator>();
        injectionBinder.Bind<GameLoaderModel>();
        injectionBinder.Bind<GameLoadingStepStartedSignal>();
        injectionBinder.Bind<HideGameLoaderSignal>();
    }

    public override void Initialize() => GetInstance<GameLoaderModel>().Initialize(GameLoadingOrder);
}

public sealed class GameLoaderModule_CoreContext : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<GameLoadingCompletedSignal>().Shared();
}
