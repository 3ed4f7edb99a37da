namespace Cairnfall.Sim;

/// <summary>Turns the danger markers around a bot into a heat map and one urgency, anew in every tick.</summary>
public partial struct DangerSensorComponent : IComponent, IExternalAiSensor
{
    public AngleHeatMap angleHeatMap;
    public Fixed vision;

    /// <summary>The worst danger in sight: 0 at the edge of vision, 1 when it would hit.</summary>
    public Fixed dangerFactor;
    public Fixed colliderRadius;

    /// <summary>The degrees of the heat map that one danger covers, and that each end of a lane covers.</summary>
    private const int Spread = 90, LaneSpread = 140;

    /// <summary>A danger that misses by less than this, in units, counts as a hit.</summary>
    private static readonly Fixed Margin = Fixed.Half;

    public void Initialize(Fixed vision, Fixed colliderRadius)
    {
        angleHeatMap.InitializeMap();
        this.vision = vision;
        this.colliderRadius = colliderRadius;
    }

    public void PrePhysicsUpdate(Frame frame, EntityHandle entityRef) => angleHeatMap.Clear();

    public void PostPhysicsUpdate(Frame frame, EntityHandle entityRef)
    {
        if (!frame.TryGet<SimTransform>(entityRef, out var transform) || frame.HasNot<LivingObject>(entityRef)
            || !frame.TryGet<Bot>(entityRef, out var bot) || !frame.TryGet<SimCollider>(entityRef, out var collider))
            return;
        dangerFactor = 0;
        var config = bot.Value.GetConfig(frame);
        foreach (var (_, marker, place) in frame.Each<DangerMarker, SimTransform>())
        {
            if (!marker.Value.IsDangerForLayer(frame, collider.Value.Layer))
                continue;
            if (marker.Value.length > 0)
                NoticeLane(place.Value.Position - transform.Value.Position, marker.Value);
            else
                Notice(PredictDangerPosition(frame, place.Value, marker.Value, config) - transform.Value.Position, marker.Value.radius);
        }
    }

    public static FixedVec3 PredictDangerPosition(
        Frame frame, in SimTransform dangerTransform, in DangerMarker dangerMarker, BotConfig botConfig) =>
        dangerTransform.Position
        + dangerMarker.direction * (dangerMarker.speed * frame.DeltaTime * botConfig.dynamicDamagePredictionFactor);

    /// <summary>The danger is the lane's nearest point. Both ways along the lane are dangerous too, so the bot leaves sideways.</summary>
    private void NoticeLane(FixedVec3 toStart, in DangerMarker lane)
    {
        var along = Fixed.Clamp(-FixedVec3.Dot(toStart, lane.direction), 0, lane.length);
        var way = toStart + lane.direction * along;
        Notice(way, lane.radius);
        if (way.Length >= vision)
            return;
        angleHeatMap.AddDangerInfo(lane.direction.X, lane.direction.Z, LaneSpread, Fixed.Half);
        angleHeatMap.AddDangerInfo(-lane.direction.X, -lane.direction.Z, LaneSpread, Fixed.Half);
    }

    private void Notice(FixedVec3 way, Fixed radius)
    {
        var distance = way.Length;
        if (distance >= vision)
            return;
        angleHeatMap.AddDangerInfo(way.X, way.Z, Spread, Fixed.Half);
        dangerFactor = Fixed.Max(dangerFactor, distance < colliderRadius + radius + Margin ? 1 : 1 - distance / vision);
    }
}
