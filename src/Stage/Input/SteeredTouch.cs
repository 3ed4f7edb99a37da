using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>
/// A touch that keys or sticks hold on a joystick or button, as a finger would. It passes the same hit test: it cannot press
/// through a window, and presses by itself once the control is uncovered.
/// </summary>
public sealed class SteeredTouch
{
    private readonly Touch touch = Show.Pointers.NewTouch();

    public bool IsDown => touch.IsDown;

    /// <summary>Ended from outside, for example with the window's focus. The next Hold presses again.</summary>
    public bool IsCancelled => touch.IsDead;

    /// <summary>Call in each frame in which the key is down. A `deflection` of length 1 moves the touch `radius` screen pixels.</summary>
    public void Hold(Rect target, Vector2 deflection = default, float radius = 0)
    {
        if (touch.IsDead)
            Release();
        if (!touch.IsDown && !Press(target, target.ScreenArea.Center))
            return;
        // The target moves when the window is resized, so the deflection counts from its present centre and not from the press.
        Show.Pointers.Move(touch, target.ScreenArea.Center + deflection * radius);
    }

    /// <summary>Moves the touch to a screen point, such as a cancel area.</summary>
    public void MoveTo(Vector2 screenPoint)
    {
        if (touch.IsDown)
            Show.Pointers.Move(touch, screenPoint);
    }

    public void Release()
    {
        if (touch.IsDown)
            Show.Pointers.Up(touch, touch.Position);
    }

    private bool Press(Rect target, Vector2 at)
    {
        var hit = Show.Canvases.FindAt(at);
        if (!Show.Pointers.Enabled || hit is null || !Controls.IsAtOrAbove(target.Object, hit.Object))
            return false;
        Show.Pointers.Down(touch, at);
        return true;
    }
}
