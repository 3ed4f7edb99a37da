namespace Cairnfall.Sim;

/// <summary>Pieces of equipment that this match may drop. The three amounts are whole numbers.</summary>
public partial struct DropEquipmentOrbSingleton : ISingletonComponent
{
    public Fixed maxEquipmentDrops;
    public Fixed currentEquipmentDrops;
    public Fixed pickedUpEquipmentDrops;
    public EquipmentDropSourceType typeToDrop;

    /// <summary>In percent, at each source.</summary>
    public Fixed dropChance;
}

/// <summary>Drops equipment orbs from bosses, champions and chests, as far as the match's EquipmentOrbPlan allows.</summary>
public sealed class DropEquipmentOrbSystem : TickSystem, ISignalDummyRewardedHit, ISignalLivingObjectDied, ISignalDynamicMapReloaded
{
    /// <summary>An endless run may drop one more orb for each bridge whose window begins at a module index divisible by this.</summary>
    private const int ModulesPerOrb = 5;

    public override void OnInit(Frame frame)
    {
        var drops = EquipmentOrbPlan.Decide(frame);
        SimLog.Log(frame, $"{drops.typeToDrop} equipment orb drop chance: {drops.dropChance}");
        frame.SetSingleton(drops);
    }

    public override void Update(Frame frame) { }

    public void DummyRewardedHit(Frame frame, EntityHandle dummyRef)
    {
        if (CanDropItem(frame) && frame.TryGet<DummyObject>(dummyRef, out var dummy))
            TryDopItemOrb(frame, EquipmentOrbPlan.SourceOf(dummy.Value.dummyObjectId), dummyRef);
    }

    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType)
    {
        // An enemy unloaded with its module would spend one of the match's orbs where no hero can reach it.
        if (!damageType.CanDropCollectible() || !CanDropItem(frame))
            return;
        if (frame.Has<BossComponent>(victim))
            TryDopItemOrb(frame, EquipmentDropSourceType.Boss, victim);
        else if (frame.TryGet<Npc>(victim, out var npc) && npc.Value.isChampion)
            TryDopItemOrb(frame, EquipmentDropSourceType.Champion, victim);
    }

    public void DynamicMapReloaded(Frame frame, DynamicMapData dynamicMap)
    {
        if (frame.RuntimeConfig.CurrentGameMode != GameModeId.InfiniteRoguelikeMode || dynamicMap.from % ModulesPerOrb != 0
            || !IsLoadedAtBridge(frame, dynamicMap) || !frame.TryGetSingleton<DropEquipmentOrbSingleton>(out var found))
            return;
        ref var drops = ref found.Value;
        drops.maxEquipmentDrops += 1;
        SimLog.Log(frame, $"New Equipment orb drop available! Current drops:{drops.currentEquipmentDrops}/{drops.maxEquipmentDrops}");
    }

    /// <summary>A window loaded at a bridge begins with the fight behind it; after a won room, with a bridge or the start.</summary>
    private static bool IsLoadedAtBridge(Frame frame, in DynamicMapData map) =>
        frame.JexResolveList(map.modules)[0].GetModuleConfig(frame).moduleTypeEnum is not (ModuleTypeEnum.Rune or ModuleTypeEnum.Start);

    private static bool CanDropItem(Frame frame) =>
        frame.TryGetSingleton<DropEquipmentOrbSingleton>(out var drops) && drops.Value.typeToDrop != EquipmentDropSourceType.None
        && drops.Value.currentEquipmentDrops < drops.Value.maxEquipmentDrops;

    private static void TryDopItemOrb(Frame frame, EquipmentDropSourceType type, EntityHandle entity)
    {
        ref var drops = ref frame.GetSingleton<DropEquipmentOrbSingleton>();
        if ((type & drops.typeToDrop) == 0)
            return;
        var roll = frame.Rng.NextFixed(0, 100);
        SimLog.Log(frame, $"Try drop equipment orb: {roll}");
        if (roll < drops.dropChance)
            DropItem(frame, entity, ref drops);
    }

    /// <summary>Drops an orb at the entity, whatever the chance and the maximum.</summary>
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
