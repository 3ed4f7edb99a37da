using Cairnfall.Engine;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// The root of an entity's view. EntityViewSync moves this object and nothing below it.
public sealed class EntitySceneView : Behaviour
{
    /// For a view placed in a module, None until the simulation has created its entity.
    public EntityHandle EntityRef { get; internal set; }

    /// The view was created with its module's scene and is destroyed with it.
    public bool IsPlacedInModule { get; init; }

    /// Raised when the entity is destroyed; the view still exists.
    public event Action? OnEntityDestroyed;

    internal void TellEntityDestroyed() => OnEntityDestroyed?.Invoke();
}
