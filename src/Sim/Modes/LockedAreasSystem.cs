namespace Cairnfall.Sim;

/// Runs the fight of the room that has closed behind the heroes.
public sealed class LockedAreasSystem : TickSystem, ISignalLivingObjectDied, ISignalFinishCurrentLockedAreaSignal
{
    public override void Update(Frame frame) { }

    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType) { }

    public void FinishCurrentLockedAreaSignal(Frame frame) { }
}
