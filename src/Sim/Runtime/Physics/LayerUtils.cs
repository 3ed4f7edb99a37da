using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

/// Every collider is on one of these layers, and every physics query says which of them it looks at.
public static class LayerUtils
{
    /// Also who dashes, leaps or lies dead is still in the room: he neither leaves it nor enters it again.
    private static readonly string[] Bodies = ["Hero", "NPC", "AllyNPC", "IgnoreHeroCollision", "IgnoreNpcCollision", "Dead"];

    public static readonly PhysicsLayers Layers = new PhysicsLayers(
            "Hero", "NPC", "AllyNPC", "Destructible", "Ground", "NotWalkable", "BlocksAll", "Wall", "Dummy",
            "IgnoreHeroCollision", "IgnoreNpcCollision", "Collectible", "Traps", "HeroTriggeredEnviroMechanic", "Dead", "Gate")
        .Meets("Gate", Bodies)
        .Meets("Traps", Bodies)
        .Meets("HeroTriggeredEnviroMechanic", Bodies)
        .Meets("Destructible", "Hero", "NPC");

    private static readonly int DestroyableObjects = Layers.MaskOf("Hero", "NPC", "Destructible", "IgnoreHeroCollision", "AllyNPC");
    private static readonly int Solid = Layers.MaskOf("Ground", "Destructible", "NotWalkable", "BlocksAll", "Wall", "Dummy");
    private static readonly int AllObstacles = Solid | Layers.MaskOf("Hero", "NPC");
}
