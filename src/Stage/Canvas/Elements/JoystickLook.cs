namespace Cairnfall.Stage;

/// The appearance of an on-screen joystick. Another behaviour moves its knob.
public sealed class JoystickLook : Graphic
{
    public JoystickLook() => CatchesTouches = true;

    /// The base, which can be moved under the finger.
    public Panel Base { get; internal set; } = null!;
    public Panel Knob { get; internal set; } = null!;
}
