using Cairnfall.Engine;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// <summary>The root of an entity's view. EntityViewSync moves this object and nothing below it.</summary>
public sealed class EntitySceneView : Behaviour
{
    /// <summary>
    /// For a view placed in a module, None until the simulation has created its entity. A rollback may change it for a view
    /// that shows neither a character nor a map entity.
    /// </summary>
    public EntityHandle EntityRef { get; internal set; }

    /// <summary>The view was created with its module's scene and is destroyed with it.</summary>
    public bool IsPlacedInModule { get; init; }

    /// <summary>What EntityViewSync.KindOf returned for the entity.</summary>
    internal AssetId Kind { get; set; }
    internal bool IsCharacter { get; set; }

    /// <summary>The tick in which the entity was found to be gone; null until then.</summary>
    internal int? EndTick { get; private set; }

    internal Correction Correction = new();

    /// <summary>Raised when the entity is destroyed; the view still exists.</summary>
    public event Action? OnEntityDestroyed;

    internal void TellEntityDestroyed(int tick = 0)
    {
        EndTick = tick;
        OnEntityDestroyed?.Invoke();
    }

    /// <summary>The entity was only predicted or is not what the view shows. An inactive view ends at once, with no final effect.</summary>
    internal void TellEntityReplaced()
    {
        if (EndTick != null)
            return;
        Object.Active = false;
        TellEntityDestroyed();
    }
}
