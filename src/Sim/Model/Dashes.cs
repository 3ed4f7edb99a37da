namespace Cairnfall.Sim;

/// A hero's dash. A charge comes back after each cooldown.
public partial struct DashAbility : IComponent
{
    public int maxStacks;
    public int remainingStacks;

    /// Seconds that a charge takes to come back.
    public Fixed currentCooldown;
    public Timer dashCooldown;
    public Fixed level;

    /// The hero.
    public EntityHandle owner;
    public EntityHandle abilityEntityRef;
    public AssetId<DashConfig> dashConfig;
    public PointerType pointerType;
    public Fixed range;
    public Fixed duration;

    /// Of a dash that was asked for and not made yet.
    public NullVector3 dashDirection;
}

/// Travels with a dashing hero and ends with the dash.
public partial struct DashEffect : IComponent
{
    public Timer durationTimer;
    public EntityHandle abilityEntityRef;
    public FixedVec3 direction;
    [WorldPosition] public FixedVec3 sourcePosition;
    public PhysicQueryIndex overlapIndex;
    public Fixed distance;
    public FixedVec3 movement;
}

public partial struct JumpTargetMemory : IComponent
{
    /// Where the last jump landed.
    [WorldPosition] public NullVector3 lastJumpPosition;
}
