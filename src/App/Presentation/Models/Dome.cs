using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>
/// An ellipsoid that details are placed on: spots, warts, mushrooms, cracks.
/// Places are in degrees: around (0 is the front, 90 the right) and up (90 is the top).
/// </summary>
internal readonly record struct Dome(float X, float Y, float Z, float Wide, float Tall, float Deep)
{
    public Sculptor Sculpt(Sculptor s, int sides = 18) => s.At(X, Y, Z).Size(Wide, Tall, Deep).Ball(1, sides, sides * 2 / 3);

    /// <summary>The next parts stand on the surface, their up axis pointing outward.</summary>
    public Sculptor On(Sculptor s, float around, float up, float lift = 0)
    {
        var at = Point(around, up, lift);
        var normal = Normal(around, up);
        return s.At(at.X, at.Y, at.Z).Turn(Angles.Degrees(MathF.Acos(normal.Y)), Angles.Degrees(MathF.Atan2(normal.X, normal.Z)), 0);
    }

    public Sculptor Spot(Sculptor s, float around, float up, float radius)
        => On(s, around, up, -radius * .14f).Size(1, .3f, 1).Ball(radius, 11, 4, .5f);

    /// <summary>A line that lies in the surface and thins out at both ends.</summary>
    public Sculptor Line(Sculptor s, float thickness, params (float Around, float Up)[] path)
    {
        var points = new (float, float, float, float)[path.Length];
        for (var i = 0; i < path.Length; i++)
        {
            var at = Point(path[i].Around, path[i].Up);
            points[i] = (at.X, at.Y, at.Z, i == 0 || i == path.Length - 1 ? thickness * .5f : thickness);
        }
        return s.At(0, 0, 0).Tube(6, points);
    }

    public Vector3 Point(float around, float up, float lift = 0)
        => new Vector3(X, Y, Z) + Direction(around, up) * new Vector3(Wide, Tall, Deep) + Normal(around, up) * lift;

    private Vector3 Normal(float around, float up) => Vector3.Normalize(Direction(around, up) / new Vector3(Wide, Tall, Deep));

    private static Vector3 Direction(float around, float up) => Vector3.Transform(Vector3.UnitZ, Angles.Euler(-up, around, 0));
}
