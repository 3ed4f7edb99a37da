namespace Cairnfall.Sim;

public enum SafePositionValidationLightCurrentJob { TargetSearch = 1, CalculatedTargetValidation = 2 }

/// <summary>A request that checks many places at once for room, but not the way to them. Add it empty, then call Initialize.</summary>
public partial struct TS_SafePositionValidationLite : IComponent, ITargetingSystemRequest, ICharacterLifecycle
{
    [Owned, WorldPosition] public FrameListPtr<FixedVec3> targetPositionsRef;
    public int mask;
    public Fixed radius;
    public SkillTargetingRequestState skillTargetingRequestState;
    [Owned] public FrameListPtr<PhysicQueryIndex> physicQueryIndexesRef;

    /// <summary>One for each place.</summary>
    [Owned, WorldPosition] public FrameListPtr<NullVector3> resultsRef;

    // No rule uses these: there are many results, and one job.
    [WorldPosition] public NullVector3 result;
    public SafePositionValidationLightCurrentJob currentJob;

    public readonly SkillTargetingRequestState RequestState => skillTargetingRequestState;

    /// <summary>The radius is the clearance that each place needs from everything in the mask.</summary>
    public void Initialize(Frame frame, ReadOnlySpan<FixedVec3> targets, Fixed radius, int mask)
    {
        this.radius = radius;
        this.mask = mask;
        skillTargetingRequestState = SkillTargetingRequestState.Waiting;
        var places = frame.JexResolveList(targetPositionsRef);
        foreach (var target in targets)
            places.Add(target);
    }

    public void PrePhysicsUpdate(Frame frame, EntityHandle entity)
    {
        if (skillTargetingRequestState != SkillTargetingRequestState.Waiting)
            return;
        var queries = frame.JexResolveList(physicQueryIndexesRef);
        foreach (ref var place in frame.JexResolveList(targetPositionsRef))
        {
            var query = default(PhysicQueryIndex);
            query.SetIndex(frame, frame.Physics.FileOverlap(SimShape.Sphere(radius), place, FixedQuat.Identity, mask));
            queries.Add(query);
            skillTargetingRequestState = SkillTargetingRequestState.InProgress;
        }
    }

    public void PostPhysicsUpdate(Frame frame, EntityHandle entity)
    {
        if (skillTargetingRequestState != SkillTargetingRequestState.InProgress)
            return;
        var places = frame.JexResolveList(targetPositionsRef);
        var queries = frame.JexResolveList(physicQueryIndexesRef);
        var results = frame.JexResolveList(resultsRef);
        for (var i = 0; i < places.Count; i++)
        {
            var isFree = frame.Physics.Hits(queries[i].VerboseRead(frame)).Count == 0;
            results.Add(new NullVector3(places[i]) { isAvailable = isFree });
        }
        skillTargetingRequestState = SkillTargetingRequestState.Done;
    }

    /// <summary>One for each place, in order: available when it is free. They can be read until the request is removed.</summary>
    public readonly FrameList<NullVector3> GetResultPositionList(Frame frame) => frame.JexResolveList(resultsRef);

    public readonly void OnPermanentDeath(Frame frame, EntityHandle entity) => Destroy(frame, entity);
    public readonly void OnTemporaryDeath(Frame frame, EntityHandle entity) => Destroy(frame, entity);
    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }

    private static void Destroy(Frame frame, EntityHandle entity) => frame.Remove<TS_SafePositionValidationLite>(entity);
}
