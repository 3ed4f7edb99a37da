namespace Cairnfall.Sim;

/// The physics layers of traps and their victims. Traps hurt heroes and enemies alike.
internal static class TrapLayers
{
    /// The avoidance layer on which walkers see a trap.
    public static readonly int Obstacle = GameLayers.Table.IndexOf("Traps");

    /// The victims of saws and vents. A dashing hero is on another layer and passes unhurt.
    public static readonly int Walkers = GameLayers.Table.MaskOf("Hero", "NPC", "AllyNPC");

    /// The victims of spikes and blasts.
    public static readonly int Everything = Walkers | GameLayers.Table.MaskOf("Destructible", "IgnoreHeroCollision");
}
