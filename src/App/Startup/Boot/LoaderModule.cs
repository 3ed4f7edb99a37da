using Cairnfall.App.Shell;

namespace Cairnfall.App.Startup;

/// Binds the loading screen and lists the boot steps in order.
public sealed class LoaderModule : ContextModule
{
    private static readonly Func<ILoadingGameStep>[] gameLoadingOrder =
    [
        () => new HideAsyncLoaderScreen(),
        () => new TargetFramerate(),
        () => new DisablePhysics(),
        () => new ActivateLogListener(),
        () => new ShaderWarmup(),
        () => new SocialInitialization(),
        () => new CloudInitialization(),
        () => new HideAllWindows(),
        () => new SetTimeInOffline(),
        () => new SendSyncTimeRequest(),
        () => new ContextInitialization(),
        () => new LoadSaveFromPreferences(),
        () => new TutorialCheck(),
        () => new TutorialContextInitialization(),
        () => new TutorialGameRunner(),
        () => new LoadSceneAsync(),
        () => new VerifyCurrentScene(),
        () => new WaitForAnimation(),
        () => new UnloadScene(SceneName.LoadingScene),
        () => new DispatchAppLoaded(),
    ];

    public override void BindActors()
    {
        BindViewToMediator<GameLoaderView, GameLoaderMediator>();
        BindViewToMediator<GameLoaderProgressBarView, GameLoaderProgressBarMediator>();
        BindViewToMediator<AppVersionLabelView, AppVersionLabelMediator>();
        injectionBinder.Bind<GameLoaderModel>();
        injectionBinder.Bind<GameLoadingStepStartedSignal>();
        injectionBinder.Bind<HideGameLoaderSignal>();
    }

    public override void Initialize() => GetInstance<GameLoaderModel>().Initialize(gameLoadingOrder);
}

public sealed class GameLoaderModule_CoreContext : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<GameLoadingCompletedSignal>().Shared();
}
