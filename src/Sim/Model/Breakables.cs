namespace Cairnfall.Sim;

public enum DestructibleId { None = 0, BasicCrate = 1, HealthCrate = 2, Pile = 3 }

public partial struct DestructibleObject : IComponent
{
    public DestructibleId id;
    public Fixed health;
}

/// Barrel, crate or bomb.
public partial struct ExplosiveObject : IComponent
{
    public FrameBool initialized;
    public Fixed damage;
    public Timer cooldownTimer;
    public PhysicQueryIndex physicIndex;
    public Fixed collisionRadius;
    public Fixed pushTime, pushMomentum;

    /// It bursts once.
    public FrameBool triggered;
    public SimRandom RngSession;

    /// Seconds from the trigger to the blast. A bomb draws them between the two bounds.
    public Fixed cooldown;
    public Fixed waitingCooldownMin, waitingCooldownMax;
    public int componentCounter;
    public FrameBool triggerAfterInit;
}

public enum DummyObjectId { None = 0, LuxuryChest = 1, Dummy = 2 }

/// Something to hit that does not hit back.
public partial struct DummyObject : IComponent
{
    public DummyObjectId dummyObjectId;

    /// The first so many hits are paid.
    public int numberOfRewardedHits;
    public int hitCount;

    /// Of the latest hit.
    public Fixed hitDamage;

    /// Asked once a hit is counted: it was worth something.
    public readonly bool IsRewardedHit => numberOfRewardedHits >= hitCount;
}

/// Nobody aims at it.
public partial struct NonTargetableObject : IComponent;
