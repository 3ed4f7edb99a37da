namespace Cairnfall.Engine;

/// <summary>The static world of a match: one module, or the modules that are loaded together.</summary>
public sealed class SimMap : ConfigAsset
{
    /// <summary>In the order in which physics reports them.</summary>
    public List<StaticCollider> Colliders { get; init; } = [];

    /// <summary>What stands on the map, in the order in which map entities are created.</summary>
    public List<EntityTemplate> Templates { get; init; } = [];

    public SimNavMesh? NavMesh { get; set; }

    /// <summary>Cells of the map's grid along x.</summary>
    public int GridSizeX { get; init; }

    /// <summary>Cells of the map's grid along z.</summary>
    public int GridSizeY { get; init; }

    /// <summary>The length of a grid cell in units.</summary>
    public int GridNodeSize { get; init; }

    /// <summary>The configuration of the module that this map belongs to.</summary>
    public AssetId ModuleConfig { get; init; }

    /// <summary>Built on first use, when the colliders are complete.</summary>
    internal MapColliders Solids => field ??= new MapColliders(Colliders);

    /// <summary>Builds now what the first physics query and the first path search on this map would build.</summary>
    public void PrepareQueries()
    {
        _ = Solids;
        NavMesh?.PrepareSearch(NavRegions.All);
    }
}
