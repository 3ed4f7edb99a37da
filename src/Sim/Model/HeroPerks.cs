namespace Cairnfall.Sim;

public enum HeroPerkId
{
    None = 0,
    LessDamageAfterDash = 1,
    MovementSpeedAfterDash = 2,
    NullShield = 3,
    SkillCooldownDecrease = 4,
    EnergyOrbAfterKill = 5,
    Evasion = 6,
    DamageReturn = 7,
    AdditionalDashStack = 8,
    LifeSteal = 9,
    PermanentLifeBoost = 10,
    WaveAfterDamage = 11,
    MoreDamage = 12,
    MoreAttackSpeed = 13,
    MoreHp = 14,
    ArrowRicochet = 15,
    DoubleArrowShot = 16,
    ArrowsShotOnDash = 17,
    SpecialAlsoStuns = 18,
    HeroRageOnLowHp = 19,
    HeroResurrection = 20,
    InfiniteMana = 21,
    InfiniteLaserBeam = 22,
    LaserSlowsDown = 23,
    TrapResistance = 24,
    StackingShield = 25,
    ExplosiveArrows = 26,
    LaserReflect = 27,
    ExplodingCorpse = 28,
    RiseFromDead = 29,
    NeverEndingLife = 30,
    ShieldedAlly = 31,
    LivingShield = 32,
}

/// Which perks a hero holds, was offered and may still be offered.
public partial struct HeroPerksComponent : IComponent
{
    public EntityHandle hero;

    /// Also of perks that ended.
    public FrameDictionaryPtr<HeroPerkId, PerkData> perksData;
    public int heroPerkCount;

    /// The altar whose question is open.
    public EntityHandle activeRandomizerRef;
    public FrameHashSetPtr<EntityHandle> visitedPerkRandomizers;

    /// Picked in this match, in this order.
    public FrameListPtr<HeroPerkId> currentHeroPerkIdChoice;

    /// What the open question offers.
    public FrameListPtr<HeroPerkId> setOfPerksToChooseFrom;

    /// Values of HeroPerkId.
    public FrameHashSetPtr<int> blackList;

    /// Picks for players who take too long.
    public SimRandom rng;
    public Timer maxTimeToPickPerk;
}

public partial struct PerkData
{
    public FrameBool active;

    /// At the perk's level, together with what its rule remembers.
    public FrameDictionaryPtr<ParameterType, Fixed> parameters;
    public int perkLevel;
}

/// An altar where heroes choose perks.
public partial struct PerkRandomizer : IComponent
{
    public int perkCount;
    public Timer forceVisitPerkRandomizerTimer;
    public Timer allHeroesHintTimer;
}

public partial struct WaveAfterDamage : IComponent
{
    public PhysicQueryIndex physicIndex;
    [WorldPosition] public FixedVec3 heroPosition;
    public Fixed sphereRadius;
    public Fixed damage;
    public FrameBool canPush;
}
