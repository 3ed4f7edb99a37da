namespace Cairnfall.Stage;

/// <summary>The appearance of an on-screen joystick. Another behaviour moves its knob.</summary>
public sealed class JoystickLook : Graphic
{
    public JoystickLook() => CatchesTouches = true;

    /// <summary>The base, which can be moved under the finger.</summary>
    public Panel Base { get; internal set; } = null!;
    public Panel Knob { get; internal set; } = null!;
}
