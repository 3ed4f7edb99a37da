namespace Cairnfall.Stage;

/// A place to steer with a finger. What moves the knob decides how far.
public sealed class JoystickLook : Graphic
{
    public JoystickLook() => CatchesTouches = true;

    /// The part that can stand elsewhere, under the finger.
    public Panel Base { get; internal set; } = null!;
    public Panel Knob { get; internal set; } = null!;
}
