namespace Cairnfall.Sim;

/// <summary>The crates and barrels that a bot could hit from where it stands.</summary>
public partial struct DestructibleSensorComponent : IComponent, IExternalAiSensor
{
    public int mask;
    public Fixed visionRadius;

    /// <summary>The result of the latest scan.</summary>
    [Owned] public FrameListPtr<DestructibleSensorData> entitiesInVision;
    public int healthCratesInVision;
    public Timer cooldownTimer;
    public FixedVec3 weaponOffset;

    /// <summary>An index into entitiesInVision. Keeps its value when targeting chose none of them.</summary>
    public int indexOfEDestructibleChosenByTS;

    /// <summary>The last health crate of the list, or else its last other DestructibleObject. Never a barrel.</summary>
    public DestructibleSensorData mostValuableDestructible;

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
        var seen = frame.JexResolveList(entitiesInVision);
        seen.Clear();
        healthCratesInVision = 0;
        mostValuableDestructible = default;
        foreach (ref readonly var target in (ReadOnlySpan<TS_TargetInfo>)answer.targets)
        {
            if (!target.entityRef.IsValid || !target.isAttackable)
                continue;
            if (target.entityRef == answer.target)
                indexOfEDestructibleChosenByTS = seen.Count;
            seen.Add(Rate(frame, target));
        }
    }

    private DestructibleSensorData Rate(Frame frame, in TS_TargetInfo target)
    {
        var thing = new DestructibleSensorData { entityRef = target.entityRef, position = target.targetPosition };
        if (!frame.TryGet<DestructibleObject>(target.entityRef, out var destructible))
            return thing;
        thing.destructibleId = destructible.Value.id;
        if (thing.destructibleId == DestructibleId.HealthCrate)
            healthCratesInVision++;
        if (thing.destructibleId == DestructibleId.HealthCrate || healthCratesInVision == 0)
            mostValuableDestructible = thing;
        return thing;
    }
}

public partial struct DestructibleSensorData
{
    public EntityHandle entityRef;
    [WorldPosition] public FixedVec3 position;
    public DestructibleId destructibleId;
}
