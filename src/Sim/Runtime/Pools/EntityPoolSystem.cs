namespace Cairnfall.Sim;

/// <summary>Parks dead enemies and hands them out again. Every enemy comes from here.</summary>
public sealed class EntityPoolSystem : TickSystem, ISignalLivingObjectDied
{
    /// <summary>Seconds for which a corpse stays visible before it is parked.</summary>
    private static readonly Fixed TimeToLie = 2;

    public override void OnInit(Frame frame)
    {
        frame.SetSingleton(new EntityPoolsSingleton());
        SimLog.Log($"EntityPoolSystem allEntityPools pointer:{frame.GetSingleton<EntityPoolsSingleton>().allEntityPools}");
    }

    public override void Update(Frame frame)
    {
        if (!TryGetPools(frame, out var pools))
            return;
        foreach (var (entity, pooled) in frame.Each<PoolObjectComponent>())
        {
            if (pooled.Value.state == PoolObjectState.Pending && pooled.Value.backToPoolTimer.IsCountingCompleted(frame))
                Park(frame, entity, ref pooled.Value, pools);
        }
    }

    /// <summary>The caller sets the entity's position and health. Returns None for an unknown template.</summary>
    public static EntityHandle GetEntityFromPool(Frame frame, AssetId<EntityTemplate> prototypeRef)
    {
        if (prototypeRef.IsNone)
        {
            SimLog.LogError($"[EntityPoolSystem] Can't return any object from pool. PrototypeRef '{prototypeRef}' is not valid.");
            return EntityHandle.None;
        }
        if (!TryGetPools(frame, out var pools))
        {
            SimLog.LogError("[EntityPoolSystem] Can't resolve dictionary. Pointer is empty. Please allocate memory and fill pointer");
            return EntityHandle.None;
        }
        if (!pools.Has(prototypeRef))
            CreatePoolForPrototype(frame, prototypeRef, 1);
        return pools.TryFind(prototypeRef, out var pool) ? pool.Value.GetEntity(frame) : EntityHandle.None;
    }

    /// <summary>For a template that has no pool yet.</summary>
    public static EntityPool CreatePoolForPrototype(Frame frame, AssetId<EntityTemplate> prototypeRef, int poolSize)
    {
        if (prototypeRef.IsNone)
        {
            SimLog.LogError($"[EntityPoolSystem] Can't return any object from pool. PrototypeRef '{prototypeRef}' is not valid.");
            return default;
        }
        if (!TryGetPools(frame, out var pools))
            return default;
        SimLog.Log($"[EntityPoolSystem] Pool for prototype '{prototypeRef}' doesn't exist. Creating ...");
        var pool = new EntityPool(frame, prototypeRef, pools.Count, poolSize);
        pools.Set(prototypeRef, pool);
        return pool;
    }

    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType)
    {
        if (frame.TryGet<PoolObjectComponent>(victim, out var pooled))
            pooled.Value.BackToPoolWithDelay(frame, victim, TimeToLie);
    }

    private static void Park(
        Frame frame, EntityHandle entity, ref PoolObjectComponent pooled, FrameDictionary<AssetId<EntityTemplate>, EntityPool> pools)
    {
        if (pools.TryFind(pooled.prototypeRef, out var pool))
            pooled.BackToPool(frame, entity, frame.JexResolveList(pool.Value.availableEntities));
        else if (pooled.prototypeRef.IsNone)
            SimLog.LogError($"[EntityPoolSystem] Can't return entity to pool. PrototypeRef '{pooled.prototypeRef}' is not valid.");
        else
            SimLog.LogError($"[EntityPoolSystem] Pool for prototype '{pooled.prototypeRef}' doesn't exist. Can't return entity to pool.");
    }

    private static bool TryGetPools(Frame frame, out FrameDictionary<AssetId<EntityTemplate>, EntityPool> pools)
    {
        pools = default;
        if (!frame.TryGetSingleton<EntityPoolsSingleton>(out var singleton) || singleton.Value.allEntityPools.IsNull)
            return false;
        pools = frame.Resolve(singleton.Value.allEntityPools);
        return true;
    }
}
