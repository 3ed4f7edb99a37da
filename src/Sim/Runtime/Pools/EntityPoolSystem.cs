namespace Cairnfall.Sim;

/// Parks dead enemies and hands them out again.
public sealed class EntityPoolSystem : TickSystem, ISignalLivingObjectDied
{
    public override void Update(Frame frame) { }

    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType) { }
}
