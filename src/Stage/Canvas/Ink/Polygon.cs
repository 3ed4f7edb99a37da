using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>A convex polygon for clipping a quad: at the sides of a clip area, or to fill a picture up to a share.</summary>
internal ref struct Polygon(Span<InkVertex> corners, int count)
{
    /// <summary>The largest number of corners: enough for a quad and six cuts.</summary>
    public const int Most = 12;

    private readonly Span<InkVertex> corners = corners;

    public int Count { get; private set; } = count;

    public readonly InkVertex this[int index] => corners[index];

    public void Clear() => Count = 0;

    /// <summary>Keeps the side that the normal points to.</summary>
    public void Cut(Vector2 normal, float from)
    {
        Span<InkVertex> kept = stackalloc InkVertex[Most];
        var count = 0;
        for (var i = 0; i < Count; i++)
        {
            var (one, next) = (corners[i], corners[(i + 1) % Count]);
            var (depth, nextDepth) = (Depth(one, normal) - from, Depth(next, normal) - from);
            if (depth >= 0)
                kept[count++] = one;
            if (depth >= 0 != nextDepth >= 0)
                kept[count++] = InkVertex.Lerp(one, next, depth / (depth - nextDepth));
        }
        kept[..count].CopyTo(corners);
        Count = count;
    }

    /// <summary>Keeps the part inside the area. Most polygons lie wholly inside or outside and need no cut.</summary>
    public void Cut(Area area)
    {
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        for (var i = 0; i < Count; i++)
        {
            Vector2 place = new(corners[i].Position.X, corners[i].Position.Y);
            (min, max) = (Vector2.Min(min, place), Vector2.Max(max, place));
        }
        if (max.X <= area.Min.X || max.Y <= area.Min.Y || min.X >= area.Max.X || min.Y >= area.Max.Y)
            Count = 0;
        if (min.X < area.Min.X)
            Cut(Vector2.UnitX, area.Min.X);
        if (min.Y < area.Min.Y)
            Cut(Vector2.UnitY, area.Min.Y);
        if (max.X > area.Max.X)
            Cut(-Vector2.UnitX, -area.Max.X);
        if (max.Y > area.Max.Y)
            Cut(-Vector2.UnitY, -area.Max.Y);
    }

    private static float Depth(in InkVertex corner, Vector2 normal) => corner.Position.X * normal.X + corner.Position.Y * normal.Y;
}
