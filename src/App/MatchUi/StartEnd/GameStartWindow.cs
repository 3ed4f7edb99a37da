using Cairnfall.Stage;

namespace Cairnfall.App;

/// Says what this match is about, and goes by itself.
public sealed class GameStartWindow : Window
{
    /// Seconds of unscaled time.
    private const float HideAfter = 3;

    private Label objectiveText = null!;
    private Picture iconImage = null!;

    public GameStartWindow() => (BlockInput, FadeMode) = (false, WindowFadeMode.None);

    public event Action? OnDelay;

    public void Initialize(GameModeViewData data)
    {
        objectiveText.Text = data.Description;
        iconImage.Icon = data.Icon;
        Stage.Show.Tweens.After(HideAfter, () => OnDelay?.Invoke(), unscaled: true);
    }

    protected internal override void Build(Rect window)
    {
        var panel = window.AddPanel("Panel", new PanelLook(Palette.Shade.WithAlpha(0.8f), Palette.Shade.WithAlpha(0.8f))).Rect.Pin(At.Top, 0, -120, 900, 120);
        iconImage = panel.AddPicture("Icon", Icons.Flag);
        iconImage.Rect.Pin(At.Left, 24, 0, 80, 80);
        objectiveText = panel.AddLabel("Objective", "", 40);
    }
}

public sealed class GameStartWindowMediator : KelMediator<GameStartWindow>
{
    [Inject] private readonly WindowModel windowModel = null!;

    public override void OnRegister() => view.OnDelay += Hide;
    public override void OnRemove() => view.OnDelay -= Hide;

    private void Hide() => windowModel.Hide(view);
}

/// In a sequence, what follows waits until the window has gone.
public sealed class ShowGameStartWindowCommand : KelCommand
{
    private const float Delay = 0.5f;

    [Inject] private readonly WindowFactory windowFactory = null!;
    [Inject] private readonly GameModesViewConfig gameModesViewConfig = null!;

    public override void Execute()
    {
        if (gameModesViewConfig.GetDataByGameMode(KelSimulation.GameMode) is not { } data)
            return;
        Retain();
        var window = windowFactory.CreateWindow<GameStartWindow>(window => window.Initialize(data));
        window.Instance.OnHide += Release;
        window.Show(Delay);
    }
}
