namespace Cairnfall.Sim;

// The ranking of targets, shared by this request and TS_VisibleEnemyOrClosestDestructibleFast.
public partial struct TS_VisibleEnemyOrClosestDestructible
{
    /// <summary>In order of preference. Special is a chest that still pays or an unlit explosive. None is not a target.</summary>
    private enum Importance { None, Enemy, Special, Destructible }

    /// <summary>Drops non-targetable entities and, when there is an aim direction, those outside the cone around it.</summary>
    internal static RentedList<PhysicsHit> CheckEligibleHits(
        Frame frame, PhysicsHitCollection hits, FixedVec3 position, FixedVec2 aimDirection, Fixed magnetAngle)
    {
        using var targetable = PhysicUtils.GetOnlyTargetableObjects(frame, hits);
        var eligible = frame.Rent<PhysicsHit>();
        foreach (ref var hit in targetable)
        {
            if (aimDirection == FixedVec2.Zero
                || PhysicUtils.VerifyHitInConeSimple(frame, hit.Entity, position.XZ, aimDirection, magnetAngle))
                eligible.Add(hit);
        }
        return eligible;
    }

    /// <summary>Within each kind the nearest comes first. Enemies count a little beyond the range as well.</summary>
    public static RentedList<PhysicUtils.HitCenter> GetSortedHitCentersByImportance(
        Frame frame, ReadOnlySpan<PhysicsHit> hits, FixedVec3 position, Fixed range)
    {
        using var near = PhysicUtils.GetHitCentersSortedOverDistance(frame, hits, position, false, range);
        var ranked = frame.Rent<PhysicUtils.HitCenter>();
        for (var kind = Importance.Enemy; kind < Importance.Destructible; kind++)
            Take(frame, near.Items, kind, position, range, ranked);
        var count = ranked.Count;
        Take(frame, near.Items, Importance.Destructible, position, range, ranked);
        if (ranked.Count > count)
            return ranked;

        // With nothing else to break, a dummy will do, however far it is.
        var fallback = FindFallbackDummy(frame, hits);
        foreach (ref var center in near)
        {
            if (center.EntityRef == fallback)
                ranked.Add(center);
        }
        return ranked;
    }

    /// <summary>The direction, scaled so that a length of 1 is the full range.</summary>
    internal static NullVector3 ToShareOfRange(FixedVec3 direction, Fixed range) =>
        direction == FixedVec3.Zero ? default : new NullVector3(direction.Normalized * (direction.Length / range));

    private static void Take(
        Frame frame, ReadOnlySpan<PhysicUtils.HitCenter> near, Importance kind, FixedVec3 position, Fixed range,
        RentedList<PhysicUtils.HitCenter> ranked)
    {
        foreach (var center in near)
        {
            if (ImportanceOf(frame, center.EntityRef) == kind
                && (kind == Importance.Enemy || FixedVec3.SquaredDistance(center.Position, position) <= range * range))
                ranked.Add(center);
        }
    }

    private static Importance ImportanceOf(Frame frame, EntityHandle entity)
    {
        if (frame.Has<Npc>(entity))
            return Importance.Enemy;
        if (frame.Has<DestructibleObject>(entity))
            return Importance.Destructible;
        var isWorthAHit = frame.TryGet<DummyObject>(entity, out var dummy)
            ? dummy.Value is { dummyObjectId: DummyObjectId.LuxuryChest, IsRewardedHit: true }
            : frame.TryGet<ExplosiveObject>(entity, out var explosive) && !explosive.Value.triggered;
        return isWorthAHit ? Importance.Special : Importance.None;
    }

    /// <summary>The last chest that is empty, or else the first dummy.</summary>
    private static EntityHandle FindFallbackDummy(Frame frame, ReadOnlySpan<PhysicsHit> hits)
    {
        var fallback = EntityHandle.None;
        foreach (ref readonly var hit in hits)
        {
            if (ImportanceOf(frame, hit.Entity) != Importance.None || !frame.TryGet<DummyObject>(hit.Entity, out var dummy))
                continue;
            if (dummy.Value.dummyObjectId == DummyObjectId.LuxuryChest
                || dummy.Value.dummyObjectId == DummyObjectId.Dummy && !fallback.IsValid)
                fallback = hit.Entity;
        }
        return fallback;
    }
}
