namespace Cairnfall.Sim;

/// <summary>An area that damages and pushes everything inside once, after a delay.</summary>
public partial struct InstantDamageAOE : IComponent
{
    public Timer cooldownTimer;
    public PhysicQueryIndex physicIndex;
    public InstantDamageAOEStruct parameters;
    public DamageType damageType;

    /// <summary>No rule uses it.</summary>
    public FrameBool initialized;
}

public partial struct InstantDamageAOEStruct
{
    public Fixed pushTime, pushMomentum;
    public Fixed damage;

    /// <summary>Seconds until the blast.</summary>
    public Fixed cooldown;

    /// <summary>Layers of the victims.</summary>
    public int mask;

    /// <summary>Does not turn with the entity.</summary>
    public SimShape shape;

    /// <summary>The blast destroys the area's entity.</summary>
    public FrameBool destroyEntity;
    public FrameBool isExplosion;
}

/// <summary>The blast lands one tick after the delay has passed.</summary>
public sealed class InstantDamageAOESystem : BaseAOESystem<InstantDamageAOE>
{
    protected override void OnCreated(Frame frame, ref InstantDamageAOE area)
    {
        if (area.cooldownTimer.IsNotStarted())
            area.cooldownTimer.SetAndStartTimer(frame, area.parameters.cooldown);
    }

    protected override void PrePhysicsUpdate(Frame frame, FixedVec3 center, ref InstantDamageAOE area)
    {
        if (area.physicIndex.IsScheduled)
            area.physicIndex.SetIndex(frame, frame.Physics.FileOverlap(
                area.parameters.shape, center, FixedQuat.Identity, area.parameters.mask));
    }

    protected override void Update(Frame frame, EntityHandle entity, FixedVec3 center, ref InstantDamageAOE area)
    {
        if (area.cooldownTimer.IsCountingCompleted(frame))
        {
            area.cooldownTimer.StopTimer();
            area.physicIndex.Schedule();
        }
        else if (area.physicIndex.IsReadyToRead(frame))
        {
            HandlePhysicsResults(frame, entity, center, ref area);
            frame.Events.ExplosiveAoeExplode(entity);
            DestroyEffect(frame, entity, area.parameters);
        }
    }

    private static void HandlePhysicsResults(Frame frame, EntityHandle entity, FixedVec3 center, ref InstantDamageAOE area)
    {
        new Attack(AggressorOf(frame, entity), area.parameters.damage, area.damageType)
            .AddMultipleTargets(frame.Physics.Hits(area.physicIndex.VerboseRead(frame)))
            .SetExplosionMarker(area.parameters.isExplosion)
            .AddPushSource(center, area.parameters.pushMomentum, area.parameters.pushTime)
            .Perform(frame);
        area.physicIndex.Clear();
    }

    private static void DestroyEffect(Frame frame, EntityHandle entity, in InstantDamageAOEStruct parameters)
    {
        if (!parameters.destroyEntity)
        {
            RemoveArea(frame, entity);
            return;
        }
        frame.Events.ControlledDestruction(entity);
        if (frame.Has<DestructibleObject>(entity))
        {
            frame.Signals.DestructibleObjectDestroyed(entity);
            DestructibleObject.Destruct(frame, entity);
        }
        else
            frame.Destroy(entity);
    }
}
