using Cairnfall.App.Shell;

namespace Cairnfall.App.Startup;

/// <summary>Lists the boot steps in order.</summary>
public sealed class LoaderModule : GameLoaderModule
{
    protected override Func<ILoadingGameStep>[] GameLoadingOrder =>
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
}
