using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Arrangements of parts within a model.</summary>
internal static class Strew
{
    /// <summary>`Turn` is the angle about the middle in degrees, `Luck` a fixed random number from 0 to 1.</summary>
    public readonly record struct Spot(float X, float Z, int Index, float Turn, float Luck);

    public static IEnumerable<Spot> Ring(int count, float radius, float start = 0) => Enumerable.Range(0, count)
        .Select(i => At(i, radius, start + 360f * i / count));

    /// <summary>Evenly over a disc, like the seeds of a sunflower; the first is nearest to the middle.</summary>
    public static IEnumerable<Spot> Disc(int count, float radius) => Enumerable.Range(0, count)
        .Select(i => At(i, radius * MathF.Sqrt((i + .3f) / count), i * 137.5f));

    /// <summary>In rows over a cell.</summary>
    public static IEnumerable<Spot> Rows(int across, int deep) => Enumerable.Range(0, across * deep)
        .Select(i => new Spot((i % across + .5f) * 2 / across - 1, (i / across + .5f) * 2 / deep - 1, i, i * 137.5f, Luck(i)));

    public static float Luck(int number) => new Random(number * 7919 + 13).NextSingle();

    /// <summary>Gives a round part the uneven outline of a puddle or an island.</summary>
    public static Vector3 Ragged(Vector3 at, int seed)
    {
        var angle = MathF.Atan2(at.Z, at.X);
        var grown = 1 + .1f * MathF.Sin(angle * 3 + seed * 1.9f) + .07f * MathF.Sin(angle * 5 + seed * 2.7f);
        return at with { X = at.X * grown, Z = at.Z * grown };
    }

    /// <summary>Sculpts the parts about the origin, then scales them and moves them to the place.</summary>
    public static Sculptor Placed(this Sculptor s, float x, float y, float z, float size, Action<Sculptor> parts)
        => s.At(0, 0, 0).Bent(parts, at => at * size + new Vector3(x, y, z)).At(0, 0, 0);

    private static Spot At(int index, float radius, float degrees)
    {
        var (sine, cosine) = MathF.SinCos(Angles.Radians(degrees));
        return new Spot(sine * radius, cosine * radius, index, degrees, Luck(index));
    }
}
