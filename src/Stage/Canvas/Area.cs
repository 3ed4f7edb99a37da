using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>An axis-aligned rectangle, from its lower left to its upper right corner.</summary>
public readonly record struct Area(Vector2 Min, Vector2 Max)
{
    public static readonly Area Everywhere = new(new(-1e9f), new(1e9f));

    public Vector2 Size => Max - Min;
    public Vector2 Center => (Min + Max) / 2;
    public float Width => Max.X - Min.X;
    public float Height => Max.Y - Min.Y;
    public bool IsEmpty => Max.X <= Min.X || Max.Y <= Min.Y;

    public bool Contains(Vector2 point) => point.X >= Min.X && point.Y >= Min.Y && point.X <= Max.X && point.Y <= Max.Y;
    public Area Overlap(Area other) => new(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));
    public Area Grow(float by) => new(Min - new Vector2(by), Max + new Vector2(by));
    public Area Shift(float x, float y) => Shift(new Vector2(x, y));
    public Area Shift(Vector2 by) => new(Min + by, Max + by);

    /// <summary>A point inside the area: (0, 0) is the lower left corner, (1, 1) the upper right one.</summary>
    public Vector2 At(Vector2 share) => Min + Size * share;
}
