namespace Cairnfall.Sim;

/// Pending: dead and not parked yet. Available: parked far away.
public enum PoolObjectState { Busy = 0, Pending = 1, Available = 2 }

/// The entity comes from a pool and goes back there when it dies.
public partial struct PoolObjectComponent : IComponent
{
    /// Its pool is found by it.
    public AssetId<EntityTemplate> prototypeRef;
    public Timer backToPoolTimer;
    public PoolObjectState state;

    /// Its parking place: the pool's index and the entity's number in the pool.
    public FixedVec2 hideFarAwayOffsets;

    /// Only then does the pool switch the collider.
    public FrameBool hadColliderEnabled;
}

public partial struct EntityPool
{
    public AssetId<EntityTemplate> prototypeRef;

    /// The last one parked is the first one used.
    public FrameListPtr<EntityHandle> availableEntities;
    public int index;
    public int createdEntities;
}

public partial struct EntityPoolsSingleton : ISingletonComponent
{
    /// By template.
    public FrameDictionaryPtr<AssetId<EntityTemplate>, EntityPool> allEntityPools;
}
