using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>Faceted stones with moss on top. The same seed gives the same stone.</summary>
public static class Rocks
{
    /// <summary>As wide as a cell and higher than a hero: cover.</summary>
    public static readonly Model[] Boulders = [Stone(1, .98f), Stone(2, .98f), Stone(3, .98f)];

    /// <summary>Lower than a knee.</summary>
    public static readonly Model[] Small = [Stone(4, .3f), Stone(5, .24f), Stone(6, .36f)];

    // Cell-sized rocks: low ledges along the path, and the crags behind them.
    public static readonly Model[] Ledges = [Ledge(1, .8f), Ledge(2, .86f), Ledge(3, .74f)];
    public static readonly Model[] Crags = [Ledge(4, 2.1f), Ledge(5, 2.6f), Ledge(6, 1.7f)];

    /// <summary>A tall rock and two that lean against it; one has a cap of turf.</summary>
    private static Model Ledge(int seed, float height) => new("Ledge", s => s.Carved(stone => stone.Bent(
        parts =>
        {
            foreach (var at in Strew.Ring(3, .4f, start: seed * 50))
            {
                var (radius, top) = (.74f - at.Index * .1f, height * (1 - at.Index * .24f));
                parts.Ink((at.Index + seed) % 2 == 0 ? 0xB4ACB8u : 0x9C94A8u, 0x504C6C).At(at.X, 0, at.Z).Turn(0, at.Turn, 0)
                    .Lathe(5, (radius, 0), (radius * 1.05f, top * .55f), (radius * .7f, top), (0, top + .06f));
                if (at.Index == seed % 3)
                    parts.Ink(0xA4B458, 0x608458).Lathe(5, (radius * .8f, top - .08f), (radius * .5f, top + .1f), (0, top + .12f));
            }
        },
        at => Worn(at, seed) with { Y = at.Y * (1 + .12f * at.X) })));

    private static Model Stone(int seed, float radius) => new("Rock", s => s.Carved(stone => stone.Bent(
        parts =>
        {
            parts.Ink(Rock, RockShade)
                .At(0, radius * .62f, 0).Turn(0, seed * 40, 0).Size(1, radius > .5f ? 1.05f : .75f, .9f).Ball(radius, 8, 6);
            parts.Ink(0x94C860, 0x58985A).At(radius * .06f, radius * (radius > .5f ? 1.4f : 1), radius * .14f)
                .Size(1, .5f, .9f).Ball(radius * .76f, 9, 5);
        },
        at => Worn(at / radius, seed) * radius))) { StandsOut = radius > .5f };

    private static Vector3 Worn(Vector3 at, int seed)
    {
        var grown = 1 + .13f * MathF.Sin(at.X * 3.1f + seed * 1.7f) + .11f * MathF.Sin(at.Z * 3.6f + at.Y * 2.4f + seed * 2.9f);
        return new Vector3(at.X * grown, MathF.Max(-.1f, at.Y * grown), at.Z * grown);
    }
}
