namespace Cairnfall.Sim;

/// Brings fallen heroes back at the points where they fell.
public sealed class RespawnSystem : TickSystem, ISignalLivingObjectDied, ISignalCurrentLockedAreaFinished, ISignalForceRespawnHero
{
    public override void Update(Frame frame) { }

    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType) { }

    public void CurrentLockedAreaFinished(Frame frame) { }

    public void ForceRespawnHero(Frame frame, EntityHandle entityRef) { }
}
