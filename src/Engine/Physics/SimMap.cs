namespace Cairnfall.Engine;

/// The static world of a match: one module, or the modules that are loaded together.
public sealed class SimMap : ConfigAsset
{
    /// In the order in which physics reports them.
    public List<StaticCollider> Colliders { get; init; } = [];

    /// What stands on the map, in the order in which map entities are created.
    public List<EntityTemplate> Templates { get; init; } = [];

    public SimNavMesh? NavMesh { get; set; }

    /// Cells of the map's grid along x and z.
    public int GridSizeX { get; init; }
    public int GridSizeY { get; init; }

    /// The length of a grid cell in units.
    public int GridNodeSize { get; init; }

    /// The configuration of the module that this map belongs to.
    public AssetId ModuleConfig { get; init; }

    /// Built on first use, when the colliders are complete.
    internal MapColliders Solids => field ??= new MapColliders(Colliders);

    /// Builds now what the first physics query and the first path search on this map would build.
    public void PrepareQueries()
    {
        _ = Solids;
        NavMesh?.PrepareSearch(NavRegions.All);
    }
}
