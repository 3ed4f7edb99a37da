namespace Cairnfall.Sim;

/// <summary>Marks an entity as dangerous, so that bots keep away from it.</summary>
public partial struct DangerMarker : IComponent
{
    public Fixed radius;

    /// <summary>The layers that the danger threatens.</summary>
    public int mask;

    /// <summary>Where a moving danger goes; zero when it stands still.</summary>
    public FixedVec3 direction;

    /// <summary>From the entity's position to the middle of the danger.</summary>
    public FixedVec3 offset;
    public Fixed potentialDamage;
    public Fixed speed;

    /// <summary>Above 0 the danger is a lane: the whole way from the entity along the direction, in units.</summary>
    public Fixed length;

    private static readonly int TrapLayer = GameLayers.Table.IndexOf("Traps");
    private static readonly int HeroMask = GameLayers.Table.MaskOf("Hero");

    /// <summary>For a blow or a place that is about to hurt. Replaces the marker that is there.</summary>
    public static void AddStaticDanger(
        Frame frame, EntityHandle entity, Fixed potentialDamage, Fixed radius, int mask, FixedVec3 offset) =>
        Add(frame, entity, new DangerMarker { potentialDamage = potentialDamage, radius = radius, mask = mask, offset = offset });

    public static void AddStaticDanger(
        Frame frame, EntityHandle entity, Fixed potentialDamage, in SimShape shape, int mask, FixedVec3 offset) =>
        AddStaticDanger(frame, entity, potentialDamage, shape.BoundingRadius, mask, offset);

    /// <summary>For something that flies or charges. Replaces the marker that is there.</summary>
    public static void AddDynamicDanger(
        Frame frame, EntityHandle entity, Fixed potentialDamage, Fixed radius, int mask, FixedVec3 direction, Fixed speed) =>
        Add(frame, entity, new DangerMarker
        {
            potentialDamage = potentialDamage, radius = radius, mask = mask, direction = direction.Normalized, speed = speed,
        });

    public static void AddDynamicDanger(
        Frame frame, EntityHandle entity, Fixed potentialDamage, in SimShape shape, int mask, FixedVec3 direction, Fixed speed) =>
        AddDynamicDanger(frame, entity, potentialDamage, shape.BoundingRadius, mask, direction, speed);

    /// <summary>For a long run that is announced beforehand. Replaces the marker that is there.</summary>
    public static void AddLaneDanger(
        Frame frame, EntityHandle entity, Fixed potentialDamage, Fixed radius, int mask, FixedVec3 direction, Fixed length) =>
        Add(frame, entity, new DangerMarker
        {
            potentialDamage = potentialDamage, radius = radius, mask = mask, direction = direction.Normalized, length = length,
        });

    public static void RemoveDangerMarker(Frame frame, EntityHandle entity)
    {
        frame.Remove<DangerMarker>(entity);
        if (frame.TryGet<NavAvoidanceObstacle>(entity, out var obstacle))
            obstacle.Value.Active = false;
    }

    public readonly bool IsDangerForLayer(Frame frame, int layer) => LayerUtils.IsLayerIncludedInMask(frame, layer, mask);

    /// <summary>Also adds an avoidance obstacle, unless the entity is a navigation agent and avoided already.</summary>
    private static void Add(Frame frame, EntityHandle entity, in DangerMarker marker)
    {
        frame.Set(entity, marker);
        if (frame.Has<NavAvoidanceAgent>(entity))
            return;
        EnableAvoidanceObstacle(frame, entity, marker.radius);

        // A bot must not recoil from what cannot hurt it, such as each arrow that it shoots.
        frame.Get<NavAvoidanceObstacle>(entity).IgnoredBy = HeroMask & ~marker.mask;
    }

    /// <summary>An obstacle that is there already keeps its radius.</summary>
    private static void EnableAvoidanceObstacle(Frame frame, EntityHandle entity, Fixed radius)
    {
        if (frame.HasNot<NavAvoidanceObstacle>(entity))
            frame.Set(entity, new NavAvoidanceObstacle { Radius = radius, Layer = TrapLayer });
        frame.Get<NavAvoidanceObstacle>(entity).Active = true;
    }
}
