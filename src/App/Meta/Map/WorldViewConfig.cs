using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// <summary>The diorama that shows an island.</summary>
public enum IslandLandmark
{
    Jetty, MillWheel, CloverHill, Orchard, Windmill,
    MossyArch, HollowTrunk, CrookedBridge, Kiln, LilyPond,
    GoatSteps, BrokenTower, Quarry, StormLedge, StoneRing,
}

/// <summary>What lies around the islands of a world.</summary>
public enum Surroundings { Sea, Mist, Clouds }

public sealed class IslandViewConfig
{
    public string islandName = "";
    public IslandLandmark islandSprite;

    /// <summary>The trophies that complete the island.</summary>
    public int maxTrophies;

    /// <summary>A tutorial island shows neither trophies nor enemies.</summary>
    public bool isTutorial;
}

public sealed class WorldViewConfig
{
    public string worldName = "";
    public Surroundings surroundings;
    public List<IslandViewConfig> islands = [];

    /// <summary>The trophies that complete the world; 0 takes those of its islands.</summary>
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
