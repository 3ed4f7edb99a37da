using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

/// <summary>The physics layers of the game, and which pairs report contacts.</summary>
public static class GameLayers
{
    /// <summary>Includes the layers of dashing and jumping heroes, so that a dash raises no exit or enter on a trap.</summary>
    private static readonly string[] Heroes = ["Hero", "IgnoreHeroCollision", "IgnoreNpcCollision"];

    public static readonly PhysicsLayers Table = new PhysicsLayers(
            "Hero", "NPC", "AllyNPC", "Destructible", "Ground", "NotWalkable", "BlocksAll", "Wall", "Dummy", "IgnoreHeroCollision",
            "IgnoreNpcCollision", "Collectible", "Traps", "HeroTriggeredEnviroMechanic", "Dead", "Gate")
        // Includes "Dead", so that dying inside a gate raises no exit.
        .Meets("Gate", [.. Heroes, "NPC", "AllyNPC", "Dead"])
        .Meets("Traps", Heroes)
        .Meets("HeroTriggeredEnviroMechanic", Heroes)
        // A boss breaks what it runs into, and what a boss throws hurts heroes.
        .Meets("Destructible", "Hero", "NPC");

    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "Content names layers: they are known before anybody can read any.")]
    internal static void Register() => PhysicsLayers.Register(Table);
}
