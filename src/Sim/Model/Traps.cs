namespace Cairnfall.Sim;

public enum EnviroMechanicId
{
    Spikes = 0,
    Lava = 1,
    UniversalDestructible = 2,
    ExplosiveBarrel = 3,
    GuidanceEnviro = 4,
    Saw = 5,
    CapturePoint = 6,
    ExplosiveCrate = 7,
    ExplosiveBomb = 8,
    FallingMeteor = 9,
    DummyObject = 10,
}

/// What all mechanics of the map share. The kind's own component lies beside it.
public partial struct EnviroMechanic : IComponent
{
    public EnviroMechanicId enviroMechanicId;
    public FrameBool initialized;
    public int moduleIndex;

    /// Drawn for the module when the mechanic was created.
    public int level;
}

public enum LavaState { Cooldown = 0, PreWarm = 1, On = 2 }

public partial struct Lava : IComponent
{
    /// Seconds more in the first quiet phase, so that neighbours burn in turn.
    public Fixed phaseDelay;
    public Fixed preWarmDuration;
    public Fixed OnDuration;
    public Fixed cooldown;
    public Fixed damage;
    public Timer stateTimer;
    public Timer damageTimer;
    public LavaState state;
    public Fixed colliderSize;
    public PhysicQueryIndex attackQueryIndex;
}

/// Runs along a path and cuts whoever stands there.
public partial struct Saw : IComponent
{
    /// Its own one counts, not the mechanic's.
    public int level;
    public FrameBool initialized;
    public Fixed damage;
    public Fixed collisionRadius;
    public Fixed pushTime, pushMomentum;

    /// Seconds before it hurts the same victim again.
    public Fixed damageInterval;
    public PhysicQueryIndex physicIndex;

    /// Written as offsets from the saw, places in the world once it is initialised.
    [WorldPosition] public FrameListPtr<FixedVec3> targetPoints;
    public FrameDictionaryPtr<EntityHandle, Timer> DamageHistory;
    public Fixed movementSpeed;
    public Fixed phaseDelay;
    public Timer phaseDelayTimer;

    /// From one point to the next, 0 to 1.
    public Fixed movingProgress;
    public int pointIndex;
    public FrameBool movingForward;
    public int targetIndex;
    [WorldPosition] public FixedVec3 achivedPoint;
    [WorldPosition] public FixedVec3 targetPoint;
}

public partial struct Spikes : IComponent
{
    public Fixed damage;

    /// Seconds from a step on them to the sting.
    public Fixed damageDelay;
    public Fixed cooldown;
    public Timer damageDelayTimer;
    public Timer cooldownTimer;
    public FrameBool markedAsObstacle;
}

/// A way that is pointed out to heroes.
public partial struct GuidanceEnviro : IComponent
{
    public FixedVec2 entranceDirection;
}
