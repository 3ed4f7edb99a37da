using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// The diorama that shows an island.
public enum IslandLandmark
{
    Jetty, MillWheel, CloverHill, Orchard, Windmill,
    MossyArch, HollowTrunk, CrookedBridge, Kiln, LilyPond,
    GoatSteps, BrokenTower, Quarry, StormLedge, StoneRing,
}

/// What lies around the islands of a world.
public enum Surroundings { Sea, Mist, Clouds }

public sealed class IslandViewConfig
{
    public string islandName = "";
    public IslandLandmark islandSprite;

    /// The trophies that complete the island.
    public int maxTrophies;

    /// A tutorial island shows neither trophies nor enemies.
    public bool isTutorial;
}

public sealed class WorldViewConfig
{
    public string worldName = "";
    public Surroundings surroundings;
    public List<IslandViewConfig> islands = [];

    /// The trophies that complete the world; 0 takes those of its islands.
    public int maxTrophies;

    public int MaxTrophies => maxTrophies > 0 || islands.Count == 0 ? maxTrophies : maxTrophies = islands.Max(island => island.maxTrophies);

    public bool IsTutorial(int islandId) => islands.ElementAtOrDefault(islandId)?.isTutorial ?? false;

    public IslandViewConfig? GetIslandConfigById(int islandId)
    {
        if (islandId >= 0 && islandId < islands.Count)
            return islands[islandId];
        AppLog.LogError($"World: {worldName} is missing island config with id: {islandId}.");
        return null;
    }
}
