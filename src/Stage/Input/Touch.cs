using System.Numerics;

namespace Cairnfall.Stage;

/// One finger, mouse or key on its way over the interface, from its press to its end.
public sealed class Touch
{
    internal Touch(int id) => Id = id;

    public int Id { get; }

    /// Screen pixels from the lower left, as everywhere.
    public Vector2 Position { get; internal set; }
    public Vector2 PressPosition { get; internal set; }

    /// How far it went with its last move.
    public Vector2 Delta { get; internal set; }

    public bool IsDown { get; internal set; }

    /// Once it has been further from its press than the drag threshold, until it ends.
    public bool IsDragging { get; internal set; }

    /// The control that was pressed and has not been left to a list that scrolls; none if the press hit nothing.
    public SceneObject? Pressed { get; internal set; }

    internal SceneObject? Over { get; set; }
    internal SceneObject? Dragged { get; set; }

    /// Ended from outside while the finger or key is still down: silent until the next press.
    internal bool IsDead { get; set; }
}
