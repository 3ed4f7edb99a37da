using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>A triangle mesh. After changing it call Changed, or the old one is still drawn.</summary>
public sealed class Shape(Vertex[] vertices, ushort[] triangles)
{
    public Vertex[] Vertices { get; private set; } = vertices;

    /// <summary>Three corners each, counter-clockwise if the same coordinates are drawn in a right-handed space.</summary>
    public ushort[] Triangles { get; private set; } = triangles;

    public Vector3 Centre { get; private set; } = Middle(vertices);
    public float Radius { get; private set; } = Reach(vertices, Middle(vertices));
    internal int Version { get; private set; }

    public void Changed(Vertex[] vertices, ushort[] triangles)
    {
        (Vertices, Triangles) = (vertices, triangles);
        Centre = Middle(vertices);
        Radius = Reach(vertices, Centre);
        Version++;
    }

    private static Vector3 Middle(Vertex[] vertices)
    {
        if (vertices.Length == 0)
            return default;
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var vertex in vertices)
            (low, high) = (Vector3.Min(low, vertex.Position), Vector3.Max(high, vertex.Position));
        return (low + high) / 2;
    }

    private static float Reach(Vertex[] vertices, Vector3 centre)
    {
        var reach = 0f;
        foreach (var vertex in vertices)
            reach = MathF.Max(reach, Vector3.DistanceSquared(vertex.Position, centre));
        return MathF.Sqrt(reach);
    }
}
