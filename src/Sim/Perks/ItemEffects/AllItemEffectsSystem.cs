namespace Cairnfall.Sim;

/// Runs the rules of the heroes' equipment.
public sealed class AllItemEffectsSystem : TickSystem, ISignalObjectHit, ISignalLivingObjectDied, IComponentAdded<RealPlayer>
{
    public override void Update(Frame frame) { }

    public void ObjectHit(Frame frame, EntityHandle invoker, EntityHandle target, Fixed damage, DamageDetails details) { }

    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType) { }

    public void OnAdded(Frame frame, EntityHandle entity, ref RealPlayer player) { }
}
