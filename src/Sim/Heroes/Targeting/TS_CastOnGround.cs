/*
 * Finds the ground under a point by sweeping a small ball down through it. The constructor
 * schedules the query, PrePhysicsUpdate files it, and PostPhysicsUpdate reads the hit, stores the
 * result and sets the state to Done. The finished request stays on its entity until the caller
 * removes it, whereas TS_CastManyOnGround, which uses the same sweep, removes itself.
 */
namespace Cairnfall.Sim;

/// <summary>A request for the ground below a point. Over a hole the answer is the point itself.</summary>
public partial struct TS_CastOnGround : IComponent, ITargetingSystemRequest, ICharacterLifecycle
{
    // A small ball is dropped from this height above the point to the same depth below it.
    private static readonly Fixed BallRadius = Fixed.FromRaw(6553);
    private static readonly FixedVec3 Above = new(0, 20, 0);

    [WorldPosition] public FixedVec3 targetPosition;
    public SkillTargetingRequestState skillTargetingRequestState;
    public PhysicQueryIndex physicQueryIndex;

    /// <summary>Present once the request is done.</summary>
    [WorldPosition] public NullVector3 result;

    public TS_CastOnGround(FixedVec3 target)
    {
        targetPosition = target;
        // PrePhysicsUpdate skips a query that is not scheduled, so without this the request would
        // stay Waiting.
        physicQueryIndex.Schedule();
    }

    public readonly SkillTargetingRequestState RequestState => skillTargetingRequestState;

    public void PrePhysicsUpdate(Frame frame, EntityHandle entity)
    {
        // A finished request may wait some ticks for its removal; SetResult has cleared its index,
        // so it is not filed again.
        if (!physicQueryIndex.IsScheduled)
            return;
        skillTargetingRequestState = SkillTargetingRequestState.InProgress;
        physicQueryIndex.SetIndex(frame, FileGroundSweep(frame, targetPosition));
    }

    public void PostPhysicsUpdate(Frame frame, EntityHandle entity)
    {
        if (!physicQueryIndex.IsReadyToRead(frame))
            return;
        var ground = frame.Physics.Hits(physicQueryIndex.VerboseRead(frame));
        SetResult(ground.Count > 0 ? ground[0].Point : targetPosition);
    }

    public readonly void OnPermanentDeath(Frame frame, EntityHandle entity) => Destroy(frame, entity);
    public readonly void OnTemporaryDeath(Frame frame, EntityHandle entity) => Destroy(frame, entity);
    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }

    /// <summary>
    /// For a point at height 3 the ball starts at 23 and travels 40 down, to -17. The flags ask for
    /// the first hit only, so the callers read just index 0.
    /// </summary>
    internal static int FileGroundSweep(Frame frame, FixedVec3 point) =>
        frame.Physics.FileSweep(
            BallRadius, point + Above, Above * -2, LayerUtils.GetGroundMask(frame), QueryFlags.All | QueryFlags.FirstOnly);

    private static void Destroy(Frame frame, EntityHandle entity) => frame.Remove<TS_CastOnGround>(entity);

    private void SetResult(FixedVec3 ground)
    {
        skillTargetingRequestState = SkillTargetingRequestState.Done;
        physicQueryIndex.Clear();
        result = ground;
    }
}
