/*
 * Picks one target from the objects that a sphere touches. The constructor schedules the overlap
 * query, PrePhysicsUpdate files it, and PostPhysicsUpdate filters the hits, sorts them by distance
 * and passes them to Choose. SetResult then stores the answer. A search that finds nothing also
 * ends as Done, so the caller must check that the result is present.
 */
namespace Cairnfall.Sim;

/// <summary>A request for the nearest targetable object within a radius. Destructibles count only when there is nothing else.</summary>
public partial struct TS_ClosestEnemyInRange : IComponent, ITargetingSystemRequest, ICharacterLifecycle
{
    [WorldPosition] public FixedVec3 position;
    public Fixed range;
    public PhysicQueryIndex physicQueryIndex;
    public SkillTargetingRequestState skillTargetingRequestState;

    /// <summary>The offset to the target's feet, divided by the range. Absent when nothing was found.</summary>
    public NullVector3 result;
    public int mask;

    // No rule reads these.
    public EntityHandle target;
    public EntityHandle heroEntityRef;

    public TS_ClosestEnemyInRange(FixedVec3 position, Fixed range, EntityHandle heroEntityRef, int mask)
    {
        this.position = position;
        this.range = range;
        this.heroEntityRef = heroEntityRef;
        this.mask = mask;
        physicQueryIndex.Schedule();
    }

    public readonly SkillTargetingRequestState RequestState => skillTargetingRequestState;

    public void PrePhysicsUpdate(Frame frame, EntityHandle entity)
    {
        if (!physicQueryIndex.IsScheduled)
            return;
        skillTargetingRequestState = SkillTargetingRequestState.InProgress;
        physicQueryIndex.SetIndex(frame, frame.Physics.FileOverlap(SimShape.Sphere(range), position, FixedQuat.Identity, mask));
    }

    public void PostPhysicsUpdate(Frame frame, EntityHandle entity)
    {
        if (!physicQueryIndex.IsReadyToRead(frame))
            return;
        // The sorted list is built from the items of this one, so both are kept until the choice
        // is made and are disposed of when the method ends.
        using var targetable = PhysicUtils.GetOnlyTargetableObjects(frame, frame.Physics.Hits(physicQueryIndex.VerboseRead(frame)));
        using var sorted = PhysicUtils.SortHitsOverDistance(frame, position, targetable.Items, false);
        // An empty choice and a chosen object without a SimTransform both end as an absent result;
        // no second candidate is tried.
        if (frame.TryGet<SimTransform>(Choose(frame, sorted.Items), out var chosen))
            SetResult(chosen.Value.Position - position, chosen.Entity);
        else
            SetResult(null, EntityHandle.None);
    }

    public readonly void OnPermanentDeath(Frame frame, EntityHandle entity) => Destroy(frame, entity);
    public readonly void OnTemporaryDeath(Frame frame, EntityHandle entity) => Destroy(frame, entity);
    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }

    private static void Destroy(Frame frame, EntityHandle entity) => frame.Remove<TS_ClosestEnemyInRange>(entity);

    /// <summary>
    /// Relies on the order of the hits: the first one that is not destructible is also the nearest
    /// such. With a destructible at distance 1 and an enemy at 4 it returns the enemy; with
    /// destructibles at 1 and 2 it returns the one at 1.
    /// </summary>
    private static EntityHandle Choose(Frame frame, ReadOnlySpan<PhysicsHit> nearestFirst)
    {
        foreach (ref readonly var hit in nearestFirst)
        {
            if (frame.HasNot<DestructibleObject>(hit.Entity))
                return hit.Entity;
        }
        return nearestFirst.IsEmpty ? EntityHandle.None : nearestFirst[0].Entity;
    }

    private void SetResult(FixedVec3? direction, EntityHandle chosen)
    {
        skillTargetingRequestState = SkillTargetingRequestState.Done;
        physicQueryIndex.Clear();
        // An offset of length 3 with a range of 6 gives a vector of length 0.5. The length can
        // exceed 1, since the sphere may touch a body whose own position lies outside it. For a
        // null direction the result keeps its default, which is absent.
        if (direction is { } offset)
            result = offset.Normalized * (offset.Length / range);
        target = chosen;
    }
}
