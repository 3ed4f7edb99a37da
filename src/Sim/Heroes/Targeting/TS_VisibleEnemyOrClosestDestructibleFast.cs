/*
 * Answers within a single call, with immediate overlap and line queries in place of filed ones,
 * and keeps no state between calls. It shares the cone check, the ranking and the scaling with
 * TS_VisibleEnemyOrClosestDestructible, then walks the ranked list and takes the first target in
 * clear view. The ranking by importance applies whoever asks, and the number of candidates has no
 * limit.
 */
namespace Cairnfall.Sim;

public struct VisibleTargetInRangeOrClosest : IVisibileEnemyInRangeOrClosest
{
    internal NullVector3 result;

    /// <summary>A target is in range and inside the cone around the aim.</summary>
    public bool isMagnetApplied;

    public readonly FixedVec3? ResultPosition => result.isAvailable ? result.target : null;
    public EntityHandle ResultTarget { get; internal set; }
    public FixedVec2 AimDirection { get; init; }
}

/// <summary>Chooses like TS_VisibleEnemyOrClosestDestructible, but at once, for weapons that aim in every tick.</summary>
public static class TS_VisibleEnemyOrClosestDestructibleFast
{
    /// <summary>A target closer than this has no usable direction.</summary>
    private static readonly Fixed Nearest = Fixed.FromRaw(3275);

    public static VisibleTargetInRangeOrClosest GetVisibleEnemyOrDestructibleInRange(
        Frame frame, FixedVec3 position, Fixed range, EntityHandle heroEntityRef, int mask, FixedVec2 aimDirection, Fixed magnetAngle)
    {
        var answer = new VisibleTargetInRangeOrClosest { AimDirection = aimDirection };
        // The sphere has exactly the given range. An enemy that only touches it still counts,
        // though its centre is farther away.
        var hits = frame.Physics.Overlap(SimShape.Sphere(range), position, FixedQuat.Identity, mask);
        using var eligible = TS_VisibleEnemyOrClosestDestructible.CheckEligibleHits(frame, hits, position, aimDirection, magnetAngle);
        using var ranked = TS_VisibleEnemyOrClosestDestructible.GetSortedHitCentersByImportance(frame, eligible.Items, position, range);
        // Set before the ranking and the line checks, so it can be true while no target is chosen.
        answer.isMagnetApplied = eligible.Count > 0;
        // The loop below has nothing to do in this case, so the aim stands as the answer.
        if (ranked.Count == 0)
            SetVisibleEnemyResult(ref answer, aimDirection.OnGround, EntityHandle.None, range);
        foreach (var (who, center) in ranked)
        {
            // The line query comes last, so it is spent only on candidates that pass the cheaper
            // tests. If all are passed over, the result keeps its default value and does not fall
            // back to the aim.
            if (who == heroEntityRef || FixedVec3.Distance(center, position) < Nearest
                || frame.Physics.Line(position, center, LayerUtils.GetAutoAttackObstaclesMask(frame)).Count > 0)
                continue;
            SetVisibleEnemyResult(ref answer, center - position, who, range);
            break;
        }
        return answer;
    }

    private static void SetVisibleEnemyResult(
        ref VisibleTargetInRangeOrClosest answer, FixedVec3 direction, EntityHandle target, Fixed range)
    {
        // A target 4 away with a range of 8 gives a vector of length 0.5.
        answer.result = TS_VisibleEnemyOrClosestDestructible.ToShareOfRange(direction, range);
        answer.ResultTarget = target;
    }
}
