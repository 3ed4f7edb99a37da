namespace Cairnfall.Sim;

/// Notices who walks through gates, and opens and shuts them.
public sealed class GateSystem : SignalOnlySystem,
    ISignalGateTriggerExit, ISignalGateTriggerEnter, ISignalHeroInitialized, ISignalHeroForcedTeleport, ISignalDynamicMapReloaded,
    ISignalHeroPerkActivated, ISignalHeroPerkActivationSkipped, IComponentAdded<Gate>
{
    public void GateTriggerExit(Frame frame, EntityHandle characterRef, EntityHandle gateRef, ref Gate gate) { }

    public void GateTriggerEnter(Frame frame, EntityHandle characterRef, EntityHandle gateRef, ref Gate gate) { }

    public void HeroInitialized(Frame frame, EntityHandle entity, Hero hero) { }

    public void HeroForcedTeleport(Frame frame, EntityHandle owner, FixedVec3 position, EntityHandle gateEntityRef) { }

    public void DynamicMapReloaded(Frame frame, DynamicMapData dynamicMap) { }

    public void HeroPerkActivated(Frame frame, EntityHandle hero, HeroPerkId type) { }

    public void HeroPerkActivationSkipped(Frame frame, EntityHandle hero) { }

    public void OnAdded(Frame frame, EntityHandle entity, ref Gate gate) { }
}
