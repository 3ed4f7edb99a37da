namespace Cairnfall.Sim;

/// Where rules begin to look for content, and what counts in every match. Times are in seconds, distances in units.
public sealed class GlobalGameConfig : ConfigAsset
{
    public AssetId<AllHeroesCollection> allHeroesCollection;
    public AssetId<AllNpcsCollection> allNpcsCollection;
    public AssetId<AllEnviroMechanicsCollection> allEnviroMechanicsCollection;
    public AssetId<AllWorldPerksCollection> allWorldPerksCollection;
    public AssetId<AllHeroPerksCollection> allHeroPerksCollection;
    public AssetId<AllCollectiblesCollection> allCollectiblesCollection;
    public AssetId<AllGameModesCollection> allGameModesCollection;
    public AssetId<BotConfig> botConfig;
    public AssetId<BlackListConfig> blackListConfig;
    public AssetId<AllElementalModifierConfigsCollection> allElementalConfigsCollection;
    public AssetId<EquipmentDropConfig> equipmentDropConfig;
    public AssetId<WarmupPrototypesConfig> warmupPrototypesConfig;
    public AssetId<MapLoaderConfig> mapLoaderConfig;
    public CommonHeroData heroData = new();
    public CollectiblesDropData collectiblesDropData = new();
    public HeroTeleportData heroTeleportData = new();
    public Fixed increaseAutoAimRange;
    public Fixed collectiblePickRange;

    /// When a won match sweeps everything up.
    public Fixed collectibleForcePickRange;

    /// From victory or defeat to the end of the match.
    public Fixed finishGameDelay = Fixed.Half;

    /// From the warning to the enemy.
    public Fixed spawnDelay = 2;
}

public sealed class CommonHeroData
{
    public Fixed respawnTime = 15;
    public Fixed reviveTime = 5;
    public Fixed maxTimeToPickPerk = 10;
    public Fixed forceVisitPerkRandomizerAfter = 10;

    /// Until those who wait at an altar are told that somebody is missing.
    public Fixed showAllHeroesHintAfter = 10;
}

public sealed class CollectiblesDropData
{
    public Fixed dropRadius;
}

/// Of the teleport that brings everybody into the same room.
public sealed class HeroTeleportData
{
    public Fixed timeToReachLockedArea = 10;
    public Fixed timeToReachPerkRoom = 10;
    public Fixed timeToSafetyReset = 3;
    public Fixed teleportDuration;
    public Fixed distanceFromGate;
    public Fixed searchPointRadius;
}
