namespace Cairnfall.Sim;

/// Decides whether and where a match drops equipment.
public sealed class DropEquipmentOrbSystem : TickSystem, ISignalDummyRewardedHit, ISignalLivingObjectDied, ISignalDynamicMapReloaded
{
    public override void Update(Frame frame) { }

    public void DummyRewardedHit(Frame frame, EntityHandle dummyRef) { }

    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType) { }

    public void DynamicMapReloaded(Frame frame, DynamicMapData dynamicMap) { }

    public static void DropItem(Frame frame, EntityHandle entity, ref DropEquipmentOrbSingleton drops) =>
        throw new NotImplementedException("equipment orbs");
}
