namespace Cairnfall.Sim;

/// Tells every part of a character that it died or came back.
public sealed class CharacterLifecycleSystem : SignalOnlySystem,
    ISignalHeroRespawned, ISignalLivingObjectDied, IComponentAdded<LivingObject>
{
    public void HeroRespawned(Frame frame, EntityHandle heroRef) { }

    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType) { }

    public void OnAdded(Frame frame, EntityHandle entity, ref LivingObject living) { }
}
