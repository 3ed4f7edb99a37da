using Cairnfall.Stage;

namespace Cairnfall.App;

/// Asks whether the player means it.
public sealed class QuitGameWindow : Window
{
    public QuitGameWindow() => HideOnFadeClick = true;

    protected internal override void Build(Rect window)
    {
        var frame = window.AddWindow("Frame", "Leaving already?");
        frame.Panel.Rect.PinCenter(At.Center, 0, 0, 700, 260);
        EnterButton = frame.Content.AddButton<CloseAppButton>("Leave", "Leave", Palette.Red);
        EnterButton.Rect.Pin(At.LowerLeft, 8, 4, 300, 88);
        frame.Content.AddButton<CloseWindowButton>("Stay", "Stay", Palette.Orange).Rect.Pin(At.LowerRight, -8, 4, 300, 88);
    }
}
