namespace Cairnfall.Sim;

public sealed partial class MovementSystem
{
    private const QueryFlags SolidThings = QueryFlags.Statics | QueryFlags.Solids;

    /// <summary>Files an overlap at the end of the step; returns -1 for a mover without a collider.</summary>
    public static int GetHorizontalMovementQueryIndex(
        Frame frame, EntityHandle entity, in SimTransform transform, FixedVec3 movement, int mask) =>
        frame.TryGet<SimCollider>(entity, out var collider)
            ? frame.Physics.FileOverlap(
                collider.Value.Shape, transform.Position + movement, FixedQuat.Identity, mask, SolidThings | QueryFlags.Details)
            : -1;

    /// <summary>
    /// The part of the step that the overlap allows. Each axis is handled separately: a contact slows the body, a deep penetration
    /// stops it. This makes it slide along walls. The mask is the one with which the overlap was filed.
    /// </summary>
    public static FixedVec3 CheckNewPositionWithOverlap(
        Frame frame, EntityHandle entity, PhysicQueryIndex overlapIndex, FixedVec3 movement, Fixed colliderRadius, int mask)
    {
        if (movement.Length < Epsilon || !overlapIndex.IsReadyToRead(frame) || !frame.TryGet<MovingObject>(entity, out var mover))
            return movement;
        var limit = mover.Value.standardMovement.maxPenetration;
        var hits = frame.Physics.Hits(overlapIndex.VerboseRead(frame));
        var parts = CountParts(movement, colliderRadius);
        return parts == 1 || hits.Count == 0 || !frame.TryGet<SimCollider>(entity, out var collider)
            ? GetFreeStep(frame, entity, hits, movement, colliderRadius, limit)
            : GoInParts(
                frame, entity, collider.Value.Shape, frame.Get<SimTransform>(entity).Position, movement / parts, parts, colliderRadius,
                limit, mask);
    }

    /// <summary>How deep a body that is moved aside may lean against an obstacle, in units.</summary>
    private static readonly Fixed Touch = Fixed.Ratio(2, 100);

    /// <summary>
    /// The part of a way that walls and crates allow, by immediate queries. Characters are no obstacle. Unlike a walk it never presses into
    /// anything: repeated each tick, that would carry a body through a gate.
    /// </summary>
    public static FixedVec3 GetFreeWay(Frame frame, EntityHandle entity, FixedVec3 from, FixedVec3 way)
    {
        if (!frame.TryGet<SimCollider>(entity, out var collider) || !frame.TryGet<MovingObject>(entity, out var mover))
            return way;
        var radius = mover.Value.movementCollision2DRadius;
        var parts = CountParts(way, radius);
        return GoInParts(
            frame, entity, collider.Value.Shape, from, way / parts, parts, radius, Touch,
            LayerUtils.GetObstaclesWithoutCharactersMask(frame));
    }

    /// <summary>Whether the body could walk all of this way, past walls and crates. Characters are no obstacle.</summary>
    public static bool IsWayFree(Frame frame, EntityHandle entity, FixedVec2 way)
    {
        var radius = frame.Get<MovingObject>(entity).movementCollision2DRadius;
        // The sphere is thinner than the body, which may lean against a wall already.
        return frame.Physics.Sweep(
            radius - MaxPenetration, frame.Get<SimTransform>(entity).Position + FixedVec3.Up * radius, way.OnGround,
            LayerUtils.GetObstaclesWithoutCharactersMask(frame), SolidThings | QueryFlags.FirstOnly).Count == 0;
    }

    private static int CountParts(FixedVec3 movement, Fixed colliderRadius) => 1 + (int)(movement.XZ.Length * 2 / colliderRadius);

    /// <summary>
    /// A dash or a strong push goes so far in one tick that the shortest way out of a wall may lead through it. Short steps keep the
    /// body's centre outside.
    /// </summary>
    private static FixedVec3 GoInParts(
        Frame frame, EntityHandle entity, in SimShape body, FixedVec3 from, FixedVec3 part, int parts, Fixed colliderRadius, Fixed limit,
        int mask)
    {
        var way = FixedVec3.Zero;
        for (var i = 0; i < parts; i++)
        {
            var hits = frame.Physics.Overlap(body, from + way + part, FixedQuat.Identity, mask, SolidThings | QueryFlags.Details);
            way += GetFreeStep(frame, entity, hits, part, colliderRadius, limit);
        }
        return way;
    }

    private static FixedVec3 GetFreeStep(
        Frame frame, EntityHandle entity, PhysicsHitCollection hits, FixedVec3 movement, Fixed colliderRadius, Fixed limit)
    {
        // Other characters first: the way out of one may lead into a wall, and the wall must have the last word.
        var step = movement.XZ;
        foreach (ref readonly var hit in hits)
        {
            if (hit.Entity != entity && frame.Has<MovingObject>(hit.Entity) && IsTooDeep(hit, movement, limit, out var least))
                step = LeadOut(step, WayOutOfCharacter(frame, entity, hit), least);
        }
        var back = FixedVec2.Zero;
        foreach (ref readonly var hit in hits)
        {
            if (hit.Entity == entity)
                continue;
            if (IsTooDeep(hit, movement, limit, out var least))
            {
                if (frame.HasNot<MovingObject>(hit.Entity))
                    step = LeadOut(step, hit.Normal.XZ, least);
                continue;
            }
            var away = hit.Normal.XZ * hit.Depth;
            if (Fixed.Abs(away.X) > Fixed.Abs(back.X))
                back.X = away.X;
            if (Fixed.Abs(away.Y) > Fixed.Abs(back.Y))
                back.Y = away.Y;
        }
        return new FixedVec3(
            Fixed.Abs(back.X) < limit ? step.X + back.X * colliderRadius : 0,
            movement.Y,
            Fixed.Abs(back.Y) < limit ? step.Y + back.Y * colliderRadius : 0);
    }

    /// <summary>The overlap is beyond the limit before the step and after it. `least` is how far the step must lead outward.</summary>
    private static bool IsTooDeep(in PhysicsHit hit, FixedVec3 movement, Fixed limit, out Fixed least)
    {
        var away = hit.Normal.XZ * hit.Depth;
        var depthBefore = hit.Depth + FixedVec2.Dot(movement.XZ, hit.Normal.XZ);
        least = Fixed.Min(depthBefore - limit, movement.XZ.Length);
        return depthBefore >= limit && (Fixed.Abs(away.X) >= limit || Fixed.Abs(away.Y) >= limit);
    }

    /// <summary>A body that already overlaps another too deeply could take no step at all, so its step is bent outward first.</summary>
    private static FixedVec2 LeadOut(FixedVec2 step, FixedVec2 wayOut, Fixed least)
    {
        var missing = least - FixedVec2.Dot(step, wayOut);
        return missing > 0 ? step + wayOut * missing : step;
    }

    /// <summary>
    /// Physics may report the same normal for two bodies on the same spot. The first has already moved, so their positions give different
    /// ways.
    /// </summary>
    private static FixedVec2 WayOutOfCharacter(Frame frame, EntityHandle entity, in PhysicsHit hit)
    {
        var apart = (frame.Get<SimTransform>(entity).Position - frame.Get<SimTransform>(hit.Entity).Position).XZ;
        return apart == FixedVec2.Zero ? hit.Normal.XZ : apart.Normalized;
    }
}
