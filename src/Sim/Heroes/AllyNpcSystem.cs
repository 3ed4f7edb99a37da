namespace Cairnfall.Sim;

/// Keeps the helpers of heroes at their side while they last.
public sealed class AllyNpcSystem : TickSystem, ISignalGateTraversedByHero, ISignalLivingObjectDied
{
    public override void Update(Frame frame) { }

    public void GateTraversedByHero(Frame frame, EntityHandle gateRef, EntityHandle heroRef) { }

    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType) { }
}
