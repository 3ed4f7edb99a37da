namespace Cairnfall.Sim;

/// <summary>Sorts and filters physics hits. Results are rented: `using var near = PhysicUtils.SortHitsOverDistance(…);`</summary>
public static partial class PhysicUtils
{
    /// <summary>An entity that was hit, and the middle of its collider.</summary>
    public record struct HitCenter(EntityHandle EntityRef, FixedVec3 Position);

    /// <summary>Nearest first. Detailed queries measure to the contact point; others to the collider's centre, static hits last.</summary>
    public static RentedList<PhysicsHit> SortHitsOverDistance(
        Frame frame, FixedVec3 position, ReadOnlySpan<PhysicsHit> hits, bool detailedComputingQuery)
    {
        var sorted = frame.Rent<PhysicsHit>();
        foreach (ref readonly var hit in hits)
            sorted.Add(hit);
        if (detailedComputingQuery)
            sorted.SortBy(position, static (hit, position) => FixedVec3.SquaredDistance(hit.Point, position));
        else
            sorted.SortBy((frame, position), static (hit, from) => SquaredDistanceToCenter(from.frame, hit.Entity, from.position));
        return sorted;
    }

    public static RentedList<PhysicsHit> SortHitsOverDistance(
        Frame frame, FixedVec3 position, PhysicsHitCollection hits, bool detailedComputingQuery) =>
        SortHitsOverDistance(frame, position, hits.AsSpan(), detailedComputingQuery);

    /// <summary>Nearest first, without static hits.</summary>
    public static RentedList<HitCenter> GetHitCentersSortedOverDistance(
        Frame frame, ReadOnlySpan<PhysicsHit> hits, FixedVec3 position, bool checkIfIsInRange, Fixed range)
    {
        var centers = frame.Rent<HitCenter>();
        foreach (ref readonly var hit in hits)
        {
            if (TryGetCenter(frame, hit.Entity, out var center)
                && !(checkIfIsInRange && FixedVec3.SquaredDistance(center, position) > range * range))
                centers.Add(new HitCenter(hit.Entity, center));
        }
        centers.SortBy(position, static (hit, position) => FixedVec3.SquaredDistance(hit.Position, position));
        return centers;
    }

    public static RentedList<PhysicsHit> GetOnlyTargetableObjects(Frame frame, PhysicsHitCollection hits)
    {
        var targetable = frame.Rent<PhysicsHit>();
        foreach (ref readonly var hit in hits)
        {
            if (frame.HasNot<NonTargetableObject>(hit.Entity))
                targetable.Add(hit);
        }
        return targetable;
    }

    private static Fixed SquaredDistanceToCenter(Frame frame, EntityHandle entity, FixedVec3 position) =>
        TryGetCenter(frame, entity, out var center) ? FixedVec3.SquaredDistance(center, position) : Fixed.MaxValue;

    private static bool TryGetCenter(Frame frame, EntityHandle entity, out FixedVec3 center)
    {
        center = default;
        if (!frame.TryGet<SimCollider>(entity, out var collider) || !frame.TryGet<SimTransform>(entity, out var transform))
            return false;
        center = transform.Value.Position + collider.Value.Shape.Center;
        return true;
    }
}
