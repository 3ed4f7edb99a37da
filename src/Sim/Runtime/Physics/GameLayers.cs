using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

/// The physics layers of the game, and who is reported when they touch.
public static class GameLayers
{
    /// Also who dashes, leaps or lies dead is still in the room: he neither leaves a gate by it nor enters it again.
    private static readonly string[] Heroes = ["Hero", "IgnoreHeroCollision", "IgnoreNpcCollision", "Dead"];

    public static readonly PhysicsLayers Table = new PhysicsLayers(
            "Hero", "NPC", "AllyNPC", "Destructible", "Ground", "NotWalkable", "BlocksAll", "Wall", "Dummy", "IgnoreHeroCollision",
            "IgnoreNpcCollision", "Collectible", "Traps", "HeroTriggeredEnviroMechanic", "Dead", "Gate")
        .Meets("Gate", [.. Heroes, "NPC", "AllyNPC"])
        .Meets("Traps", Heroes)
        .Meets("HeroTriggeredEnviroMechanic", Heroes)
        // A boss breaks what it runs into, and what a boss throws hurts heroes.
        .Meets("Destructible", "Hero", "NPC");

    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "Content names layers: they are known before anybody can read any.")]
    internal static void Register() => PhysicsLayers.Register(Table);
}
