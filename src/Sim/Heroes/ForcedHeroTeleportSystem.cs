namespace Cairnfall.Sim;

/// Brings heroes who stay behind to the others.
public sealed class ForcedHeroTeleportSystem : TickSystem, ISignalGateTraversedByHero
{
    public override void Update(Frame frame) { }

    public void GateTraversedByHero(Frame frame, EntityHandle gateRef, EntityHandle heroRef) { }
}
