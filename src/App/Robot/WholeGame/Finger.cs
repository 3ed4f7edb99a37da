using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Robot;

/// The robot's touch on buttons. It passes the same hit test as a click, and the focus ring shows a watcher where it will land.
internal sealed class Finger
{
    // In seconds: from the ring to the press, and how long the button is down.
    private const float AimingTime = 0.55f, PressTime = 0.1f;

    private readonly SteeredTouch touch = new();

    /// Scrolls to the button and presses it. `pressed` is not called if the button has gone or moved from under the touch.
    public IEnumerable<Wait> Press(KelButton button, FocusModel focus, float readingTime = 0, Action? pressed = null)
    {
        focus.IsSteered = true;
        focus.MoveTo(button);
        yield return Wait.RealSeconds(readingTime + AimingTime);
        if (!FocusSearch.Now.IsInSight(button))
            yield break;
        touch.Hold(button.Rect);
        yield return Wait.RealSeconds(PressTime);
        button.OnClick += pressed;
        touch.Release();
        button.OnClick -= pressed;
    }

    /// An item's tooltip may cover the next card. Back closes it.
    public static IEnumerable<Wait> CloseTooltip()
    {
        Show.Devices.Press(Key.PadEast);
        Show.Devices.Release(Key.PadEast);
        yield return Wait.RealSeconds(AimingTime);
    }
}
