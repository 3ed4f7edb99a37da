namespace Cairnfall.Sim;

/// <summary>Pending: dead and not parked yet. Available: parked far away.</summary>
public enum PoolObjectState { Busy = 0, Pending = 1, Available = 2 }

/// <summary>The entity comes from a pool and goes back there when it dies.</summary>
public partial struct PoolObjectComponent : IComponent
{
    /// <summary>The key of the entity's pool.</summary>
    public AssetId<EntityTemplate> prototypeRef;
    public Timer backToPoolTimer;
    public PoolObjectState state;

    /// <summary>Its parking place: the pool's index and the entity's number in the pool.</summary>
    public FixedVec2 hideFarAwayOffsets;

    /// <summary>The pool switches the collider only when this is set.</summary>
    public FrameBool hadColliderEnabled;

    /// <summary>Far from every map. Each pool has a row there, and each of its entities a place.</summary>
    private static readonly Fixed ParkingCorner = 10000, ParkingGap = 3;

    public readonly bool IsActive => state == PoolObjectState.Busy;

    public void Use(Frame frame, EntityHandle entity)
    {
        state = PoolObjectState.Busy;
        SwitchCollider(frame, entity, true);
        frame.MarkJump(entity);
        frame.Events.EntityTakenFromPool(entity);
        frame.Remove<DeadObject>(entity);
    }

    public void BackToPoolWithDelay(Frame frame, EntityHandle entity, Fixed delay)
    {
        state = PoolObjectState.Pending;
        backToPoolTimer.SetAndStartTimer(frame, delay);
        SwitchCollider(frame, entity, false);
        MarkDead(frame, entity);
    }

    public void BackToPool(Frame frame, EntityHandle entity, FrameList<EntityHandle> list)
    {
        state = PoolObjectState.Available;
        list.Add(entity);
        HideFarAway(frame, entity);
        SwitchCollider(frame, entity, false);
        frame.Events.EntityBackToPool(entity);
        MarkDead(frame, entity);
    }

    public readonly void HideFarAway(Frame frame, EntityHandle entity)
    {
        if (frame.TryGet<SimTransform>(entity, out var transform))
            transform.Value.Position = (new FixedVec2(ParkingCorner, ParkingCorner) + hideFarAwayOffsets * ParkingGap).OnGround;
    }

    private readonly void SwitchCollider(Frame frame, EntityHandle entity, bool enabled)
    {
        if (hadColliderEnabled && frame.TryGet<SimCollider>(entity, out var collider))
            collider.Value.Enabled = enabled;
    }

    private static void MarkDead(Frame frame, EntityHandle entity)
    {
        if (frame.HasNot<DeadObject>(entity))
            frame.Set(entity, new DeadObject());
    }
}
