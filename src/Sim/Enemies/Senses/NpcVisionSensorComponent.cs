namespace Cairnfall.Sim;

public partial struct NpcVisionSensorComponent : IComponent, IExternalAiSensor
{
    public int mask;
    public Fixed visionRadius;
    public FixedVec3 weaponOffset;

    /// <summary>The result of the latest scan.</summary>
    [Owned] public FrameListPtr<VisionSensorData> enemiesInVision;

    /// <summary>An index into enemiesInVision; -1 when targeting chose none of them.</summary>
    public int indexOfEnemyChosenByTS;
    public int enemiesInVisionCount;

    /// <summary>Runs from one scan to the next; without a duration the sensor scans every tick.</summary>
    public Timer cooldownTimer;

    /// <summary>No rule uses it: the targeting request holds the query.</summary>
    public PhysicQueryIndex physicQueryIndex;

    public void Initialize(Frame frame, Fixed visionRadius, int mask, FixedVec3 weaponOffset, Fixed cooldown)
    {
        this.visionRadius = visionRadius;
        this.mask = mask;
        this.weaponOffset = weaponOffset;
        SensorScan.Prepare(frame, ref cooldownTimer, cooldown);
    }

    public void PrePhysicsUpdate(Frame frame, EntityHandle entityRef) =>
        SensorScan.BeginIfDue(frame, entityRef, ref cooldownTimer, weaponOffset.Y, visionRadius, mask);

    public void PostPhysicsUpdate(Frame frame, EntityHandle entityRef)
    {
        if (!SensorScan.TryFinish(frame, entityRef, mask, out var answer))
            return;
        var seen = frame.JexResolveList(enemiesInVision);
        seen.Clear();
        indexOfEnemyChosenByTS = -1;
        foreach (ref readonly var target in (ReadOnlySpan<TS_TargetInfo>)answer.targets)
        {
            if (!target.entityRef.IsValid)
                continue;
            if (target.entityRef == answer.target)
                indexOfEnemyChosenByTS = seen.Count;
            seen.Add(VisionSensorData.Of(target));
        }
        enemiesInVisionCount = seen.Count;
    }

    /// <summary>The line to the enemy was free at the latest scan.</summary>
    public readonly bool CanAttack(Frame frame, EntityHandle enemy)
    {
        foreach (ref readonly var seen in frame.JexResolveList(enemiesInVision))
        {
            if (seen.entityRef == enemy)
                return seen.isPossibleToAttack;
        }
        return false;
    }

    public readonly int CountAttackable(Frame frame)
    {
        var count = 0;
        foreach (ref readonly var seen in frame.JexResolveList(enemiesInVision))
            count += seen.isPossibleToAttack ? 1 : 0;
        return count;
    }
}

public struct VisionSensorData
{
    public EntityHandle entityRef;
    [WorldPosition] public FixedVec3 enemyPosition;
    public FrameBool isPossibleToAttack;

    /// <summary>No rule uses it.</summary>
    public Fixed power;

    internal static VisionSensorData Of(in TS_TargetInfo target) =>
        new() { entityRef = target.entityRef, enemyPosition = target.targetPosition, isPossibleToAttack = target.isAttackable };
}
