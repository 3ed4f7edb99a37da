namespace Cairnfall.Sim;

/// <summary>Drops collectibles from enemies that die and objects that break.</summary>
public static class DropCollectibleHelper
{
    /// <summary>Rolls each row of the object's drop table separately.</summary>
    public static void TryDropCollectiblesFromObject(Frame frame, EntityHandle objectRef, EntityHandle killer)
    {
        if (!frame.TryGet<DropComponent>(objectRef, out var drop) || !frame.TryGet<SimTransform>(objectRef, out var transform)
            || frame.Find(drop.Value.dropConfig) is not { } table)
        {
            SimLog.Log("Error no [DropComponent] component!");
            return;
        }
        var (loot, count) = GetMoreLoot(frame);
        var energy = GetEnergyOrbChanceFromActivePerk(frame, killer);
        if (energy > 0)
            energy += loot;
        ref var luck = ref drop.Value.RngSession;
        foreach (var row in table.dropCollectibles)
        {
            var chance = row.dropChance + (row.dropItemName == CollectibleId.EnergyOrb ? energy : loot);
            if (luck.NextFixed(0, 100) > chance)
                continue;
            for (var i = 0; i < count; i++)
            {
                var place = GetDropCollectibleSpawnPosition(frame, objectRef, ref luck);
                CreateCollectible(frame, row.dropItemName, transform.Value.Position, place);
            }
        }
    }

    /// <summary>A walkable position near the object.</summary>
    public static FixedVec3 GetDropCollectibleSpawnPosition(Frame frame, EntityHandle entityRef, ref SimRandom rngSession)
    {
        if (!frame.TryGet<SimTransform>(entityRef, out var transform))
        {
            SimLog.Log("Error no [DropComponent] component!");
            return default;
        }
        var radius = frame.GlobalGameConfig.collectiblesDropData.dropRadius;
        if (frame.GetNavMesh() is { } ground
            && ground.TryGetRandom(transform.Value.Position, radius, ref rngSession, frame.NavigationRegions, out var place))
            return place;
        SimLog.Log("Can't find random spawn position, spawning at root position");
        return transform.Value.Position;
    }

    /// <summary>
    /// The drop is shown from the source to the target, but the entity is placed at the target at once. Returns the
    /// component in the frame, so that the caller can still set its value.
    /// </summary>
    public static ref Collectible CreateCollectible(
        Frame frame, CollectibleId dropCollectibleId, FixedVec3 sourcePosition, FixedVec3 targetPosition)
    {
        var template = frame.Find(frame.GlobalGameConfig.allCollectiblesCollection)!.GetCollectiblePrototype(dropCollectibleId);
        var entity = frame.Create(template.Id);
        ref var collectible = ref frame.Get<Collectible>(entity);
        collectible.id = frame.GetNextCollectibleId();
        collectible.collectibleId = dropCollectibleId;
        collectible.spawnPos = sourcePosition;
        collectible.Init(frame);
        frame.Get<SimTransform>(entity).Position = targetPosition;
        frame.Signals.CollectibleCreated(entity);
        return ref collectible;
    }

    /// <summary>In percent.</summary>
    public static Fixed GetEnergyOrbChanceFromActivePerk(Frame frame, EntityHandle killer) =>
        frame.TryGet<HeroPerksComponent>(killer, out var perks) && perks.Value.IsPerkActive(frame, HeroPerkId.EnergyOrbAfterKill)
            ? frame.GetHeroPerkConfig(HeroPerkId.EnergyOrbAfterKill)!.parameters.At(1)[ParameterType.Chance]
            : 0;

    /// <summary>What the world perk MoreLoot adds to drop chances, in percent, and how many collectibles fall at once.</summary>
    private static (Fixed Chance, int Count) GetMoreLoot(Frame frame)
    {
        if (frame.Global.currentWorldPerk != WorldPerkId.MoreLoot)
            return (0, 1);
        var numbers = frame.GetWorldPerkConfig(WorldPerkId.MoreLoot)!.parameters.At(1);
        return (numbers[ParameterType.Chance], 1 + (int)numbers[ParameterType.Count]);
    }
}
