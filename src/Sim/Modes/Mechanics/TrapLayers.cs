namespace Cairnfall.Sim;

/// <summary>The physics layers of traps and their victims. Traps hurt heroes and enemies alike.</summary>
internal static class TrapLayers
{
    /// <summary>The avoidance layer on which walkers see a trap.</summary>
    public static readonly int Obstacle = GameLayers.Table.IndexOf("Traps");

    /// <summary>The victims of saws and vents. A dashing hero is on another layer and passes unhurt.</summary>
    public static readonly int Walkers = GameLayers.Table.MaskOf("Hero", "NPC", "AllyNPC");

    /// <summary>The victims of spikes and blasts.</summary>
    public static readonly int Everything = Walkers | GameLayers.Table.MaskOf("Destructible", "IgnoreHeroCollision");
}
