/*
 * Keeps a list of enemies for a bot, and the index of the one that targeting chose. After
 * Initialize, a scan spans the physics step: PrePhysicsUpdate begins it when the cooldown allows,
 * and PostPhysicsUpdate sorts the answer into the list. In ticks without an answer the previous
 * list, index and count stay as they are.
 */
namespace Cairnfall.Sim;

/// <summary>The enemies that a bot sees and can walk to. The fields mean the same as in NpcVisionSensorComponent.</summary>
public partial struct BotVisionSensorComponent : IComponent, IExternalAiSensor
{
    public int mask;
    public Fixed visionRadius;
    public FixedVec3 weaponOffset;
    public PhysicQueryIndex physicQueryIndex;
    [Owned] public FrameListPtr<VisionSensorData> enemiesInVision;
    /// <summary>
    /// An index into enemiesInVision, or -1 for none. It is valid only for the list built by the
    /// same scan.
    /// </summary>
    public int indexOfEnemyChosenByTS;
    public int enemiesInVisionCount;
    public Timer cooldownTimer;

    public void Initialize(Frame frame, Fixed visionRadius, int mask, FixedVec3 weaponOffset, Fixed cooldown)
    {
        this.visionRadius = visionRadius;
        this.mask = mask;
        this.weaponOffset = weaponOffset;
        SensorScan.Prepare(frame, ref cooldownTimer, cooldown);
    }

    /// <summary>
    /// An area id of -1 means that no room is locked.
    /// </summary>
    public static bool ThereIsActiveLockedArea(Frame frame) => frame.Global.activeLockedArea != -1;

    /// <summary>An empty record when targeting chose no enemy.</summary>
    public readonly VisionSensorData GetEnemyChosenByTS(Frame frame)
    {
        var seen = frame.JexResolveList(enemiesInVision);
        return indexOfEnemyChosenByTS >= 0 && indexOfEnemyChosenByTS < seen.Count ? seen[indexOfEnemyChosenByTS] : default;
    }

    /// <summary>A bot sees farther in a locked room, so that it finds the last enemy.</summary>
    public void PrePhysicsUpdate(Frame frame, EntityHandle entityRef)
    {
        if (!frame.TryGet<Bot>(entityRef, out var bot))
            return;
        // Only the scan is widened; visionRadius itself keeps its value, and AddNearOutsiders
        // relies on that.
        var range = ThereIsActiveLockedArea(frame) ? visionRadius * bot.Value.GetConfig(frame).visionModifierInLA : visionRadius;
        SensorScan.BeginIfDue(frame, entityRef, ref cooldownTimer, weaponOffset.Y, range, mask);
    }

    /// <summary>In a locked room, enemies that do not belong to it count only when none of its own is seen.</summary>
    public void PostPhysicsUpdate(Frame frame, EntityHandle entityRef)
    {
        if (!frame.TryGet<SimTransform>(entityRef, out var transform) || !SensorScan.TryFinish(frame, entityRef, mask, out var answer))
            return;
        var seen = frame.JexResolveList(enemiesInVision);
        seen.Clear();
        indexOfEnemyChosenByTS = -1;
        using var outsiders = frame.Rent<VisionSensorData>();
        foreach (ref readonly var target in (ReadOnlySpan<TS_TargetInfo>)answer.targets)
        {
            // Without a nav mesh the path result is null, which differs from NoPath, so only the
            // gates then decide.
            if (!target.entityRef.IsValid || !IsReachable(frame, transform.Value.Position, target.targetPosition))
                continue;
            // Outsiders leave the loop before the index is set. If targeting chose one, the index
            // stays -1, even when that enemy joins the list below.
            if (IsOutsider(frame, target.entityRef))
            {
                outsiders.Add(VisionSensorData.Of(target));
                continue;
            }
            // The count before the add is the index the enemy is about to get: with two in the
            // list, it becomes 2.
            if (target.entityRef == answer.target)
                indexOfEnemyChosenByTS = seen.Count;
            seen.Add(VisionSensorData.Of(target));
        }
        if (seen.Count == 0 && ThereIsActiveLockedArea(frame))
            AddNearOutsiders(frame, outsiders.Items, transform.Value.Position);
        // Taken last, so that it includes outsiders added above.
        enemiesInVisionCount = seen.Count;
    }

    private readonly void AddNearOutsiders(Frame frame, ReadOnlySpan<VisionSensorData> outsiders, FixedVec3 position)
    {
        var seen = frame.JexResolveList(enemiesInVision);
        foreach (ref readonly var enemy in outsiders)
        {
            // The scan may have used the wider range. With a radius of 10 and a modifier of 1.5 it
            // reaches 15, but an outsider at 12 is dropped here.
            if (FixedVec3.Distance(position, enemy.enemyPosition) < visionRadius)
                seen.Add(enemy);
        }
        SimLog.Log(frame, $"Add lower priority enemies :{seen.Count}");
    }

    /// <summary>Shut gates are tested separately, because the nav mesh leads through them.</summary>
    private static bool IsReachable(Frame frame, FixedVec3 from, FixedVec3 to) =>
        !GateSystem.IsShutBetween(frame, from, to)
        && frame.GetNavMesh()?.FindPath(from, to, frame.NavigationRegions) != PathResult.NoPath;

    /// <summary>
    /// With no locked room nobody is an outsider. In a locked one, an enemy without a
    /// LockedAreaEnemy mark counts as one, just like an enemy of another area.
    /// </summary>
    private static bool IsOutsider(Frame frame, EntityHandle enemy) =>
        ThereIsActiveLockedArea(frame)
        && !(frame.TryGet<LockedAreaEnemy>(enemy, out var mark) && mark.Value.lockedAreaId == frame.Global.activeLockedArea);
}
