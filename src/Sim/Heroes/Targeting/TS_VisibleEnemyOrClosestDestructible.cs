/*
 * Finds a target over two ticks, as physics queries are filed before the physics step and read
 * after it. PrePhysicsUpdate files a sphere overlap, and PostPhysicsUpdate turns its hits into a
 * ranked list in targets. The next PrePhysicsUpdate files a line to each candidate, and the
 * PostPhysicsUpdate after it picks the first one with a clear line. skillTargetingRequestState
 * tells whether work is left, and currentJob which of the two queries is being waited for.
 * SetResult ends both paths.
 */
namespace Cairnfall.Sim;

public enum VisibleEnemyInRangeCurrentJob { CircleOverlap = 1, Raycasts = 2 }

/// <summary>
/// A request for the enemy that best fits the aim, or else a destructible. It gathers ranked candidates in one tick and checks their
/// visibility in the next.
/// </summary>
public partial struct TS_VisibleEnemyOrClosestDestructible
    : IComponent, ITargetingSystemRequest, IVisibileEnemyInRangeOrClosest, ICharacterLifecycle
{
    [WorldPosition] public FixedVec3 position;
    public Fixed range;
    public FixedVec2 aimDirection;

    /// <summary>The full angle of the cone around the aim, in degrees. Nothing outside it is a candidate.</summary>
    public Fixed magnetAngle;
    /// <summary>
    /// Filled from the front in order of rank. The first slot without a valid entityRef ends the
    /// list.
    /// </summary>
    public AutoAimCandidates targets;
    public VisibleEnemyInRangeCurrentJob currentJob;
    public SkillTargetingRequestState skillTargetingRequestState;

    /// <summary>The vector to the target, as a share of the range.</summary>
    public NullVector3 result;
    public EntityHandle target;
    public EntityHandle invokerEntityRef;
    public int mask;
    public PhysicQueryIndex sphereOverlapQueryIndex;
    public FrameBool isMelee;

    /// <summary>
    /// A range of exactly 3 still counts as melee.
    /// </summary>
    private static readonly Fixed LongestMeleeRange = 3;

    /// <summary>A zero aim direction means auto-aim. The magnet angle is in degrees.</summary>
    public TS_VisibleEnemyOrClosestDestructible(
        FixedVec3 position, Fixed range, EntityHandle invokerEntityRef, int mask, FixedVec2 aimDirection, Fixed magnetAngle)
    {
        this.position = position;
        this.range = range;
        this.invokerEntityRef = invokerEntityRef;
        this.mask = mask;
        this.aimDirection = aimDirection;
        this.magnetAngle = magnetAngle;
        isMelee = range <= LongestMeleeRange;
        currentJob = VisibleEnemyInRangeCurrentJob.CircleOverlap;
    }

    public readonly SkillTargetingRequestState RequestState => skillTargetingRequestState;
    /// <summary>
    /// An offset from position as a share of the range, not a point in the world. An enemy 5.5 away
    /// with a range of 5 gives a length of 1.1.
    /// </summary>
    public readonly FixedVec3? ResultPosition => result.isAvailable ? result.target : null;
    public readonly EntityHandle ResultTarget => target;
    public readonly FixedVec2 AimDirection => aimDirection;

    /// <summary>Ranged attacks also find targets slightly beyond their range.</summary>
    public void PrePhysicsUpdate(Frame frame, EntityHandle entity)
    {
        if (skillTargetingRequestState == SkillTargetingRequestState.Waiting)
        {
            // A range of 5 searches a sphere of 6, a melee range of 3 one of 3. For a hero, the
            // ranking then drops chests, explosives and destructibles whose centre is beyond the
            // range itself, so the extra unit serves enemies.
            sphereOverlapQueryIndex.SetIndex(frame, frame.Physics.FileOverlap(
                SimShape.Sphere(isMelee ? range : range + 1), position, FixedQuat.Identity, mask));
            skillTargetingRequestState = SkillTargetingRequestState.InProgress;
        }
        else if (skillTargetingRequestState == SkillTargetingRequestState.InProgress
            && currentJob == VisibleEnemyInRangeCurrentJob.Raycasts)
            FileLooks(frame);
    }

    public void PostPhysicsUpdate(Frame frame, EntityHandle entity)
    {
        if (skillTargetingRequestState != SkillTargetingRequestState.InProgress)
            return;
        // Only one step runs per call, so the lines are not read in the tick that gathers the
        // candidates. Slot 0 can speak for all lines: FileLooks files them in one pass, and the
        // job is Raycasts only when at least one slot is filled.
        if (currentJob == VisibleEnemyInRangeCurrentJob.CircleOverlap && sphereOverlapQueryIndex.IsReadyToRead(frame))
            GatherCandidates(frame);
        else if (currentJob == VisibleEnemyInRangeCurrentJob.Raycasts && targets[0].physicQueryIndex.IsReadyToRead(frame))
            ChooseVisible(frame);
    }

    public readonly void OnPermanentDeath(Frame frame, EntityHandle entity) => Destroy(frame, entity);
    public readonly void OnTemporaryDeath(Frame frame, EntityHandle entity) => Destroy(frame, entity);
    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }

    /// <summary>
    /// A temporary death ends the request too, and OnRespawn does not bring it back.
    /// </summary>
    private static void Destroy(Frame frame, EntityHandle entity) => frame.Remove<TS_VisibleEnemyOrClosestDestructible>(entity);

    private void FileLooks(Frame frame)
    {
        // This local hides the field of the same name: the field selects possible targets, this
        // one what blocks the line to them.
        var mask = LayerUtils.GetAutoAttackObstaclesMask(frame);
        // The span refers to the slots themselves, so the query indexes set through it stay in the
        // component.
        foreach (ref var candidate in (Span<TS_TargetInfo>)targets)
        {
            if (candidate.physicQueryIndex.IsScheduled)
                candidate.physicQueryIndex.SetIndex(frame, frame.Physics.FileLine(
                    position, candidate.targetPosition, mask, QueryFlags.All | QueryFlags.FirstOnly));
        }
    }

    private void GatherCandidates(Frame frame)
    {
        using var eligible = CheckEligibleHits(
            frame, frame.Physics.Hits(sphereOverlapQueryIndex.VerboseRead(frame)), position, aimDirection, magnetAngle);
        // Only a hero prefers enemies to objects. Any other invoker takes its candidates by
        // distance alone.
        using var ranked = frame.Has<Hero>(invokerEntityRef)
            ? GetSortedHitCentersByImportance(frame, eligible.Items, position, range)
            : PhysicUtils.GetHitCentersSortedOverDistance(frame, eligible.Items, position, false, range);
        var count = 0;
        foreach (var (who, center) in ranked)
        {
            if (count == AutoAimCandidates.Length)
                break;
            // The invoker can be among its own hits. It is passed over before count rises, so it
            // takes up no slot.
            if (who == invokerEntityRef)
                continue;
            targets[count] = new TS_TargetInfo { entityRef = who, targetPosition = center };
            // FileLooks files a line only for scheduled slots, which is how it passes over the
            // empty ones.
            targets[count++].physicQueryIndex.Schedule();
        }
        // With no candidate the request is done in this same tick, and the result points along the
        // aim without a target.
        if (count > 0)
            currentJob = VisibleEnemyInRangeCurrentJob.Raycasts;
        else
            SetResult(aimDirection.OnGround, EntityHandle.None);
    }

    /// <summary>Marks every visible candidate, not only the chosen one: the vision sensors read the whole list.</summary>
    private void ChooseVisible(Frame frame)
    {
        var first = -1;
        for (var i = 0; i < AutoAimCandidates.Length && targets[i].entityRef.IsValid; i++)
        {
            // The line stops at its first obstacle, so a count of zero means a clear view.
            targets[i].isAttackable = frame.Physics.Hits(targets[i].physicQueryIndex.VerboseRead(frame)).Count == 0;
            if (targets[i].isAttackable && first < 0)
                first = i;
        }
        // When every candidate is hidden, the zero direction leaves a default result. The aim is
        // not used here, unlike when there was no candidate at all.
        if (first < 0)
            SetResult(FixedVec3.Zero, EntityHandle.None);
        else
            SetResult(targets[first].targetPosition - position, targets[first].entityRef);
    }

    private void SetResult(FixedVec3 direction, EntityHandle chosen)
    {
        skillTargetingRequestState = SkillTargetingRequestState.Done;
        target = chosen;
        result = ToShareOfRange(direction, range);
        ClearPhysicQueryIndexes();
    }

    /// <summary>
    /// Only the queries are cleared. The entities, positions and isAttackable marks stay in targets
    /// for later readers.
    /// </summary>
    private void ClearPhysicQueryIndexes()
    {
        sphereOverlapQueryIndex.Clear();
        foreach (ref var candidate in (Span<TS_TargetInfo>)targets)
            candidate.physicQueryIndex.Clear();
    }
}
