using System.Numerics;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>Holds one skill's joystick while its key is down.</summary>
internal sealed class SkillTouch(SkillJoystickView joystick)
{
    /// <summary>One tick, in seconds: a shorter press could end before the simulation has seen its aim.</summary>
    private const double ShortestPress = 1.0 / Frame.TicksPerSecond;

    private readonly SteeredTouch touch = new();
    private double pressedAt;
    private Vector2 aim;
    private bool isCancelled;

    public SkillKey? Key { get; private set; }

    /// <summary>
    /// A key that is still down keeps the joystick. One that went up in this same frame gives way, or a quick change from J to the
    /// mouse would be lost for as long as the button is held.
    /// </summary>
    public void Press(SkillKey key, Devices devices)
    {
        if (Key is { } held)
        {
            if (devices.IsDown(held.Key))
                return;
            Release();
        }
        Key = key;
        pressedAt = Show.Clock.Unscaled;
        aim = Vector2.Zero;
        isCancelled = false;
    }

    /// <summary>A stick that returns to its centre keeps the last aim.</summary>
    public void Push(Vector2 newAim)
    {
        if (newAim != Vector2.Zero)
            aim = newAim;
        // A window that loses the focus loses its keys as well. That is no shot.
        isCancelled |= touch.IsCancelled && !Show.Devices.IsDown(Key!.Key);
        if (isCancelled)
            return;
        var begins = !touch.IsDown;
        touch.Hold(joystick.Place, aim, joystick.RadiusOnScreen.X);
        // Without an aim the press cannot become a drag, so it is a hold at once.
        if (begins && joystick.IsPressed && !joystick.IsDragged)
            joystick.Gestures.SetJoystickHold();
    }

    /// <summary>Lets go and forgets the aim; the key is still down, so the next Push presses again.</summary>
    public void Restart()
    {
        touch.Release();
        aim = Vector2.Zero;
    }

    public void Cancel()
    {
        if (joystick.CancelBehaviour.CancelRect is not { } cancel)
            return;
        isCancelled = true;
        touch.MoveTo(cancel.ScreenArea.Center);
    }

    /// <summary>A dash is released at once: it goes where the hero walks and needs no aim.</summary>
    public void ReleaseWhenOver(Devices devices)
    {
        if (joystick.SkillType == SkillType.Dash || !devices.IsDown(Key!.Key) && Show.Clock.Unscaled >= pressedAt + ShortestPress)
            Release();
    }

    public void Release()
    {
        touch.Release();
        Key = null;
    }
}
