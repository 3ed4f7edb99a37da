using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Robot;

/// The robot's touch on buttons. It passes the same hit test as a click, and the focus ring shows a watcher where it will land.
internal static class Finger
{
    /// In seconds: from the ring to the press, and how long the button is down.
    private const float AimingTime = 0.55f, PressTime = 0.1f;

    /// Scrolls to the button and presses it. `pressed` is not called if the button is missing, covered or has moved away.
    public static IEnumerable<Wait> Press(KelButton? button, FocusModel focus, float readingTime = 0, Action? pressed = null)
    {
        focus.IsSteered = true;
        if (button is not null)
            focus.MoveTo(button);
        yield return Wait.RealSeconds(readingTime + AimingTime);
        if (button is null || !FocusSearch.Now.IsInSight(button))
            yield break;
        var touch = PerShow<SteeredTouch>.Current;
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
