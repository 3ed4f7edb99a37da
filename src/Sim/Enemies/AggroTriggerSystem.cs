namespace Cairnfall.Sim;

/// Wakes enemies when a hero comes too close.
public sealed class AggroTriggerSystem : SignalOnlySystem, ISignalNpcAggroTriggerEnter, ISignalDynamicMapReloaded
{
    public void NpcAggroTriggerEnter(Frame frame, EntityHandle heroRef, EntityHandle triggerRef, ref NpcAggroTrigger trigger) { }

    public void DynamicMapReloaded(Frame frame, DynamicMapData dynamicMap) { }
}
