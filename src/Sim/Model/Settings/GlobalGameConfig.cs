namespace Cairnfall.Sim;

/// <summary>The root of a match's content: the catalogues and the common settings. Times are in seconds, distances in units.</summary>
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

    /// <summary>The pick range for the sweep at the end of a won match.</summary>
    public Fixed collectibleForcePickRange;

    /// <summary>From victory or defeat to the end of the match.</summary>
    public Fixed finishGameDelay = Fixed.Half;

    /// <summary>From the spawn warning to the enemy's appearance.</summary>
    public Fixed spawnDelay = 2;

    public override void Check(ContentCheck check)
    {
        if (allElementalConfigsCollection.IsNone)
            check.Refuse(nameof(allElementalConfigsCollection), "a match needs its elements");
    }
}

public sealed class CommonHeroData
{
    public Fixed respawnTime = 15;
    public Fixed reviveTime = 5;
    public Fixed maxTimeToPickPerk = 10;
    public Fixed forceVisitPerkRandomizerAfter = 10;

    /// <summary>Until heroes waiting at an altar are told that another hero is missing.</summary>
    public Fixed showAllHeroesHintAfter = 10;
}

public sealed class CollectiblesDropData
{
    public Fixed dropRadius;
}

/// <summary>Settings of the forced teleport that brings all heroes into the same room.</summary>
public sealed class HeroTeleportData
{
    public Fixed timeToReachLockedArea = 10;
    public Fixed timeToReachPerkRoom = 10;
    public Fixed timeToSafetyReset = 3;
    public Fixed teleportDuration;
    public Fixed distanceFromGate;
    public Fixed searchPointRadius;

    public Fixed GetTimeByType(SimGateType gateType) => gateType switch
    {
        SimGateType.PerksRoom => timeToReachPerkRoom,
        SimGateType.LockedArea => timeToReachLockedArea,
        _ => 0,
    };
}
