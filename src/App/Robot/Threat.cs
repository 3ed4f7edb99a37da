using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Sim;

namespace Cairnfall.App.Robot;

/// A danger that the robot avoids: a warning on the ground or a projectile.
internal readonly struct Threat
{
    /// Seconds for which a projectile's path is predicted.
    private const float Ahead = 0.8f;

    private readonly Vector2 place, flight;
    private readonly float radius;

    public Threat(in DangerMarker marker, Vector2 from)
    {
        place = from + marker.offset.XZ.ToStage();
        flight = marker.direction.XZ.ToStage() * marker.speed.ToStage() * Ahead;
        radius = marker.radius.ToStage();
    }

    /// The distance from the threat's edge inwards, in units; negative outside.
    public float DepthAt(Vector2 point)
    {
        var along = flight == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(point - place, flight) / flight.LengthSquared(), 0, 1);
        return radius - Vector2.Distance(point, place + flight * along);
    }
}
