namespace Cairnfall.Stage;

/// A place to steer with a finger. What moves the knob decides how far.
public sealed class JoystickLook : Graphic
{
    private static readonly PanelLook Ring = new(Color.White.WithAlpha(0.30f), Color.White.WithAlpha(0.16f)) { Radius = 999, InnerEdge = 4 };
    private static readonly PanelLook Ball = new(Color.White, Color.Hex(0xC8D6F2)) { Radius = 999, Outline = 4, Shadow = 10 };

    public JoystickLook() => CatchesTouches = true;

    /// The part that can stand elsewhere, under the finger.
    public Panel Base { get; internal set; } = null!;
    public Panel Knob { get; internal set; } = null!;

    internal static PanelLook BaseLook => Ring;
    internal static PanelLook KnobLook => Ball;
}
