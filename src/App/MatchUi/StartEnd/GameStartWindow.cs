using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// Announces the match's goal and hides itself.
public sealed class GameStartWindow : Window
{
    /// Seconds of unscaled time.
    private const float HideAfter = 3.5f;

    private Label objectiveText = null!;
    private Picture iconImage = null!;

    public GameStartWindow()
    {
        BlockInput = false;
        FadeMode = WindowFadeMode.None;
    }

    public event Action? OnDelay;

    public void Initialize(GameModeViewData data)
    {
        objectiveText.Text = data.Description;
        (iconImage.Icon, iconImage.Color, iconImage.Shade) = (data.Icon, data.ButtonColor.Light, data.ButtonColor.Full);
        Stage.Show.Tweens.After(HideAfter, () => OnDelay?.Invoke(), unscaled: true);
    }

    protected internal override void Build(Rect window)
    {
        var panel = window.AddPanel("Panel", Palette.Dark).Rect.Pin(At.Top, 0, -110, 860, 140);
        iconImage = panel.AddPicture("Icon", null);
        iconImage.Rect.Pin(At.Left, 26, 0, 92, 92);
        var title = panel.AddLabel("Title", Words.Of("windows")[nameof(GameStartWindow)].name, 26);
        title.Color = Palette.Golden;
        title.Rect.Fill(130, 90, 20, 14);
        objectiveText = panel.AddLabel("Objective", "", 40);
        objectiveText.Shrinks = true;
        objectiveText.Rect.Fill(130, 16, 20, 50);
    }
}

public sealed class GameStartWindowMediator : KelMediator<GameStartWindow>
{
    [Inject] private readonly WindowModel windowModel = null!;

    public override void OnRegister() => view.OnDelay += Hide;
    public override void OnRemove() => view.OnDelay -= Hide;

    private void Hide() => windowModel.Hide(view);
}
