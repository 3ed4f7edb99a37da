using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// Asks whether the player means it.
public sealed class QuitGameWindow : Window
{
    public QuitGameWindow() => HideOnFadeClick = true;

    protected internal override void Build(Rect window)
    {
        var frame = window.AddWindow("Frame", "Leaving already?");
        frame.Panel.Rect.PinCenter(At.Center, 0, 0, 700, 260);
        var buttons = frame.Content.AddButtonRow(ButtonSize.Dialog);
        EnterButton = buttons.Add<CloseAppButton>("Leave", "Leave", Palette.Red);
        buttons.Add<CloseWindowButton>("Stay", "Stay", Palette.Orange);
    }
}

public sealed class CloseAppButton : KelButton;

public sealed class CloseAppButtonMediator : KelButtonMediator<CloseAppButton>
{
    protected override void OnClick() => Show.Life.Quit();
}
