using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

// Requests for a target. Whoever asks puts one on an entity; physics answers in the same tick,
// or in the next one when the request came after this tick's physics step.

public enum SkillTargetingRequestState { Waiting = 0, InProgress = 1, Done = 2 }

public enum VisibleEnemyInRangeCurrentJob { CircleOverlap = 1, Raycasts = 2 }

public enum SafePositionValidationCurrentJob { BlocksAllCheck = 0, TargetSearch = 1, CalculatedTargetValidation = 2 }

public enum SafePositionValidationLightCurrentJob { TargetSearch = 1, CalculatedTargetValidation = 2 }

/// The enemy that fits the aim best, otherwise something that breaks.
public partial struct TS_VisibleEnemyOrClosestDestructible : IComponent
{
    [WorldPosition] public FixedVec3 position;
    public Fixed range;
    public FixedVec2 aimDirection;

    /// Degrees around the aim in which a target is preferred.
    public Fixed magnetAngle;
    public AutoAimCandidates targets;
    public VisibleEnemyInRangeCurrentJob currentJob;
    public SkillTargetingRequestState skillTargetingRequestState;

    /// The way to the target, as a share of the range.
    public NullVector3 result;
    public EntityHandle target;
    public EntityHandle invokerEntityRef;
    public int mask;
    public PhysicQueryIndex sphereOverlapQueryIndex;
    public FrameBool isMelee;
}

public struct TS_TargetInfo
{
    public PhysicQueryIndex physicQueryIndex;
    public EntityHandle entityRef;
    [WorldPosition] public FixedVec3 targetPosition;

    /// Nothing stands between.
    public FrameBool isAttackable;
}

[InlineArray(Length)]
public struct AutoAimCandidates
{
    public const int Length = 10;

    private TS_TargetInfo first;
}

public partial struct TS_ClosestEnemyInRange : IComponent
{
    [WorldPosition] public FixedVec3 position;
    public Fixed range;
    public PhysicQueryIndex physicQueryIndex;
    public SkillTargetingRequestState skillTargetingRequestState;
    [WorldPosition] public NullVector3 result;
    public EntityHandle target;
    public EntityHandle heroEntityRef;
    public int mask;
}

/// A place near the wanted one where somebody can stand and get to.
public partial struct TS_SafePositionValidation : IComponent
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
}

[InlineArray(Length)]
public struct SafePositionQueries
{
    public const int Length = 6;

    private PhysicQueryIndex first;
}

/// The same for many places at once, without a way to them.
public partial struct TS_SafePositionValidationLite : IComponent
{
    [WorldPosition] public FrameListPtr<FixedVec3> targetPositionsRef;
    public int mask;
    public Fixed radius;
    [WorldPosition] public NullVector3 result;
    public SkillTargetingRequestState skillTargetingRequestState;
    public FrameListPtr<PhysicQueryIndex> physicQueryIndexesRef;
    public SafePositionValidationLightCurrentJob currentJob;

    /// One for each place.
    [WorldPosition] public FrameListPtr<NullVector3> resultsRef;
}

/// The ground below a point.
public partial struct TS_CastOnGround : IComponent
{
    [WorldPosition] public FixedVec3 targetPosition;
    public SkillTargetingRequestState skillTargetingRequestState;
    public PhysicQueryIndex physicQueryIndex;
    [WorldPosition] public NullVector3 result;
}

public partial struct TS_CastManyOnGround : IComponent
{
    [WorldPosition] public FrameListPtr<FixedVec3> targetPositionsRef;
    public SkillTargetingRequestState skillTargetingRequestState;
    public FrameListPtr<PhysicQueryIndex> physicQueryIndexesRef;
    [WorldPosition] public FrameListPtr<FixedVec3> resultsRef;
}
