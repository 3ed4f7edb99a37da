namespace Cairnfall.Sim;

public enum ObstacleType { None = 0, Gate = 1, Destructible = 2, Unknown = 999 }

/// <summary>Probes a bot's path for entities in the way. The navigation mesh knows only the map's fixed obstacles.</summary>
public partial struct ObstacleSensorComponent : IComponent, IExternalAiSensor
{
    public int mask;
    public Fixed maxRange;
    public PhysicQueryIndex physicQueryIndex;

    /// <summary>The result of the latest probe. Without a path there is no probe, and the result stays.</summary>
    public ObstacleType obstacleInFrontOfCharacter;
    public Timer cooldownTimer;
    [WorldPosition] public NullVector3 closestObstaclePosition;

    /// <summary>The first probe comes in the next tick. With a cooldown of 0 the sensor never probes.</summary>
    public void Initialize(Frame frame, Fixed range, int mask, Fixed cooldown)
    {
        maxRange = range;
        this.mask = mask;
        cooldownTimer.SetTimer(cooldown);
    }

    public void PrePhysicsUpdate(Frame frame, EntityHandle entityRef)
    {
        if (!cooldownTimer.IsSetup() || !cooldownTimer.NotStartedOrCompleted(frame) || frame.HasNot<MovingObject>(entityRef)
            || !frame.TryGet<SimTransform>(entityRef, out var transform) || !frame.TryGet<NavPathfinder>(entityRef, out var found))
            return;
        cooldownTimer.StartTimer(frame);
        ref var path = ref found.Value;
        var position = transform.Value.Position;
        var way = path.WaypointIndex < path.Waypoints.Length ? path.Waypoints[path.WaypointIndex] - position : FixedVec3.Zero;
        if (way != FixedVec3.Zero)
            physicQueryIndex.SetIndex(frame, frame.Physics.FileLine(
                position, position + way.Normalized * Fixed.Min(way.Length, maxRange), mask, QueryFlags.All | QueryFlags.FirstOnly));
    }

    public void PostPhysicsUpdate(Frame frame, EntityHandle entityRef)
    {
        if (!physicQueryIndex.IsReadyToRead(frame) || !frame.TryGet<SimTransform>(entityRef, out var transform))
            return;
        using var hits = PhysicUtils.SortHitsOverDistance(
            frame, transform.Value.Position, frame.Physics.Hits(physicQueryIndex.VerboseRead(frame)), false);
        physicQueryIndex.Clear();
        closestObstaclePosition = default;
        obstacleInFrontOfCharacter = ObstacleType.None;

        // Static hits have no entity and are sorted last.
        if (hits.Count == 0 || hits.Items[0].Entity is not { IsValid: true } obstacle)
            return;
        obstacleInFrontOfCharacter = TypeOf(frame, obstacle);
        if (frame.TryGet<SimTransform>(obstacle, out var place))
            closestObstaclePosition = place.Value.Position;
    }

    private static ObstacleType TypeOf(Frame frame, EntityHandle obstacle)
    {
        if (frame.Has<Gate>(obstacle))
            return ObstacleType.Gate;
        return frame.Has<DestructibleObject>(obstacle) ? ObstacleType.Destructible : ObstacleType.Unknown;
    }
}
