using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// The parts of a joystick: the area that catches touches, the base, and the handle.
public sealed record JoystickParts(Rect Place, Panel Base, Rect Handle)
{
    /// How much of the handle stays inside the base at the rim: 1 is all of it.
    public float HandlePadding { get; init; } = 1;

    /// As a share of the radius; a smaller move is not a drag.
    public float DragDeadzone { get; init; } = 0.2f;

    /// For a button: the base shows and the handle moves only while the mouse holds it. Keys that use the button change neither.
    public bool HideBackground { get; init; } = true;

    /// The base moves to where the touch begins.
    public bool Floating { get; init; }
    public JexJoystickCancel Cancel { get; init; } = new();
}
