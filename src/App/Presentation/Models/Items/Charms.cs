using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The shape on an item's picture. It stands for the item's first effect, and tells the picture from others.</summary>
public enum Charm { Barb, Flame, Frost, Bolt, Drop, Clover, Shield, Whirl }

/// <summary>The charms on the pictures of items: cushions of about two units, upright and facing -z.</summary>
internal static class Charms
{
    private static readonly Vector2[][] contours =
    [
        Contours.Mirrored((0, 1.2f, .05f), (.82f, -.7f, .08f), (.3f, -.42f, .08f), (.3f, -1, .06f)),
        Contours.Flame,
        Contours.Star(6, .42f, .05f),
        // The bolt is mirrored, because weapons lean to the right.
        [.. Contours.Bolt.Reverse().Select(point => point with { X = -point.X })],
        Contours.Mirrored((0, 1.3f, .08f), (.5f, .25f, .4f), (.95f, -.4f, 1), (.55f, -1.05f, 1)),
        Contours.Mirrored((0, 1.15f, .1f), (.62f, 1.15f, 1), (.36f, .3f, .08f), (1.15f, .62f, 1), (1.15f, -.55f, 1), (.2f, -.3f, .06f),
            (.16f, -1.2f, .05f)),
        Contours.Mirrored((0, 1, .1f), (.9f, .75f, .12f), (.82f, -.35f, 1), (0, -1.15f, .1f)),
        Contours.Of([.. Enumerable.Range(0, 4).SelectMany(vane => new[] { Vane(vane * 90, 1.2f, .08f), Vane(vane * 90 + 62, .45f, .1f) })]),
    ];

    private static (float, float, float) Vane(float degrees, float radius, float reach)
    {
        var (sine, cosine) = MathF.SinCos(Angles.Radians(degrees));
        return (sine * radius, cosine * radius, reach);
    }

    extension(Sculptor s)
    {
        public Sculptor Charm(Trim trim) => s.Ink(trim.Light, trim.Shade).Cushion(contours[(int)trim.Charm], .3f, 2);
    }
}
