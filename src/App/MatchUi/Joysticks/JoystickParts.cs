using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>The parts of a joystick: the area that catches touches, the base, and the handle.</summary>
public sealed record JoystickParts(Rect Place, Panel Base, Rect Handle)
{
    /// <summary>How much of the handle stays inside the base at the rim: 1 is all of it.</summary>
    public float HandlePadding { get; init; } = 1;

    /// <summary>As a share of the radius; a smaller move is not a drag.</summary>
    public float DragDeadzone { get; init; } = 0.2f;

    /// <summary>For a button: the base shows and the handle moves only while the mouse holds it, not while a key does.</summary>
    public bool HideBackground { get; init; } = true;

    /// <summary>The base moves to where the touch begins.</summary>
    public bool Floating { get; init; }
    public JexJoystickCancel Cancel { get; init; } = new();
}
