namespace Cairnfall.Sim;

/// Nobody is hurt in the start room and on perk bridges.
public sealed class SafeAreaInvincibilitySystem : SignalOnlySystem,
    ISignalGateTriggerExit, ISignalHeroInitialized, ISignalHeroForcedTeleport
{
    public void GateTriggerExit(Frame frame, EntityHandle characterRef, EntityHandle gateRef, ref Gate gate) { }

    public void HeroInitialized(Frame frame, EntityHandle entity, Hero hero) { }

    public void HeroForcedTeleport(Frame frame, EntityHandle owner, FixedVec3 position, EntityHandle gateEntityRef) { }
}
