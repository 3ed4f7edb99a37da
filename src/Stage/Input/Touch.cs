using System.Numerics;

namespace Cairnfall.Stage;

/// One finger, mouse or steered key on the interface, from its press to its release.
public sealed class Touch
{
    internal Touch(int id) => Id = id;

    public int Id { get; }

    /// Screen pixels from the lower left, as everywhere.
    public Vector2 Position { get; internal set; }
    public Vector2 PressPosition { get; internal set; }

    /// The distance of its last move.
    public Vector2 Delta { get; internal set; }

    public bool IsDown { get; internal set; }

    /// True from the moment the touch passes the drag threshold until it ends.
    public bool IsDragging { get; internal set; }

    /// The pressed control; null if the press hit nothing or a scrolling list took it over.
    public SceneObject? Pressed { get; internal set; }

    /// The object of the graphic under the touch.
    public SceneObject? Over { get; internal set; }
    internal SceneObject? Dragged { get; set; }

    /// Cancelled while the finger or key is still down: it sends nothing until the next press.
    internal bool IsDead { get; set; }
}
