namespace Cairnfall.Sim;

/// <summary>A line across the first match's map, at which a lesson begins or ends.</summary>
public partial struct TutorialTrigger : IComponent
{
    /// <summary>Module-local in the template, match-wide once initialised.</summary>
    public TutorialTriggerId triggerId;

    /// <summary>Set once the trigger has fired.</summary>
    public FrameBool enabled;
}

/// <summary>Raises an event when a hero enters a tutorial trigger; each trigger fires once.</summary>
public sealed class TutorialTriggerSystem : SignalOnlySystem, ISignalDynamicMapReloaded, ITriggerEnter
{
    public override void OnInit(Frame frame)
    {
        foreach (var (_, trigger, transform) in frame.Each<TutorialTrigger, SimTransform>())
            MakeIdGlobal(frame, ref trigger.Value, transform.Value.Position);
    }

    public void DynamicMapReloaded(Frame frame, DynamicMapData dynamicMap)
    {
        foreach (var entity in frame.JexResolveHashSet(dynamicMap.createdMapEntities))
        {
            if (frame.TryGet<TutorialTrigger>(entity, out var trigger) && frame.TryGet<SimTransform>(entity, out var transform))
                MakeIdGlobal(frame, ref trigger.Value, transform.Value.Position);
        }
    }

    public void OnTriggerEnter(Frame frame, in Contact contact)
    {
        if (!frame.TryGet<TutorialTrigger>(contact.Entity, out var trigger) || !frame.Has<Hero>(contact.Other) || trigger.Value.enabled)
            return;
        trigger.Value.enabled = true;
        frame.Events.HeroOverlappedTutorialTrigger(contact.Entity, trigger.Value.triggerId);
    }

    private static void MakeIdGlobal(Frame frame, ref TutorialTrigger trigger, FixedVec3 position)
    {
        if (frame.TryGetGlobalMapModuleIndex(position, out var moduleIndex))
            trigger.triggerId = (TutorialTriggerId)FrameUtils.ConvertLocalIdToGlobal(moduleIndex, (int)trigger.triggerId);
    }
}
