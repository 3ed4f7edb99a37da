using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

/// The physics layers of the game, and who is reported when they touch.
public static class GameLayers
{
    /// Who dashes or leaps is still there: he neither leaves a trap by it nor steps on it again.
    private static readonly string[] Heroes = ["Hero", "IgnoreHeroCollision", "IgnoreNpcCollision"];

    public static readonly PhysicsLayers Table = new PhysicsLayers(
            "Hero", "NPC", "AllyNPC", "Destructible", "Ground", "NotWalkable", "BlocksAll", "Wall", "Dummy", "IgnoreHeroCollision",
            "IgnoreNpcCollision", "Collectible", "Traps", "HeroTriggeredEnviroMechanic", "Dead", "Gate")
        // Who falls in a gate has not left it.
        .Meets("Gate", [.. Heroes, "NPC", "AllyNPC", "Dead"])
        .Meets("Traps", Heroes)
        .Meets("HeroTriggeredEnviroMechanic", Heroes)
        // A boss breaks what it runs into, and what a boss throws hurts heroes.
        .Meets("Destructible", "Hero", "NPC");

    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "Content names layers: they are known before anybody can read any.")]
    internal static void Register() => PhysicsLayers.Register(Table);
}
