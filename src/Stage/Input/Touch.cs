using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>One finger, mouse or steered key on the interface, from its press to its release.</summary>
public sealed class Touch
{
    internal Touch(int id) => Id = id;

    public int Id { get; }

    /// <summary>Screen pixels from the lower left, as everywhere.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>Where it went down, in screen pixels from the lower left.</summary>
    public Vector2 PressPosition { get; internal set; }

    /// <summary>The distance of its last move.</summary>
    public Vector2 Delta { get; internal set; }

    public bool IsDown { get; internal set; }

    /// <summary>True from the moment the touch passes the drag threshold until it ends.</summary>
    public bool IsDragging { get; internal set; }

    /// <summary>The pressed control; null if the press hit nothing or a scrolling list took it over.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>The object of the graphic under the touch.</summary>
    public SceneObject? Over { get; internal set; }
    internal SceneObject? Dragged { get; set; }

    /// <summary>Cancelled while the finger or key is still down: it sends nothing until the next press.</summary>
    internal bool IsDead { get; set; }
}
