using Cairnfall.Engine;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// The root of an entity's view. EntityViewSync moves this object and nothing below it.
public sealed class EntitySceneView : Behaviour
{
    /// For a view placed in a module, None until the simulation has created its entity. A rollback may change it for a view
    /// that shows neither a character nor a map entity.
    public EntityHandle EntityRef { get; internal set; }

    /// The view was created with its module's scene and is destroyed with it.
    public bool IsPlacedInModule { get; init; }

    /// See EntityViewSync.KindOf.
    internal AssetId Kind { get; set; }
    internal bool IsCharacter { get; set; }

    /// The tick in which the entity was found to be gone; null until then.
    internal int? EndTick { get; private set; }

    internal Correction Correction = new();

    /// Raised when the entity is destroyed; the view still exists.
    public event Action? OnEntityDestroyed;

    internal void TellEntityDestroyed(int tick = 0)
    {
        EndTick = tick;
        OnEntityDestroyed?.Invoke();
    }

    /// The entity was only predicted, or is not what the view shows. An inactive view ends at once, without a final effect.
    internal void TellEntityReplaced()
    {
        if (EndTick != null)
            return;
        Object.Active = false;
        TellEntityDestroyed();
    }
}
