namespace Cairnfall.Sim;

public enum ModuleTypeEnum { Standard = 0, Boss = 1, Start = 2, Rune = 3, Wave = 4, CaptureObjective = 5 }

/// What a module of the map means for the match. Places are in the module; ids of areas and triggers count from 0 in each module.
public sealed partial class MapModuleConfig : ConfigAsset
{
    public IntVector3 entranceOffset;
    public IntVector3 exitOffset;
    public List<FixedVec3> heroSpawnPoints = [];

    /// One for each template of the module's map, in the same order.
    public List<FixedVec3> prototypesOriginalPosition = [];

    // As drawn. Rules ask for views in which enemies that the match does not allow are replaced.
    public List<EnemySpawnPointData> _initialEnemySpawnPoints = [];
    public List<EnemySpawnPointData> _enemyWaveSpawners = [];
    public List<EnemySpawnPointData> _timedSpawners = [];
    public List<LockedAreaData> lockedAreas = [];
    public ModuleTypeEnum moduleTypeEnum;
    public bool moduleWithSpecial;
    public List<EntityHandle> capturePoints { get; } = [];
}

public partial struct EnemySpawnPointData
{
    public FixedVec3 point;
    public FixedQuat pointRotation;

    /// One entry for each wave; of an initial spawner, the first lists the kinds to choose from.
    public List<EnemySpawnWaveData> spawnWaves;

    /// -1 for none.
    public int _lockedAreaId;

    /// -1 for none.
    public int _aggroTriggerId;

    // Seconds before a timed spawner begins.
    public Fixed minInitalDelay, maxInitalDelay;
}

public struct EnemySpawnWaveData
{
    public List<SimEnemySpawnType> types;

    // Pause after the entry.
    public int minSecondsWaveDelay, maxSecondsWaveDelay;
}

public partial struct LockedAreaData
{
    public bool boss;
    public int _id;
    public List<SpawnWaveData> spawnWaves;

    /// In seconds.
    public Fixed initialSpawnDelay;
    public bool isProgressive;
    public bool isLooping;

    /// How many of its timed spawners are used.
    public int timedSpawnsCount;

    /// Alive at once; 0 for no limit.
    public int maxNpcCount;

    /// 0 or less when its enemies see as far as they can.
    public Fixed forcedNPCVisionRange;
    public LockedAreaType lockedAreaType;
}

/// How many spawners take part in a wave.
public struct SpawnWaveData
{
    public int spawnCountMin, spawnCountMax;
}

/// How much of the map is there at once, in modules.
public sealed class MapLoaderConfig : ConfigAsset
{
    public int countOfModulesLoadedOnStart;
    public int countOfModulesLoadedBehind;
    public int countOfModulesLoadedAhead;

    /// In seconds.
    public Fixed mapRealodDelay;
}
