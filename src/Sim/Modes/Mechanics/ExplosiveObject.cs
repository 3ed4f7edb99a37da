using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>A powder barrel, a powder crate or a bomb.</summary>
public partial struct ExplosiveObject : IComponent
{
    public FrameBool initialized;
    public Fixed damage;
    public Timer cooldownTimer;
    public Fixed collisionRadius;
    public Fixed pushTime, pushMomentum;

    /// <summary>Set by the first trigger; an object explodes only once.</summary>
    public FrameBool triggered;
    public SimRandom RngSession;

    /// <summary>Seconds from the trigger to the blast. A bomb draws them from waitingCooldownMin to waitingCooldownMax.</summary>
    public Fixed cooldown;
    public Fixed waitingCooldownMin, waitingCooldownMax;

    // No rule uses these: the blast is an area with a query of its own.
    public PhysicQueryIndex physicIndex;
    public int componentCounter;
    public FrameBool triggerAfterInit;

    /// <summary>Lights the fuse; a burning one is left alone. The blast is an area on this entity, which destroys it.</summary>
    public void TriggerExplosion(Frame frame, EntityHandle entity)
    {
        if (triggered)
            return;
        triggered = true;
        AddAvoidanceObstacle(frame, entity);
        var blast = new InstantDamageAOEStruct
        {
            shape = SimShape.Sphere(collisionRadius),
            mask = TrapLayers.Everything,
            damage = damage,
            cooldown = cooldown,
            pushMomentum = pushMomentum,
            pushTime = pushTime,
            isExplosion = true,
            destroyEntity = true,
        };
        AOEFactory.CreateInstantDamageAOE(frame, entity, blast, DamageType.EnviroMechanic);
        frame.Events.ExplosiveObjectTriggered(entity, cooldown, collisionRadius);
    }

    public readonly void AddAvoidanceObstacle(Frame frame, EntityHandle entity) =>
        frame.Set(entity, new NavAvoidanceObstacle { Active = true, Radius = collisionRadius, Layer = TrapLayers.Obstacle });

    /// <summary>Takes the values of the blast from the parameters and waits for the first hit. The fuse is in seconds.</summary>
    public void Arm(in LevelNumbers numbers, Fixed fuse)
    {
        cooldown = fuse;
        damage = numbers[Damage];
        collisionRadius = numbers[CollisionRadius];
        pushMomentum = numbers[PushMomentum];
        pushTime = numbers[PushTime];
        initialized = true;
        triggered = false;
    }
}

/// <summary>A powder barrel: the first hit lights a fuse of fixed length.</summary>
internal class ExplosiveBarrelSystem : BaseEnviroMechanicSystem<ExplosiveObject>
{
    protected override void Initialize(Frame frame, EntityHandle entity, ref ExplosiveObject explosive, in EnviroMechanic mechanic)
    {
        var numbers = NumbersOf(frame, mechanic);
        explosive.Arm(numbers, numbers[Cooldown]);
    }
}

/// <summary>A powder crate: a barrel with parameters of its own.</summary>
internal sealed class ExplosiveCrateSystem : ExplosiveBarrelSystem;

/// <summary>A bomb draws the length of its fuse. Bombs of the same tick draw the same.</summary>
internal sealed class ExplosiveBombSystem : BaseEnviroMechanicSystem<ExplosiveObject>
{
    protected override void Initialize(Frame frame, EntityHandle entity, ref ExplosiveObject bomb, in EnviroMechanic mechanic)
    {
        var numbers = NumbersOf(frame, mechanic);
        bomb.RngSession = new SimRandom(frame.RuntimeConfig.Seed + frame.Number);
        bomb.waitingCooldownMin = numbers[CooldownMin];
        bomb.waitingCooldownMax = numbers[CooldownMax];
        bomb.Arm(numbers, bomb.RngSession.NextFixed(bomb.waitingCooldownMin, bomb.waitingCooldownMax));
    }
}
