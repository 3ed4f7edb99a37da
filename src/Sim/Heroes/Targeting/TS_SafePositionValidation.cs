using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

public enum SafePositionValidationCurrentJob { BlocksAllCheck = 0, TargetSearch = 1, CalculatedTargetValidation = 2 }

/// A place near the wanted one where somebody can stand and get to.
// One query after the other: what nobody can pass, then what lies on the way and at its end, then the ground below.
public partial struct TS_SafePositionValidation : IComponent, ITargetingSystemRequest, ICharacterLifecycle
{
    [WorldPosition] public FixedVec3 sourcePosition;
    [WorldPosition] public FixedVec3 targetPosition;
    public Fixed maxRange;

    /// Lower things may be crossed.
    public Fixed maxObstacleHeight;
    public SafePositionQueries physicQueryIndexes;
    public SafePositionValidationCurrentJob currentJob;
    public SkillTargetingRequestState skillTargetingRequestState;
    [WorldPosition] public NullVector3 result;
    [WorldPosition] public FixedVec2 sphereCastPosition;
    public int layerMask;

    // Places in the list of queries.
    private const int Blocker = 0, Forward = 1, Backward = 2, Room = 3, GroundThere = 4, Ground = 5;

    private const QueryFlags First = QueryFlags.All | QueryFlags.FirstOnly;

    private static readonly Fixed LandingRoom = Fixed.Half;
    private static readonly Fixed SearchBall = Fixed.FromRaw(3275);
    private static readonly Fixed LandingBall = Fixed.FromRaw(1310);

    /// The ground is looked for from so far above to so far below.
    private static readonly Fixed Height = 20;
    private static readonly FixedVec3 Down = new(0, -40, 0);

    /// The way is examined as far as the range reaches, also behind the target. The mask names what stands in the way.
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

    /// Always there when the request is done: where nothing better was found, it is the place where the way began.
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
        {
            var above = new FixedVec3(sphereCastPosition.X, Height, sphereCastPosition.Y);
            physicQueryIndexes[Ground].SetIndex(frame, frame.Physics.FileSweep(
                LandingBall, above, Down, LayerUtils.GetGroundMask(frame), First));
        }
    }

    public void PostPhysicsUpdate(Frame frame, EntityHandle entity)
    {
        if (currentJob == SafePositionValidationCurrentJob.BlocksAllCheck && physicQueryIndexes[Blocker].IsReadyToRead(frame))
        {
            StopAtBlocker(Read(frame, Blocker));
            currentJob = SafePositionValidationCurrentJob.TargetSearch;
            skillTargetingRequestState = SkillTargetingRequestState.InProgress;
        }
        else if (currentJob == SafePositionValidationCurrentJob.TargetSearch && physicQueryIndexes[Forward].IsReadyToRead(frame))
        {
            sphereCastPosition = ChoosePlace(frame);
            currentJob = SafePositionValidationCurrentJob.CalculatedTargetValidation;
        }
        else if (currentJob == SafePositionValidationCurrentJob.CalculatedTargetValidation
            && skillTargetingRequestState == SkillTargetingRequestState.InProgress && physicQueryIndexes[Ground].IsReadyToRead(frame))
        {
            var ground = Read(frame, Ground);
            result = ground.Count > 0 ? ground[0].Point : sourcePosition;
            skillTargetingRequestState = SkillTargetingRequestState.Done;
        }
    }

    public readonly void OnPermanentDeath(Frame frame, EntityHandle entity) => Destroy(frame, entity);
    public readonly void OnTemporaryDeath(Frame frame, EntityHandle entity) => Destroy(frame, entity);
    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }

    private static void Destroy(Frame frame, EntityHandle entity) => frame.Remove<TS_SafePositionValidation>(entity);

    /// Who asks after the physics step of the tick gets this answer at once, so that he waits no longer than others.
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

    private PhysicsHitCollection Read(Frame frame, int query)
    {
        var hits = frame.Physics.Hits(physicQueryIndexes[query].VerboseRead(frame));
        physicQueryIndexes[query].Clear();
        return hits;
    }
}

[InlineArray(Length)]
public struct SafePositionQueries
{
    public const int Length = 6;

    private PhysicQueryIndex first;
}
