namespace Cairnfall.Sim;

public partial struct DangerMarker
{
    /// For something that flies or charges. Replaces the marker that is there.
    public static void AddDynamicDanger(
        Frame frame, EntityHandle entity, Fixed potentialDamage, Fixed radius, int mask, FixedVec3 direction, Fixed speed)
    {
        frame.Set(entity, new DangerMarker
        {
            potentialDamage = potentialDamage, radius = radius, mask = mask, direction = direction.Normalized, speed = speed,
        });
        if (frame.HasNot<NavAvoidanceAgent>(entity))
            EnableAvoidanceObstacle(frame, entity, radius);
    }

    /// Walkers keep clear of it, too.
    private static void EnableAvoidanceObstacle(Frame frame, EntityHandle entity, Fixed radius)
    {
        if (frame.TryGet<NavAvoidanceObstacle>(entity, out var obstacle))
            obstacle.Value.Active = true;
        else
            frame.Set(entity, new NavAvoidanceObstacle { Active = true, Radius = radius, Layer = GameLayers.Table.IndexOf("Traps") });
    }
}
