using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Builds a flat fan mesh around the forward direction, its tip at the origin.</summary>
public static class ConeDrawer
{
    /// <summary>Units of range times degrees that one triangle may cover.</summary>
    private const float Coarseness = 20;

    /// <summary>`angle` is the full opening angle in degrees.</summary>
    public static void Draw(Shape mesh, float range, float angle)
    {
        var segments = Math.Max(1, (int)MathF.Round(range * angle / Coarseness));
        var vertices = new Vertex[segments + 2];
        var triangles = new ushort[3 * segments];
        vertices[0] = Corner(default, default);
        for (var i = 0; i <= segments; i++)
        {
            var (sine, cosine) = MathF.SinCos(Angles.Radians(i * angle / segments - angle / 2));
            vertices[i + 1] = Corner(new Vector3(sine, 0, cosine) * range, Vector2.UnitY);
        }
        for (var i = 0; i < segments; i++)
            (triangles[3 * i], triangles[3 * i + 1], triangles[3 * i + 2]) = (0, (ushort)(i + 1), (ushort)(i + 2));
        mesh.Changed(vertices, triangles);
    }

    private static Vertex Corner(Vector3 place, Vector2 picture)
        => new() { Position = place, Normal = Vector3.UnitY, Soft = Vector3.UnitY, Color = uint.MaxValue, Picture = picture };
}
