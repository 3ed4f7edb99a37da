using System.Numerics;

namespace Cairnfall.Stage;

/// A cursor that the left stick moves and the confirm button presses, for screens without a joystick. It is hidden while the player
/// uses another device.
public sealed class PadPointer : Behaviour
{
    /// Seconds from one side of the window to the other.
    private const float Crossing = 1.2f;

    private Touch touch = null!;
    private Vector2 place;

    public Key Confirm { get; set; } = Key.PadSouth;

    protected internal override void OnWake() => touch = Show.Pointers.NewTouch();

    protected internal override void OnEnabled()
    {
        place = Show.Canvases.ScreenSize / 2;
        Show.Pointers.Steering += Steer;
    }

    protected internal override void OnDisabled()
    {
        Show.Pointers.Steering -= Steer;
        Show.Pointers.Up(touch, place);
    }

    private void Steer()
    {
        var (devices, screen) = (Show.Devices, Show.Canvases.ScreenSize);
        place += devices.LeftStick * (screen.X / Crossing * Show.Clock.UnscaledDelta);
        place = Vector2.Clamp(place, Vector2.Zero, screen);
        if (devices.WentDown(Confirm))
            Show.Pointers.Down(touch, place);
        else
            Show.Pointers.Move(touch, place);
        if (devices.WentUp(Confirm))
            Show.Pointers.Up(touch, place);
        Object.Position = new(place, 0);
        Object.LocalScale = devices.PlaysWithPad ? Vector3.One : Vector3.Zero;
    }
}
