using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// What a joystick is made of: the place that catches touches, the base that can go under the finger, and what is pushed.
public sealed record JoystickParts(Rect Place, Panel Base, Rect Handle)
{
    /// How much of the handle stays inside the base at the rim: 1 is all of it.
    public float HandlePadding { get; init; } = 1;

    /// A share of the way to the rim. Less is a trembling thumb.
    public float DragDeadzone { get; init; } = 0.2f;

    /// The base shows only while it is pushed.
    public bool HideBackground { get; init; } = true;

    /// The base comes to the finger.
    public bool Floating { get; init; }
    public JexJoystickCancel Cancel { get; init; } = new();
}
