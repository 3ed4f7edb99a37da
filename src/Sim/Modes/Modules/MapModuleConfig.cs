namespace Cairnfall.Sim;

/// <summary>The match's data of a map module. Positions are module-local; ids of areas and triggers count from 0 in each module.</summary>
public sealed class MapModuleConfig : ConfigAsset
{
    public IntVector3 entranceOffset;
    public IntVector3 exitOffset;
    public List<FixedVec3> heroSpawnPoints = [];

    /// <summary>One for each template of the module's map, in the same order.</summary>
    public List<FixedVec3> prototypesOriginalPosition = [];

    // The spawn points as authored. Rules use the getters, which substitute the kinds that the match does not allow.
    public List<EnemySpawnPointData> _initialEnemySpawnPoints = [];
    public List<EnemySpawnPointData> _enemyWaveSpawners = [];
    public List<EnemySpawnPointData> _timedSpawners = [];
    public List<LockedAreaData> lockedAreas = [];
    public ModuleTypeEnum moduleTypeEnum;
    public bool moduleWithSpecial;
    public List<EntityHandle> capturePoints { get; } = [];

    /// <summary>What the module's file says. Scenery and views are made of it.</summary>
    public ModulePlan? Plan { get; init; }

    public AssetId<SimMap> Map => new(AssetId.Of(MapPath));
    internal string MapPath => $"{Path}/map";

    public override void Check(ContentCheck check)
    {
        foreach (var missing in Plan!.Things.Select(thing => thing.Template).Distinct()
            .Where(path => check.Assets.Find<EntityTemplate>(path) == null))
            check.Refuse($"there is no template {missing} for what stands here");
        // The catalogue stays empty while any file has a fault of its own.
        if (check.Assets.All.OfType<AllNpcsCollection>().FirstOrDefault() is not { npcs.Count: > 0 } enemies)
            return;
        foreach (var kind in Plan.Spawners.SelectMany(spawner => spawner.Who.Kinds).Select(kind => (kind.id, kind.isChampion)).Distinct())
        {
            if (enemies.GetNpcConfig(kind.id, kind.isChampion) == null)
                check.Refuse($"there is no {(kind.isChampion ? "champion " : "")}{kind.id}");
        }
        BodyCheck.Run(Plan, enemies, check);
    }

    /// <summary>Why a match of this mode could get stuck in the module; null when it cannot.</summary>
    public string? WhyNotFor(GameModeId mode)
    {
        var hasCaptureRoom = lockedAreas.Exists(room => room.lockedAreaType == LockedAreaType.CaptureObjective);
        if (hasCaptureRoom && mode != GameModeId.CaptureTheObjectiveMode)
            return $"a capture room never opens in {mode}";
        if (mode != GameModeId.KillXEnemiesMode)
            return null;
        if (_initialEnemySpawnPoints.Exists(spawner => spawner.spawnWaves is not [{ types.Count: 1 }]))
            return "a hunt would count every kind that an initial spawner lists, but only one comes";
        if (lockedAreas.Exists(room => room.timedSpawnsCount < _timedSpawners.Count(spawner => spawner._lockedAreaId == room._id)))
            return "a hunt would count the enemies of timed spawners that are not in use";
        return lockedAreas.Exists(room => room.maxNpcCount != 0) ? "a hunt would count enemies that a room's cap keeps away" : null;
    }

    // With the kinds of enemies that this match allows.
    public List<EnemySpawnPointData> GetInitialEnemySpawnPoints(Frame frame) => Allowed(frame, _initialEnemySpawnPoints);
    public List<EnemySpawnPointData> GetEnemyWaveSpawners(Frame frame) => Allowed(frame, _enemyWaveSpawners);
    public List<EnemySpawnPointData> GetTimedSpawners(Frame frame) => Allowed(frame, _timedSpawners);

    private static List<EnemySpawnPointData> Allowed(Frame frame, List<EnemySpawnPointData> drawn)
    {
        var allowed = new List<EnemySpawnPointData>();
        foreach (var point in drawn)
            allowed.Add(point with { spawnWaves = [.. point.spawnWaves.Select(wave => Allowed(frame, wave))] });
        return allowed;
    }

    private static EnemySpawnWaveData Allowed(Frame frame, EnemySpawnWaveData wave) =>
        wave with { types = [.. wave.types.Select(kind => kind with { id = frame.ValidatePossibleNpcs(kind.id) })] };
}
