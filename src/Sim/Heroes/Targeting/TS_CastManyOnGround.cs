namespace Cairnfall.Sim;

/// A request for the ground below several points. Add it empty, then call Initialize. Read the answer in the tick in which it is
/// done: the next targeting step removes the request.
public struct TS_CastManyOnGround : IComponent, ITargetingSystemRequest, ICharacterLifecycle
{
    [WorldPosition] public FrameListPtr<FixedVec3> targetPositionsRef;
    public SkillTargetingRequestState skillTargetingRequestState;
    public FrameListPtr<PhysicQueryIndex> physicQueryIndexesRef;
    [WorldPosition] public FrameListPtr<FixedVec3> resultsRef;

    public readonly SkillTargetingRequestState RequestState => skillTargetingRequestState;

    /// Without a point the request waits for ever.
    public void Initialize(Frame frame, ReadOnlySpan<FixedVec3> targets)
    {
        skillTargetingRequestState = SkillTargetingRequestState.Waiting;
        var scheduled = default(PhysicQueryIndex);
        scheduled.Schedule();
        foreach (var target in targets)
        {
            frame.JexResolveList(targetPositionsRef).Add(target);
            frame.JexResolveList(physicQueryIndexesRef).Add(scheduled);
        }
    }

    public void PrePhysicsUpdate(Frame frame, EntityHandle entity)
    {
        if (physicQueryIndexesRef.IsNull)
        {
            Destroy(frame, entity);
            return;
        }
        var points = frame.JexResolveList(targetPositionsRef);
        var queries = frame.JexResolveList(physicQueryIndexesRef);
        for (var i = 0; i < points.Count; i++)
        {
            if (!queries[i].IsScheduled)
                continue;
            skillTargetingRequestState = SkillTargetingRequestState.InProgress;
            queries[i].SetIndex(frame, TS_CastOnGround.FileGroundSweep(frame, points[i]));
        }
    }

    public void PostPhysicsUpdate(Frame frame, EntityHandle entity)
    {
        if (skillTargetingRequestState != SkillTargetingRequestState.InProgress)
            return;
        foreach (ref var query in frame.JexResolveList(physicQueryIndexesRef))
        {
            if (query.IsReadyToRead(frame) && frame.Physics.Hits(query.VerboseRead(frame)) is { Count: > 0 } ground)
                frame.JexResolveList(resultsRef).Add(ground[0].Point);
        }
        Finish(frame);
    }

    /// In the order of the request, without the points over holes. The list is valid until the request is removed.
    public readonly FrameList<FixedVec3> GetResultPositionList(Frame frame) => frame.JexResolveList(resultsRef);

    public readonly void OnPermanentDeath(Frame frame, EntityHandle entity) => Destroy(frame, entity);
    public readonly void OnTemporaryDeath(Frame frame, EntityHandle entity) => Destroy(frame, entity);
    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }

    internal void AllocateLists(Frame frame)
    {
        targetPositionsRef = frame.JexAllocateList(targetPositionsRef, 8).Ptr;
        physicQueryIndexesRef = frame.JexAllocateList(physicQueryIndexesRef, 8).Ptr;
        resultsRef = frame.JexAllocateList(resultsRef, 8).Ptr;
    }

    internal void FreeLists(Frame frame)
    {
        Finish(frame);
        frame.JexFreeList(resultsRef);
        resultsRef = default;
    }

    private static void Destroy(Frame frame, EntityHandle entity) => frame.Remove<TS_CastManyOnGround>(entity);

    private void Finish(Frame frame)
    {
        skillTargetingRequestState = SkillTargetingRequestState.Done;
        if (physicQueryIndexesRef.IsNull)
            return;
        frame.JexFreeList(targetPositionsRef);
        frame.JexFreeList(physicQueryIndexesRef);
        targetPositionsRef = default;
        physicQueryIndexesRef = default;
    }
}
