namespace Cairnfall.Sim;

/// <summary>Switches the physics layer of an enemy's body for the length of a lunge or a blast.</summary>
internal static class NpcLayer
{
    private static readonly int Standard = GameLayers.Table.IndexOf("NPC"), Ignored = GameLayers.Table.IndexOf("IgnoreNpcCollision");

    /// <summary>Other bodies pass through the enemy, and nothing can target or hit it.</summary>
    public static void Leave(Frame frame, EntityHandle entity) => Set(frame, entity, Ignored);

    public static void Restore(Frame frame, EntityHandle entity) => Set(frame, entity, Standard);

    private static void Set(Frame frame, EntityHandle entity, int layer)
    {
        if (frame.TryGet<SimCollider>(entity, out var collider))
            collider.Value.Layer = layer;
    }
}
