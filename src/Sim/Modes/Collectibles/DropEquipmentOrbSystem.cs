namespace Cairnfall.Sim;

/// Pieces of equipment that this match may drop. The three amounts are whole numbers.
public struct DropEquipmentOrbSingleton : ISingletonComponent
{
    public Fixed maxEquipmentDrops;
    public Fixed currentEquipmentDrops;
    public Fixed pickedUpEquipmentDrops;
    public EquipmentDropSourceType typeToDrop;

    /// In percent, at each source.
    public Fixed dropChance;
}

/// Decides whether and where a match drops equipment.
public sealed class DropEquipmentOrbSystem : TickSystem, ISignalDummyRewardedHit, ISignalLivingObjectDied, ISignalDynamicMapReloaded
{
    public override void Update(Frame frame) { }

    public void DummyRewardedHit(Frame frame, EntityHandle dummyRef) { }

    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType) { }

    public void DynamicMapReloaded(Frame frame, DynamicMapData dynamicMap) { }

    /// Drops one piece from the entity, regardless of the match's limit.
    public static void DropItem(Frame frame, EntityHandle entity, ref DropEquipmentOrbSingleton drops)
    {
        if (!frame.TryGet<SimTransform>(entity, out var transform))
            return;
        drops.currentEquipmentDrops += 1;
        var place = DropCollectibleHelper.GetDropCollectibleSpawnPosition(frame, entity, ref frame.Rng);
        var orb = DropCollectibleHelper.CreateCollectible(frame, CollectibleId.EquipmentOrb, transform.Value.Position, place);
        frame.Events.DrawEquipmentDropRarity(entity, orb.id);
        SimLog.Log(frame, $"Equipment orb dropped! Id: {orb.id}");
    }
}
