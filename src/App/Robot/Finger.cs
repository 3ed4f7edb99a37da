using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Robot;

/// <summary>Presses buttons for the robot, with the same hit test as a click. The focus ring shows a watcher where it will land.</summary>
internal static class Finger
{
    /// <summary>In seconds: from the ring to the press, and how long the button is down.</summary>
    private const float AimingTime = 0.55f, PressTime = 0.1f;

    /// <summary>Scrolls to the button and presses it. `pressed` is not called if the button is missing, covered or out of sight.</summary>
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

    /// <summary>An item's tooltip may cover the next card. Back closes it.</summary>
    public static IEnumerable<Wait> CloseTooltip()
    {
        Show.Devices.Press(Key.PadEast);
        Show.Devices.Release(Key.PadEast);
        yield return Wait.RealSeconds(AimingTime);
    }
}
