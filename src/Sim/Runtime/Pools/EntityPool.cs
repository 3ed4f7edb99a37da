namespace Cairnfall.Sim;

public struct EntityPool
{
    public AssetId<EntityTemplate> prototypeRef;

    /// <summary>The last one parked is the first one used.</summary>
    [Owned] public FrameListPtr<EntityHandle> availableEntities;
    public int index;
    public int createdEntities;

    /// <summary>Creates the pool and fills it with that many parked entities.</summary>
    public EntityPool(Frame frame, AssetId<EntityTemplate> prototypeRef, int index, int initialFill)
    {
        this.prototypeRef = prototypeRef;
        this.index = index;
        var parked = frame.AllocateList<EntityHandle>(initialFill);
        availableEntities = parked.Ptr;
        for (var i = 0; i < initialFill; i++)
        {
            var entity = CreateNewEntity(frame, PoolObjectState.Available);
            frame.Get<PoolObjectComponent>(entity).BackToPool(frame, entity, parked);
        }
    }

    public EntityHandle GetEntity(Frame frame)
    {
        var parked = frame.JexResolveList(availableEntities);
        if (parked.Count == 0)
        {
            SimLog.Log(frame, "[EntityPool] There is no available entity in pool, must create new one :(");
            return CreateNewEntity(frame, PoolObjectState.Busy);
        }
        var entity = parked[^1];
        parked.RemoveAt(parked.Count - 1);
        frame.Get<PoolObjectComponent>(entity).Use(frame, entity);
        return entity;
    }

    private EntityHandle CreateNewEntity(Frame frame, PoolObjectState state)
    {
        var entity = frame.Create(prototypeRef.Id);
        createdEntities++;
        var offsets = new FixedVec2(index, createdEntities);
        frame.Set(entity, new PoolObjectComponent
        {
            prototypeRef = prototypeRef,
            state = state,
            hideFarAwayOffsets = offsets,
            hadColliderEnabled = frame.TryGet<SimCollider>(entity, out var collider) && collider.Value.Enabled,
        });
        SimLog.Log(frame, $"New entity created. EntityRef:{entity} offsets:{offsets}");
        return entity;
    }
}

public partial struct EntityPoolsSingleton : ISingletonComponent
{
    [Owned] public FrameDictionaryPtr<AssetId<EntityTemplate>, EntityPool> allEntityPools;
}
