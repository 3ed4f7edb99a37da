namespace Cairnfall.Sim;

public partial struct TS_SafePositionValidation
{
    /// <summary>The wanted place when the way is free; otherwise a place beside the obstacle.</summary>
    private FixedVec2 HandleTargetSearchCastResult(Frame frame)
    {
        var (forward, backward) = (Read(frame, Forward), Read(frame, Backward));
        var isFree = Read(frame, Room).Count == 0;
        var hasGround = Read(frame, GroundThere).Count > 0;
        if (forward.Count == 0)
            return targetPosition.XZ;
        return backward.Count > 0 && isFree && hasGround
            ? PullOutOfObstacles(targetPosition.XZ, forward, backward)
            : GetNearestHit(sourcePosition.XZ, forward);
    }

    /// <summary>
    /// Low obstacles can be crossed. Each has a near side (hit by the forward cast) and a far side (hit by the backward cast); a place
    /// between the two is moved to the nearer one.
    /// </summary>
    private static FixedVec2 PullOutOfObstacles(FixedVec2 place, PhysicsHitCollection forward, PhysicsHitCollection backward)
    {
        foreach (ref readonly var hit in forward)
        {
            var nearSide = hit.Point.XZ;
            var toNearSide = FixedVec2.Distance(nearSide, place);
            var farSide = GetNearestHit(place, backward);
            var toFarSide = FixedVec2.Distance(farSide, place);
            if (FixedVec2.Distance(farSide, nearSide) >= toNearSide)
                place = toFarSide < toNearSide ? farSide : nearSide;
        }
        return place;
    }

    /// <summary>On a tie the first hit wins.</summary>
    private static FixedVec2 GetNearestHit(FixedVec2 position, PhysicsHitCollection hits)
    {
        var nearest = hits[0].Point.XZ;
        foreach (ref readonly var hit in hits)
        {
            if (FixedVec2.SquaredDistance(hit.Point.XZ, position) < FixedVec2.SquaredDistance(nearest, position))
                nearest = hit.Point.XZ;
        }
        return nearest;
    }
}
