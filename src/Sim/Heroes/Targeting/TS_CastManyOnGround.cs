namespace Cairnfall.Sim;

/// <summary>
/// A request for the ground below several points. Add it empty, then call Initialize. Read the answer in the tick in which it is
/// done: the next targeting step removes the request.
/// </summary>
public partial struct TS_CastManyOnGround : IComponent, ITargetingSystemRequest, ICharacterLifecycle
{
    [Owned, WorldPosition] public FrameListPtr<FixedVec3> targetPositionsRef;
    public SkillTargetingRequestState skillTargetingRequestState;
    [Owned] public FrameListPtr<PhysicQueryIndex> physicQueryIndexesRef;
    [Owned, WorldPosition] public FrameListPtr<FixedVec3> resultsRef;

    public readonly SkillTargetingRequestState RequestState => skillTargetingRequestState;

    /// <summary>Without a point the request waits for ever.</summary>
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
        if (skillTargetingRequestState == SkillTargetingRequestState.Done)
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
        skillTargetingRequestState = SkillTargetingRequestState.Done;
    }

    /// <summary>In the order of the request, without the points over holes. The list is valid until the request is removed.</summary>
    public readonly FrameList<FixedVec3> GetResultPositionList(Frame frame) => frame.JexResolveList(resultsRef);

    public readonly void OnPermanentDeath(Frame frame, EntityHandle entity) => Destroy(frame, entity);
    public readonly void OnTemporaryDeath(Frame frame, EntityHandle entity) => Destroy(frame, entity);
    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }

    private static void Destroy(Frame frame, EntityHandle entity) => frame.Remove<TS_CastManyOnGround>(entity);
}
