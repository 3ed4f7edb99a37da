using System.Numerics;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// Pushes the joystick of one skill as long as its key is down.
internal sealed class SkillTouch(SkillJoystickView joystick)
{
    /// A tick of the match: a shorter press might end before the match has seen where it aims. In seconds.
    private const double ShortestPress = 1 / 30.0;

    private readonly SteeredTouch touch = new();
    private double pressedAt;
    private Vector2 aim;
    private bool isCancelled;

    public SkillKey? Key { get; private set; }

    public void Press(SkillKey key)
    {
        if (Key is null)
            (Key, pressedAt, aim, isCancelled) = (key, Show.Clock.Unscaled, Vector2.Zero, false);
    }

    /// A stick that goes back to its middle leaves the aim where it was.
    public void Push(Vector2 newAim)
    {
        if (newAim != Vector2.Zero)
            aim = newAim;
        if (isCancelled)
            return;
        var begins = !touch.IsDown;
        touch.Hold(joystick.Place, aim, joystick.RadiusOnScreen.X);
        // Where nothing aims, nothing can become a drag, and nobody need wait to learn whether it does.
        if (begins && joystick.IsPressed && !joystick.IsDragged)
            joystick.Gestures.SetJoystickHold();
    }

    public void Cancel()
    {
        if (joystick.CancelBehaviour.CancelRect is not { } cancel)
            return;
        isCancelled = true;
        touch.MoveTo(cancel.ScreenArea.Center);
    }

    /// A dash goes where the hero walks: there is nothing to wait for.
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
