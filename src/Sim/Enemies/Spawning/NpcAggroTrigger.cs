namespace Cairnfall.Sim;

/// <summary>Wakes enemies when a hero walks in for the first time.</summary>
public partial struct NpcAggroTrigger : IComponent
{
    /// <summary>Module-local in the template, match-wide once initialised; negative for none.</summary>
    public int _triggerId;
    public FrameBool enabled;

    public readonly int NpcAggroTriggerId => _triggerId;

    public void InitNpcAggroTriggerId(int moduleIndex) => _triggerId = FrameUtils.ConvertLocalIdToGlobal(moduleIndex, _triggerId);
}

/// <summary>Wakes the enemies of a trigger when a hero enters it. A trigger fires once; its enemies that spawn later start awake.</summary>
public sealed class AggroTriggerSystem : SignalOnlySystem, ISignalNpcAggroTriggerEnter, ISignalDynamicMapReloaded
{
    public override void OnInit(Frame frame)
    {
        frame.Global.npcAggroTriggers = frame.JexAllocateDictionary(frame.Global.npcAggroTriggers, 8).Ptr;
        foreach (var (entity, trigger, transform) in frame.Each<NpcAggroTrigger, SimTransform>())
            Initialize(frame, entity, ref trigger.Value, transform.Value.Position);
    }

    public void DynamicMapReloaded(Frame frame, DynamicMapData dynamicMap)
    {
        foreach (var entity in frame.JexResolveHashSet(dynamicMap.createdMapEntities))
        {
            if (frame.TryGet<NpcAggroTrigger>(entity, out var trigger) && frame.TryGet<SimTransform>(entity, out var transform))
                Initialize(frame, entity, ref trigger.Value, transform.Value.Position);
        }
    }

    public void NpcAggroTriggerEnter(Frame frame, EntityHandle heroRef, EntityHandle triggerRef, ref NpcAggroTrigger trigger)
    {
        if (trigger.enabled)
            return;
        trigger.enabled = true;
        EnableAggression(frame, trigger.NpcAggroTriggerId);
    }

    public static void EnableAggression(Frame frame, int aggroTriggerId)
    {
        foreach (var npc in frame.FilterAlive<Npc>())
        {
            if (npc.Value.aggroData.aggroTriggerId == aggroTriggerId)
                frame.Signals.NpcAgression(npc.Entity);
        }
    }

    public static bool IsTriggerEnabled(Frame frame, int aggroTriggerId) =>
        frame.Resolve(frame.Global.npcAggroTriggers).TryGet(aggroTriggerId, out var triggerRef)
        && frame.TryGet<NpcAggroTrigger>(triggerRef, out var trigger) && trigger.Value.enabled;

    /// <summary>When a module is loaded again, its new trigger entity replaces the old one in the global table.</summary>
    private static void Initialize(Frame frame, EntityHandle entity, ref NpcAggroTrigger trigger, FixedVec3 position)
    {
        if (frame.TryGetGlobalMapModuleIndex(position, out var moduleIndex))
            trigger.InitNpcAggroTriggerId(moduleIndex);
        if (trigger.NpcAggroTriggerId >= 0)
            frame.JexResolveDictionary(frame.Global.npcAggroTriggers).Set(trigger.NpcAggroTriggerId, entity);
    }
}
