/*
 * Turns a plan into the two assets that a match works with. ConfigOf copies places, rooms and
 * spawners into a config and keeps the plan in it; MapOf then takes that config, whose Id the map
 * refers to, and derives nav mesh, colliders and entity templates from the same plan. Both go
 * through plan.Things in its order, so a template and its original position share one index. No
 * state is kept between calls.
 */
namespace Cairnfall.Sim;

/// <summary>Builds from a ModulePlan what the match reads: the module's config and its map.</summary>
internal static class ModuleMaps
{
    /// <summary>All modules share one grid around the origin, so that their ground can be joined.</summary>
    private const int GridSize = 100;

    /// <summary>The thickness of the ground collider, in units.</summary>
    private static readonly Fixed Depth = 1;

    public static MapModuleConfig ConfigOf(ModulePlan plan) => new()
    {
        Plan = plan,
        entranceOffset = plan.Entrance,
        exitOffset = plan.Exit,
        heroSpawnPoints = [.. plan.HeroPlaces],
        prototypesOriginalPosition = [.. plan.Things.Select(thing => thing.Place)],
        _initialEnemySpawnPoints = SpawnPoints(plan, CastRole.Present),
        _enemyWaveSpawners = SpawnPoints(plan, CastRole.Waves),
        _timedSpawners = SpawnPoints(plan, CastRole.Timed),
        lockedAreas = [.. plan.Rooms.Select(room => room.Rules)],
        moduleTypeEnum = plan.Type,
    };

    public static SimMap MapOf(MapModuleConfig module, AssetDatabase assets)
    {
        var plan = module.Plan!;
        var map = new SimMap
        {
            GridSizeX = GridSize,
            GridSizeY = GridSize,
            GridNodeSize = (int)NavCell.Size,
            ModuleConfig = module.Id,
            NavMesh = NavMeshBuilder.Build([.. Cells(plan)], plan.Columns, plan.CornerOf(0, 0)),
        };
        // The top of the ground lies at y 0 and the box reaches one unit down. With 20 columns and
        // 30 rows it spans x -20 to 20 and z 0 to 60, because a cell is two units wide.
        map.Colliders.Add(Collider("Ground", plan.CornerOf(0, 0) - FixedVec3.Up * Depth, plan.CornerOf(plan.Columns, plan.Rows)));
        foreach (var solid in plan.Solids)
            map.Colliders.Add(Collider(LayerOf(solid.Kind), solid.Near, solid.Far));
        foreach (var (near, far) in LeapBarriers.Of(plan))
            map.Colliders.Add(Collider("BlocksAll", near, far));
        // Keep this order: prototypesOriginalPosition is matched to these templates by index.
        foreach (var thing in plan.Things)
            map.Templates.Add(Placed(thing, assets.Find<EntityTemplate>(thing.Template)!));
        return map;
    }

    private static EntityTemplate Placed(MapThing thing, EntityTemplate template)
    {
        var placed = template.With([new SimTransform_Prototype { Position = thing.Place }, .. thing.Components]);
        if (placed.Find<Lava_Prototype>() is { } vent)
            return placed.With(Delayed(vent, thing.PhaseDelay));
        // A gate that begins open keeps its template's collider. A locked one must have a collider
        // in its template, since Solid takes the shape from there.
        return placed.Find<Gate_Prototype>()?.locked ?? false ? placed.With(Solid(placed.Find<SimCollider_Prototype>()!)) : placed;
    }

    /// <summary>
    /// Builds a new component because one template serves many vents; adding to its phaseDelay in
    /// place would add up from vent to vent. A template delay of 1 and a further 2 give 3. A field
    /// left out here falls back to its default.
    /// </summary>
    private static Lava_Prototype Delayed(Lava_Prototype vent, Fixed delay) => new()
    {
        phaseDelay = vent.phaseDelay + delay,
        preWarmDuration = vent.preWarmDuration,
        OnDuration = vent.OnDuration,
        cooldown = vent.cooldown,
    };

    /// <summary>The collider of a gate that begins locked.</summary>
    private static SimCollider_Prototype Solid(SimCollider_Prototype open) =>
        new() { Shape = open.Shape, Layer = GameLayers.Table.IndexOf("BlocksAll"), Enabled = true };

    /// <summary>
    /// Solids hold no walkable kinds, so the last case means cliffs and edges.
    /// </summary>
    private static string LayerOf(CellKind kind) => kind switch
    {
        CellKind.Water or CellKind.Fence => "NotWalkable",
        CellKind.Boulder => "BlocksAll",
        _ => "Wall",
    };

    /// <summary>
    /// A box is given by half its size and its middle: x from -4 to 2 becomes 3 around -1.
    /// </summary>
    private static StaticCollider Collider(string layer, FixedVec3 near, FixedVec3 far) =>
        new(SimShape.Box((far - near) / 2), (near + far) / 2, GameLayers.Table.IndexOf(layer));

    /// <summary>
    /// Row by row with the column running fastest, the same layout as the plan's own cells.
    /// </summary>
    private static IEnumerable<NavCell> Cells(ModulePlan plan) =>
        from row in Enumerable.Range(0, plan.Rows)
        from column in Enumerable.Range(0, plan.Columns)
        select MapSolids.ReachIn(plan, column, row);

    /// <summary>Enemies spawn facing the entrance.</summary>
    private static List<EnemySpawnPointData> SpawnPoints(ModulePlan plan, CastRole role) =>
    [
        .. from spawner in plan.Spawners
           where spawner.Who.Role == role
           select new EnemySpawnPointData
           {
               point = spawner.Place,
               pointRotation = FixedQuat.FromYaw(180),
               spawnWaves = [.. spawner.Who.Entries.Select(entry =>
                   entry with { types = [.. entry.types.Select(kind => Asleep(kind, spawner))] })],
               _lockedAreaId = spawner.Room,
               _aggroTriggerId = spawner.Trigger,
               minInitalDelay = spawner.Who.Start.Min,
               maxInitalDelay = spawner.Who.Start.Max,
           },
    ];

    /// <summary>An enemy that waits for a trigger or a gate stands still until then.</summary>
    private static SimEnemySpawnType Asleep(SimEnemySpawnType kind, MapSpawner spawner)
    {
        // A hit does not wake a boss; only its room does.
        var protection = kind.id is NpcId.TrollBoss or NpcId.FrogBossContainer ? EnemyOptions.Immune : EnemyOptions.Nothing;
        // Room sleepers carry the id 9 and so pass this test too; enemies of waves and timers have
        // -1 and come awake. The new options replace those that the kind had.
        return spawner.Trigger < 0 ? kind : kind with { enemyOptions = EnemyOptions.IdleWithoutMovement | protection };
    }
}
