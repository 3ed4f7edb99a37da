namespace Cairnfall.Sim;

public struct NpcVisionSensorComponent : IComponent, IExternalAiSensor
{
    public int mask;
    public Fixed visionRadius;
    public FixedVec3 weaponOffset;
    public PhysicQueryIndex physicQueryIndex;

    /// The result of the latest scan.
    public FrameListPtr<VisionSensorData> enemiesInVision;

    /// -1 when targeting chose none of them.
    public int indexOfEnemyChosenByTS;
    public int enemiesInVisionCount;

    /// Runs from one scan to the next; without a duration the sensor scans every tick.
    public Timer cooldownTimer;

    private const int Expected = 8;

    /// The first scan comes after the cooldown.
    public void Initialize(Frame frame, Fixed visionRadius, int mask, FixedVec3 weaponOffset, Fixed cooldown)
    {
        this.visionRadius = visionRadius;
        this.mask = mask;
        this.weaponOffset = weaponOffset;
        if (enemiesInVision.IsNull)
            enemiesInVision = frame.AllocateList<VisionSensorData>(Expected).Ptr;
        if (cooldown != 0)
            cooldownTimer.SetAndStartTimer(frame, cooldown);
    }

    /// An entity holds one targeting request at a time, so the sensor waits while another one is open.
    public void PrePhysicsUpdate(Frame frame, EntityHandle entityRef)
    {
        if ((cooldownTimer.IsSetup() && !cooldownTimer.IsCountingCompleted(frame))
            || frame.Has<TS_VisibleEnemyOrClosestDestructible>(entityRef) || !frame.TryGet<SimTransform>(entityRef, out var transform))
            return;
        var eye = transform.Value.Position + FixedVec3.Up * weaponOffset.Y;
        frame.Set(entityRef, new TS_VisibleEnemyOrClosestDestructible(eye, visionRadius, entityRef, mask, FixedVec2.Zero, 0));
        if (cooldownTimer.IsSetup())
            cooldownTimer.StartTimer(frame);
    }

    public void PostPhysicsUpdate(Frame frame, EntityHandle entityRef)
    {
        if (!frame.TryGet<TS_VisibleEnemyOrClosestDestructible>(entityRef, out var found)
            || found.Value.skillTargetingRequestState != SkillTargetingRequestState.Done || found.Value.mask != mask)
            return;
        ref var request = ref found.Value;
        var seen = frame.JexResolveList(enemiesInVision);
        seen.Clear();
        indexOfEnemyChosenByTS = -1;
        foreach (ref readonly var target in (ReadOnlySpan<TS_TargetInfo>)request.targets)
        {
            if (!target.entityRef.IsValid)
                continue;
            if (target.entityRef == request.target)
                indexOfEnemyChosenByTS = seen.Count;
            seen.Add(new VisionSensorData
            {
                entityRef = target.entityRef, enemyPosition = target.targetPosition, isPossibleToAttack = target.isAttackable,
            });
        }
        enemiesInVisionCount = seen.Count;
        frame.Remove<TS_VisibleEnemyOrClosestDestructible>(entityRef);
    }

    /// The line to the enemy was free at the latest scan.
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

    internal void FreeMemory(Frame frame)
    {
        if (!enemiesInVision.IsNull)
            frame.JexFreeList(enemiesInVision);
        enemiesInVision = default;
    }
}

public struct VisionSensorData
{
    public EntityHandle entityRef;
    [WorldPosition] public FixedVec3 enemyPosition;
    public FrameBool isPossibleToAttack;
    public Fixed power;
}
