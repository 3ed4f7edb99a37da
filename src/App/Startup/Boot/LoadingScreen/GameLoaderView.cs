using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// The picture that covers the boot.
public sealed class GameLoaderView : KelView
{
    public void Hide(float seconds) => Object.Get<CanvasGroup>()!.TweenAlpha(0, seconds);
}

public sealed class GameLoaderMediator : KelMediator<GameLoaderView>
{
    [Inject] private readonly GameLoaderConfig gameLoaderConfig = null!;
    [Inject] private readonly HideGameLoaderSignal hideGameLoaderSignal = null!;

    public override void OnRegister() => hideGameLoaderSignal.AddListener(() => view.Hide(gameLoaderConfig.FadeDuration), this);
}
