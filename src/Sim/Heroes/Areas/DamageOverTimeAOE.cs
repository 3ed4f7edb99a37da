/*
 * Runs an area that hurts its victims tick by tick. OnCreated prepares three timers;
 * PrePhysicsUpdate waits for the delay and files an overlap query whenever a tick is due; Update
 * reads the hits, gives out modifiers and damage, and ends the area when its duration is over. The
 * queryIndex in the component links the two phases.
 */
namespace Cairnfall.Sim;

/// <summary>An area that damages everything inside at every tick, and gives each victim its modifiers once.</summary>
public partial struct DamageOverTimeAOE : IComponent
{
    public Timer delayTimer;
    public Timer durationTimer;
    public Timer tickTimer;
    public PhysicQueryIndex queryIndex;
    public DamageOverTimeAOEStruct parameters;
    /// <summary>
    /// Freed with the component, as is hitEntities; AllAOESystem therefore removes this component
    /// whenever the AOEComponent goes.
    /// </summary>
    [Owned] public FrameListPtr<ModifierWithParameters> modifiersWithParametersList;

    /// <summary>Victims that have received the modifiers.</summary>
    [Owned] public FrameHashSetPtr<EntityHandle> hitEntities;
}

public partial struct DamageOverTimeAOEStruct
{
    /// <summary>Seconds until the first tick.</summary>
    public Fixed delay;
    public Fixed modifierDuration;
    public DamageOverTime damageOverTime;

    /// <summary>Layers of the victims.</summary>
    public int mask;

    /// <summary>Does not turn with the entity.</summary>
    public SimShape shape;

    /// <summary>The end of the area destroys its entity.</summary>
    public FrameBool destroyEntity;
}

/// <summary>A modifier that an area gives to its victims.</summary>
public struct ModifierWithParameters
{
    public ModifierType modifierType;
    [Owned] public FrameDictionaryPtr<ParameterType, Fixed> parameters;
}

public sealed class DamageOverTimeAOESystem : BaseAOESystem<DamageOverTimeAOE>
{
    protected override void OnCreated(Frame frame, ref DamageOverTimeAOE area)
    {
        // Only the delay starts now. The other two timers just receive their lengths, and
        // PrePhysicsUpdate starts them after the delay.
        area.delayTimer.SetAndStartTimer(frame, area.parameters.delay);
        area.durationTimer.SetTimer(area.parameters.damageOverTime.duration);
        area.tickTimer.SetTimer(area.parameters.damageOverTime.ticksFrequency);
    }

    protected override void PrePhysicsUpdate(Frame frame, FixedVec3 center, ref DamageOverTimeAOE area)
    {
        if (!area.delayTimer.IsCountingCompleted(frame))
            return;
        // The duration does not include the delay: with a delay of 1 and a duration of 3, the area
        // ends 4 seconds after its creation.
        if (area.durationTimer.IsNotStarted())
            area.durationTimer.StartTimer(frame);
        // A timer that has not started counts as due, so the first tick comes right after the
        // delay. With a duration of 3 and 2 ticks per second, the next follow every 0.5 seconds.
        if (!area.tickTimer.NotStartedOrCompleted(frame))
            return;
        area.tickTimer.StartTimer(frame);
        area.queryIndex.SetIndex(frame, frame.Physics.FileOverlap(area.parameters.shape, center, FixedQuat.Identity, area.parameters.mask));
    }

    protected override void Update(Frame frame, EntityHandle entity, FixedVec3 center, ref DamageOverTimeAOE area)
    {
        if (area.queryIndex.IsReadyToRead(frame))
            ApplyEffect(frame, entity, ref area);
        // Comes after ApplyEffect, so that hits which are ready in the last tick still count.
        if (area.durationTimer.IsCountingCompleted(frame))
            DestroyEffect(frame, entity, area.parameters);
    }

    private static void ApplyEffect(Frame frame, EntityHandle entity, ref DamageOverTimeAOE area)
    {
        var hits = frame.Physics.Hits(area.queryIndex.VerboseRead(frame));
        // Without this, the same hits could be applied again in the next update.
        area.queryIndex.Clear();
        // Modifiers go first, so they are already active when this tick's damage is dealt.
        foreach (ref readonly var hit in hits)
            ApplyModifiersOnce(frame, hit.Entity, area);
        var damage = area.parameters.damageOverTime;
        new Attack(AggressorOf(frame, entity), damage.damagePerTick, damage.damageType).AddMultipleTargets(hits).Perform(frame);
    }

    private static void ApplyModifiersOnce(Frame frame, EntityHandle victim, in DamageOverTimeAOE area)
    {
        var modifiers = frame.JexResolveList(area.modifiersWithParametersList);
        // Add stands last on purpose: it records a victim only when there are modifiers and a
        // component to take them, and it is false for one that was served before.
        if (modifiers.Count == 0 || !frame.TryGet<AllModifiersComponent>(victim, out var store)
            || !frame.JexResolveHashSet(area.hitEntities).Add(victim))
            return;
        foreach (var modifier in modifiers)
            store.Value.ActivateModifier(frame, modifier.modifierType, area.parameters.modifierDuration, modifier.parameters);
    }

    private static void DestroyEffect(Frame frame, EntityHandle entity, in DamageOverTimeAOEStruct parameters)
    {
        // Read before RemoveArea, which removes the component that holds these parameters.
        if (!parameters.destroyEntity)
        {
            RemoveArea(frame, entity);
            return;
        }
        frame.Events.ControlledDestruction(entity);
        frame.Destroy(entity);
    }
}
