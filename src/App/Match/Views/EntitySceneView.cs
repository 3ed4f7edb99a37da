using Cairnfall.Engine;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// The root of what can be seen of an entity. The sync moves it and nothing below it.
public sealed class EntitySceneView : Behaviour
{
    /// None at first, for things of a module until the match has made them.
    public EntityHandle EntityRef { get; internal set; }

    /// It came with the scene of its module, and goes with it.
    public bool IsPlacedInModule { get; init; }

    /// The entity is gone; the view is not.
    public event Action? OnEntityDestroyed;

    internal void TellEntityDestroyed() => OnEntityDestroyed?.Invoke();
}
