using Cairnfall.App.Shell;
using Cairnfall.Engine;

namespace Cairnfall.App.Meta;

/// <summary>The worlds of the map with their islands, in the order in which they are reached. Ids are indexes from 0.</summary>
public sealed class MapViewConfig(IReadOnlyList<WorldViewConfig> worlds, IReadOnlyList<WorldViewConfig> worldsB) : AbstractConfig
{
    /// <summary>The map for the B side of a progression test. No such test runs: the map is always Worlds.</summary>
    public IReadOnlyList<WorldViewConfig> WorldsB => worldsB;
    public ProgressionABConfig ProgressionABConfig { get; } = new();

    public IReadOnlyList<WorldViewConfig> Worlds => worlds;
    public int WorldCount => worlds.Count;

    public int GetIslandCount(int worldIndex) => worlds[worldIndex].islands.Count;

    public WorldViewConfig? GetWorldConfigById(int worldId)
    {
        if (worldId >= 0 && worldId < WorldCount)
            return worlds[worldId];
        AppLog.LogError($"Missing world config with id: {worldId}.");
        return null;
    }

    /// <summary>The first world that a player with these trophies has not completed.</summary>
    public WorldViewConfig? GetWorldConfigFromTrophies(int trophies) => worlds.FirstOrDefault(world => world.MaxTrophies > trophies);

    public IslandViewConfig? GetIslandConfigById(int worldId, int islandId) => GetWorldConfigById(worldId)?.GetIslandConfigById(islandId);

    /// <summary>Crosses into the world before; null for the first island of the map.</summary>
    public IslandViewConfig? GetPreviousIslandConfig(int worldId, int islandId)
    {
        if (islandId > 0)
            return GetIslandConfigById(worldId, islandId - 1);
        return worldId > 0 ? GetWorldConfigById(worldId - 1)?.islands.LastOrDefault() : null;
    }

    /// <summary>Crosses into the next world; null for the last island of the map.</summary>
    public IslandViewConfig? GetNextIslandConfig(int worldId, int islandId)
    {
        if (GetWorldConfigById(worldId) is not { } world)
            return null;
        return world.islands.ElementAtOrDefault(islandId + 1) ?? worlds.ElementAtOrDefault(worldId + 1)?.islands.FirstOrDefault();
    }

    /// <summary>Both are -1 if there is no last island.</summary>
    public (int WorldId, int IslandId) GetLastIslandIds()
        => worlds is [.., { islands.Count: > 0 and var count }] ? (WorldCount - 1, count - 1) : (-1, -1);
}

/// <summary>Which side of the progression test a player is on.</summary>
public sealed class ProgressionABConfig : AbstractConfig
{
    public bool b;
}

/// <summary>The content file of the map.</summary>
public sealed class WorldMap : ConfigAsset
{
    public List<WorldViewConfig> worlds = [], worldsB = [];

    /// <summary>The trophy road takes the width of its tiers from the last two islands, and divides by that width.</summary>
    public override void Check(ContentCheck check)
    {
        if (worlds.Sum(world => world.islands.Count) < 2)
            check.Refuse(nameof(worlds), "the trophy road needs two islands before it");
        var before = 0;
        foreach (var (worldId, world) in worlds.Index())
        {
            if (world.islands.Count == 0)
                check.Refuse($"worlds.{worldId}", "a world needs an island");
            foreach (var (islandId, island) in world.islands.Index())
            {
                if (island.maxTrophies <= before)
                    check.Refuse($"worlds.{worldId}.islands.{islandId}", $"maxTrophies must be above {before}");
                before = island.maxTrophies;
            }
        }
    }
}
