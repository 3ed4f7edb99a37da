namespace Cairnfall.Sim;

public partial struct FireElemental : IComponent
{
    /// Runs from one burn to the next.
    public Timer timer;
    public EntityHandle target;
}

public partial struct IceElemental : IComponent;

public partial struct CorruptionElemental : IComponent
{
    /// With this health or less it falls.
    public Fixed healthThreshold;
    public EntityHandle aggressor;
    public EntityHandle target;
}

public partial struct ElectricElemental : IComponent
{
    public PhysicQueryIndex attackQueryIndex;
    public Timer timer;
    public EntityHandle target;
    [WorldPosition] public FrameListPtr<FixedVec3> targetsPos;
}

/// Lightning that jumps from one victim to the next.
public partial struct ElectricElementalArc : IComponent
{
    public int hitCount;
    public int maxHitCount;
    public Fixed damage;
    [WorldPosition] public FixedVec3 sourcePos;
    [WorldPosition] public FixedVec3 targetPos;
    public EntityHandle target;

    /// Seconds from choosing a target to hitting it.
    public Fixed arcJumpTime;
    public Fixed radius;
    public int mask;
    public Timer timer;
}
