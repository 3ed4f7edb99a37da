namespace Cairnfall.Sim;

public enum SpellId
{
    None = 0,
    RainOfArrows = 101,
    Jump = 201,
    TrollBossTrap = 301,
    FrogJump = 401,
    FireBall = 501,
    IceField = 502,
    IceBomb = 503,
    GolemSpell = 601,
    TreantRootsSpell = 701,
}

/// What all spells of heroes share. The spell's own component lies beside it, on the same entity.
public partial struct SpellScroll : IComponent
{
    public Timer castCooldown;
    public Fixed level;
    public AssetId<SpellConfig> spellConfig;
    public AimSlowdown aimSlowdown;

    /// The hero.
    public EntityHandle invoker;
    public EntityHandle scrollEntityRef;
    public PointerType pointerType;

    /// Of the cast that is being made.
    public NullVector3 attackDirection;

    /// Seconds that the next cooldown takes.
    public Fixed currentCooldown;
    public Fixed spellRange;
    public Fixed spellRadius;
    public SpellId spellId;
}

public partial struct FireBallScroll : IComponent
{
    public Fixed damage;
    public Fixed explosionRadius;
    public Fixed pushTime, pushMomentum;

    /// How far ahead of the hero the ball begins.
    public Fixed zOffset;
    public AssetId fireBallProjectile;
}

public partial struct IceBombScroll : IComponent
{
    public Fixed delay;
    public Fixed Damage;
    public AssetId iceBombProjectile;
}

public partial struct IceFieldScroll : IComponent
{
    public Fixed delay;
    public Fixed slowDuration;

    /// In percent.
    public Fixed slowValue;
    public DamageOverTime damageOverTime;
}

public partial struct JumpScroll : IComponent
{
    public Fixed damage;

    /// Of the arc in its middle.
    public Fixed height;
    public Fixed duration;
    public Fixed pushTime, pushMomentum;
    public Fixed maxObstacleHeight;
    public Fixed stunDuration;
}

public partial struct RainOfArrowsScroll : IComponent
{
    public DamageOverTime damageOverTime;
    public Fixed delay;
}

public partial struct GolemSpellScroll : IComponent
{
    public Timer castTime;
}
