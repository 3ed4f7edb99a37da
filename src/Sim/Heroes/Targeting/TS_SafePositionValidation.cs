using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

public enum SafePositionValidationCurrentJob { BlocksAllCheck = 0, TargetSearch = 1, CalculatedTargetValidation = 2 }

/// <summary>
/// A request for a free, reachable place near the wanted one. It runs three queries in turn: impassable obstacles, then obstacles on
/// the way and at its end, then the ground below.
/// </summary>
public partial struct TS_SafePositionValidation : IComponent, ITargetingSystemRequest, ICharacterLifecycle
{
    [WorldPosition] public FixedVec3 sourcePosition;
    [WorldPosition] public FixedVec3 targetPosition;
    public Fixed maxRange;

    /// <summary>No rule reads it: the search crosses every obstacle outside the layer BlocksAll, whatever its height.</summary>
    public Fixed maxObstacleHeight;
    public SafePositionQueries physicQueryIndexes;
    public SafePositionValidationCurrentJob currentJob;
    public SkillTargetingRequestState skillTargetingRequestState;
    [WorldPosition] public NullVector3 result;
    [WorldPosition] public FixedVec2 sphereCastPosition;
    public int layerMask;

    /// <summary>Indexes into physicQueryIndexes.</summary>
    private const int Blocker = 0, Forward = 1, Backward = 2, Room = 3, GroundThere = 4, Ground = 5;

    private const QueryFlags First = QueryFlags.All | QueryFlags.FirstOnly;

    private static readonly Fixed LandingRoom = Fixed.Half;
    private static readonly Fixed SearchBall = Fixed.FromRaw(3275);
    private static readonly Fixed LandingBall = Fixed.FromRaw(1310);

    /// <summary>The ground cast begins this far above the place.</summary>
    private static readonly Fixed Height = 20;

    /// <summary>The way of the ground cast, which ends `Height` below the place.</summary>
    private static readonly FixedVec3 Down = new(0, -40, 0);

    /// <summary>The way is examined to the full range, also behind the target. The mask holds the obstacle layers.</summary>
    public TS_SafePositionValidation(
        Frame frame, FixedVec3 sourcePosition, FixedVec3 targetPosition, Fixed maxRange, Fixed maxObstacleHeight, int mask)
    {
        this.sourcePosition = sourcePosition;
        this.targetPosition = targetPosition;
        this.maxRange = maxRange;
        this.maxObstacleHeight = maxObstacleHeight;
        layerMask = mask;
        FindNewTargetBasedOnImpassableObstacles(frame);
    }

    public readonly SkillTargetingRequestState RequestState => skillTargetingRequestState;

    /// <summary>Never null once the request is done: when no better place was found, it is the source position.</summary>
    public readonly FixedVec3? ResultPosition => result.isAvailable ? result.target : null;

    private readonly FixedVec3 FarEnd => sourcePosition + (targetPosition - sourcePosition).Normalized * maxRange;

    public void PrePhysicsUpdate(Frame frame, EntityHandle entity)
    {
        if (currentJob == SafePositionValidationCurrentJob.TargetSearch)
        {
            SheduleTargetSearchCast(frame);
            skillTargetingRequestState = SkillTargetingRequestState.InProgress;
        }
        else if (currentJob == SafePositionValidationCurrentJob.CalculatedTargetValidation
            && skillTargetingRequestState == SkillTargetingRequestState.InProgress)
            SheduleTargetVerificationCast(frame, sphereCastPosition);
    }

    public void PostPhysicsUpdate(Frame frame, EntityHandle entity)
    {
        if (currentJob == SafePositionValidationCurrentJob.BlocksAllCheck && physicQueryIndexes[Blocker].IsReadyToRead(frame))
        {
            ReadBlocksAllCheck(frame);
            currentJob = SafePositionValidationCurrentJob.TargetSearch;
            skillTargetingRequestState = SkillTargetingRequestState.InProgress;
        }
        else if (currentJob == SafePositionValidationCurrentJob.TargetSearch && physicQueryIndexes[Forward].IsReadyToRead(frame))
        {
            sphereCastPosition = HandleTargetSearchCastResult(frame);
            currentJob = SafePositionValidationCurrentJob.CalculatedTargetValidation;
        }
        else if (currentJob == SafePositionValidationCurrentJob.CalculatedTargetValidation
            && skillTargetingRequestState == SkillTargetingRequestState.InProgress && physicQueryIndexes[Ground].IsReadyToRead(frame))
        {
            result = HandleTargetVerificationCast(frame);
            skillTargetingRequestState = SkillTargetingRequestState.Done;
        }
    }

    public readonly void OnPermanentDeath(Frame frame, EntityHandle entity) => Destroy(frame, entity);
    public readonly void OnTemporaryDeath(Frame frame, EntityHandle entity) => Destroy(frame, entity);
    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }

    private static void Destroy(Frame frame, EntityHandle entity) => frame.Remove<TS_SafePositionValidation>(entity);

    /// <summary>A request added after the physics step runs this query at once, so that it takes no more ticks than any other.</summary>
    private void FindNewTargetBasedOnImpassableObstacles(Frame frame)
    {
        var mask = LayerUtils.GetBlocksAllMask(frame);
        if (frame.IsFrameStatePostPhysics)
        {
            StopAtBlocker(frame.Physics.Line(sourcePosition, FarEnd, mask, First));
            currentJob = SafePositionValidationCurrentJob.TargetSearch;
        }
        else
            physicQueryIndexes[Blocker].SetIndex(frame, frame.Physics.FileLine(sourcePosition, FarEnd, mask, First));
    }

    private void ReadBlocksAllCheck(Frame frame) => StopAtBlocker(Read(frame, Blocker));

    private void StopAtBlocker(PhysicsHitCollection blocker)
    {
        if (blocker.Count > 0)
            targetPosition = blocker[0].Point;
    }

    private void SheduleTargetSearchCast(Frame frame)
    {
        var (physics, end) = (frame.Physics, FarEnd);
        physicQueryIndexes[Forward].SetIndex(frame, physics.FileLine(sourcePosition, end, layerMask));
        physicQueryIndexes[Backward].SetIndex(frame, physics.FileLine(end, sourcePosition, layerMask));
        physicQueryIndexes[Room].SetIndex(frame, physics.FileOverlap(
            SimShape.Sphere(LandingRoom), targetPosition, FixedQuat.Identity, layerMask));
        physicQueryIndexes[GroundThere].SetIndex(frame, physics.FileSweep(
            SearchBall, targetPosition + FixedVec3.Up * Height, Down, LayerUtils.GetGroundMask(frame), First));
    }

    private void SheduleTargetVerificationCast(Frame frame, FixedVec2 position) =>
        physicQueryIndexes[Ground].SetIndex(frame, frame.Physics.FileSweep(
            LandingBall, new FixedVec3(position.X, Height, position.Y), Down, LayerUtils.GetGroundMask(frame), First));

    /// <summary>Without ground the mover stays where it is.</summary>
    private FixedVec3 HandleTargetVerificationCast(Frame frame) =>
        Read(frame, Ground) is { Count: > 0 } ground ? ground[0].Point : sourcePosition;

    private PhysicsHitCollection Read(Frame frame, int query)
    {
        var hits = frame.Physics.Hits(physicQueryIndexes[query].VerboseRead(frame));
        physicQueryIndexes[query].Clear();
        return hits;
    }
}

[InlineArray(Length)]
public partial struct SafePositionQueries
{
    public const int Length = 6;

    private PhysicQueryIndex first;
}
