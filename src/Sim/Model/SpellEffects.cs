namespace Cairnfall.Sim;

/// What a cast leaves in the world. The spell's own component lies beside it.
public partial struct SpellEffect : IComponent
{
    [WorldPosition] public FixedVec3 sourcePosition;
    [WorldPosition] public FixedVec3 targetPosition;
    public EntityHandle invoker;
    public EntityHandle scrollRef;
    public AssetId<SpellConfig> spellConfig;
}

/// Marks the second effect of a spell that has two.
public partial struct SubSpellEffect : IComponent;

public partial struct FireBallEffect : IComponent;

public partial struct IceBombEffect : IComponent;

public partial struct IceFieldEffect : IComponent;

public partial struct JumpEffect : IComponent
{
    public Timer moveTimer;

    /// Of the arc in its middle.
    public Fixed height;
}

public partial struct RainOfArrowsEffect : IComponent
{
    public Timer delayTimer;
    public Timer ticksTimer;
    public PhysicQueryIndex queryIndex;
    public int leftTicks;
}

public partial struct GolemSpellEffect : IComponent
{
    public Fixed duration;
    public PhysicQueryIndex queryIndex;
}

public partial struct FrogBossJumpEffect : IComponent
{
    public PhysicQueryIndex attackQueryIndex;
    public Fixed percentSize;
    public Fixed radius;
    public Fixed pushMomentum, pushTime;

    /// Seconds for which the landing place is marked.
    public Fixed showDuration;
    public Fixed stunDuration;
    public Fixed damage;
    public Timer delayTimer;
}

public partial struct TrollBossPileEffect : IComponent
{
    public Fixed radius;
    public Fixed pushMomentum, pushTime;

    /// Seconds for which the landing place is marked.
    public Fixed showDuration;
    public Fixed damage;
    public Timer delayTimer;
}

public partial struct TreantRootsSpellEffect : IComponent
{
    public Fixed delay;
    public PhysicQueryIndex attackQueryIndex;
    public Fixed radius;
    public Fixed damage;
    public Fixed rootDuration;
    public Timer delayTimer;
    public Timer rootTimer;
}
