/*
 * Checks a module's plan against the assets and prepares its spawn points for a match. Check looks
 * up the templates and enemy kinds that the plan names, while the three spawn getters copy the
 * stored points and pass each enemy id through the frame. The structs turn module-local ids into
 * match-wide ones, or lead from a map reference to the map and from there to the module's config.
 */
namespace Cairnfall.Sim;

public sealed partial class MapModuleConfig
{
    /// What the module's file says. Scenery and views are made of it.
    public ModulePlan? Plan { get; init; }

    public AssetId<SimMap> Map => new(AssetId.Of(MapPath));
    internal string MapPath => $"{Path}/map";

    public override void Check(ContentCheck check)
    {
        // Distinct gives one refusal for a missing template, however many things use it. Plan must
        // be set by now.
        foreach (var missing in Plan!.Things.Select(thing => thing.Template).Distinct().Where(path => check.Assets.Find<EntityTemplate>(path) == null))
            check.Refuse($"there is no template {missing} for what stands here");
        // Without an enemy collection there is nothing to compare the kinds with, so the rest of
        // the check is skipped and refuses nothing.
        if (check.Assets.All.OfType<AllNpcsCollection>().FirstOrDefault() is not { } enemies)
            return;
        // The champion flag is part of the key because a kind and its champion are looked up
        // separately: one can have a row while the other has none.
        foreach (var kind in Plan.Spawners.SelectMany(spawner => spawner.Who.Kinds).Select(kind => (kind.id, kind.isChampion)).Distinct())
        {
            if (enemies.GetNpcConfig(kind.id, kind.isChampion) == null)
                check.Refuse($"match/enemies has no row for {(kind.isChampion ? "the champion " : "")}{kind.id}");
        }
    }

    // With the kinds of enemies that this match allows.
    public List<EnemySpawnPointData> GetInitialEnemySpawnPoints(Frame frame) => Allowed(frame, _initialEnemySpawnPoints);
    public List<EnemySpawnPointData> GetEnemyWaveSpawners(Frame frame) => Allowed(frame, _enemyWaveSpawners);
    public List<EnemySpawnPointData> GetTimedSpawners(Frame frame) => Allowed(frame, _timedSpawners);

    /// <summary>
    /// Builds new lists of points, waves and kinds, so that changing ids for one match leaves the
    /// lists held by the config as they were.
    /// </summary>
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

public partial struct EnemySpawnPointData
{
    public readonly int GetLockedAreaId(int moduleIndex) => FrameUtils.ConvertLocalIdToGlobal(moduleIndex, _lockedAreaId);
    public readonly int GetAggroTriggerId(int moduleIndex) => FrameUtils.ConvertLocalIdToGlobal(moduleIndex, _aggroTriggerId);
}

public partial struct LockedAreaData
{
    public readonly int GetLockedAreaId(int moduleIndex) => FrameUtils.ConvertLocalIdToGlobal(moduleIndex, _id);
}

public partial struct SimulationMapModule
{
    public SimulationMapModule(MapModuleConfig module) : this(module.Plan!.Name, module.Map) { }

    public readonly SimMap GetModuleMap(Frame frame) => frame.Find<SimMap>(mapAssetRef)!;
    /// <summary>
    /// The map must be found first, since its ModuleConfig names the config to look up.
    /// </summary>
    public readonly MapModuleConfig GetModuleConfig(Frame frame) => frame.Find<MapModuleConfig>(GetModuleMap(frame).ModuleConfig)!;
}

public partial struct DynamicMapModuleData
{
    public readonly SimMap GetModuleMap(Frame frame) => frame.Find<SimMap>(mapAssetRef)!;
    public readonly MapModuleConfig GetModuleConfig(Frame frame) => frame.Find<MapModuleConfig>(GetModuleMap(frame).ModuleConfig)!;
}
