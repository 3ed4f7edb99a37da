namespace Cairnfall.Sim;

public partial struct TS_SafePositionValidation
{
    /// The wanted place when the way is free; otherwise a place beside what stands in the way.
    private FixedVec2 ChoosePlace(Frame frame)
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

    /// Over obstacles and down behind them. Each has a near side, met on the way there, and a far side, met on the way back:
    /// whoever would come down between the two is set on the nearer one.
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

    /// Of equals the first.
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
