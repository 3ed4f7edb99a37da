using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;
using static Cairnfall.App.Presentation.Piece;

namespace Cairnfall.App.Presentation;

/// <summary>The pieces of the perks' pictures, each about two units wide and facing the camera.</summary>
internal static partial class Pieces
{
    public static readonly Piece
        Heart = HeartOf(0xFF6B78, 0xD02548),
        GreenHeart = HeartOf(0x8CF56C, 0x2FA83C),
        Star = Sculpted(s => s.Ink(0xFFEB7A, 0xFFA92E).Cushion(Contours.Star(5, .52f, .16f), .36f)),
        Sparkle = Sculpted(s => s.Glow(0xFFFBE0).Cushion(Contours.Star(4, .3f, .12f), .2f)),
        Blast = BlastOf(0xFF8A1E, 0xFFD23A),
        Plus = Sculpted(s => s.Ink(White, 0xD8F2D0).Cushion(Contours.Mirrored(
            (.34f, 1, .16f), (.34f, .34f, .06f), (1, .34f, .16f), (1, -.34f, .16f), (.34f, -.34f, .06f), (.34f, -1, .16f)), .25f, 4)),
        Up = Sculpted(s => s.Ink(0xB6FF7A, 0x3FBF4A).Cushion(Contours.Mirrored(
            (0, 1, .2f), (.95f, -.08f, .16f), (.38f, -.08f, .05f), (.38f, -1, .16f)), .3f, 3)),
        Bolt = Sculpted(s => s.Ink(0xFFF27A, 0xFFB62E).Cushion(Contours.Bolt, .22f, 2)),
        Fire = Sculpted(s => s.Glow(0xFF6A2A, .5f).Cushion(Contours.Flame, .2f).Painted(core => core
            .Glow(0xFFD65A).At(0, -.22f, -.2f).Size(.66f).Cushion(Contours.Flame, .2f))),
        Cloud = Sculpted(s => s.Ink(White, 0xC4D4F2).Size(1, 1, .6f).Ball(.56f, 18, 10).At(-.6f, -.16f, -.1f).Ball(.38f, 16, 8)
            .At(.6f, -.14f, -.1f).Ball(.42f, 16, 8).At(0, -.27f, -.25f).Size(2.2f, .9f, 1).Ball(.32f, 16, 8)),
        // Lines of speed behind something that moves to the right.
        Streaks = Sculpted(s => s.Glow(White).Tube(8, (-.7f, .55f, 0, .07f), (.7f, .55f, 0, .12f))
            .Tube(8, (-1.05f, 0, 0, .07f), (.7f, 0, 0, .13f)).Tube(8, (-.55f, -.55f, 0, .07f), (.7f, -.55f, 0, .12f))),
        Bubble = Sculpted(s => s.Ink(0x6FB8F0, 0xB4F0FF).Size(1, 1, .2f).Ball(1, 32, 16).Painted(glass => glass
            .Glow(White).At(0, 0, -.1f).Turn(90, 0, 0).Ring(.95f, .05f, 32))),
        // The light on a bubble, in front of what is inside.
        Gleam = Sculpted(s => s.Painted(light => light.Glow(White)
            .Tube(8, (-.76f, .2f, 0, .04f), (-.6f, .52f, 0, .08f), (-.28f, .74f, 0, .05f)).At(.66f, -.46f, 0).Ball(.06f)));

    public static Piece HeartOf(uint color, uint shade) => Sculpted(s => Shine(s.Ink(color, shade).Cushion(Contours.Mirrored(
        (0, .48f, .06f), (.24f, .9f, 1), (.86f, .9f, 1), (1.1f, .14f, 1), (0, -.98f, .16f)), .5f, 1.2f, 7), -.52f, .46f));

    /// <summary>Points to the right.</summary>
    public static Piece Chevron(uint color, uint shade) => Sculpted(s => s.Ink(color, shade).Cushion(Contours.Of(
        (-.1f, .9f, .14f), (.5f, 0, .14f), (-.1f, -.9f, .14f), (-.72f, -.9f, .14f), (-.16f, 0, .08f), (-.72f, .9f, .14f)), .2f, 3));

    public static Piece Disc(uint color) => Sculpted(s => s.Glow(color, .2f).Size(1, 1, .2f).Ball(1, 32, 16));

    public static Piece Hoop(uint color, float thickness) => Sculpted(s => s.Glow(color, .25f).Turn(90, 0, 0).Ring(1, thickness, 40));

    /// <summary>A smooth line through points of the sheet.</summary>
    public static Piece Stroke(uint color, float radius, params (float X, float Y)[] points)
        => Sculpted(s => s.Glow(color, .25f).Tube(10, [.. points.Select(point => (point.X, point.Y, 0f, radius))]));

    /// <summary>A stroke with a tip at its end.</summary>
    public static Piece Pointer(uint color, float radius, params (float X, float Y)[] points) => Sculpted(s =>
    {
        var (end, before) = (points[^1], points[^2]);
        s.Glow(color, .25f).Tube(10, [.. points.Select(point => (point.X, point.Y, 0f, radius))])
            .At(end.X, end.Y, 0).Turn(0, 0, Angles.Degrees(MathF.Atan2(end.Y - before.Y, end.X - before.X)) - 90).Size(radius * 3.2f)
            .Cushion(Contours.Mirrored((0, 1, .15f), (.9f, -.3f, .15f)), .4f, 3);
    });

    /// <summary>The Wizard's beam, straight from point to point.</summary>
    public static Piece Beam(uint color, float radius, params (float X, float Y)[] points) => Sculpted(s =>
    {
        foreach (var (from, to) in points.Zip(points.Skip(1)))
        {
            s.Glow(color, .4f).Tube(10, (from.X, from.Y, 0, radius), (to.X, to.Y, 0, radius))
                .Painted(core => core.Glow(White).Tube(8, (from.X, from.Y, -radius, radius * .45f), (to.X, to.Y, -radius, radius * .45f)));
        }
    });

    /// <summary>The sign of what never ends.</summary>
    public static Piece Loop(uint color) => Sculpted(s => s.Glow(color, .2f).Tube(10, [.. Enumerable.Range(0, 25).Select(i =>
    {
        var angle = (i + 2) * MathF.Tau / 24;
        return (MathF.Sin(angle) * .86f, MathF.Sin(2 * angle) * .38f, MathF.Cos(angle) * .2f, .15f);
    })]));

    private static Piece BlastOf(uint outer, uint inner) => Sculpted(s => s
        .Glow(outer, .7f).Cushion(Contours.Star(10, .62f, .05f, uneven: .14f), .12f, 3)
        .Painted(core => core.Glow(inner).At(0, 0, -.14f).Turn(0, 0, 18).Size(.7f).Cushion(Contours.Star(10, .6f, .05f, .14f), .1f, 3)
            .Glow(White).At(0, 0, -.28f).Size(.36f).Cushion(Contours.Star(6, .55f, .05f), .1f, 3)));

    private static void Shine(Sculptor s, float x, float y)
        => s.Painted(shine => shine.Glow(White, .8f).At(x, y, -.5f).Turn(0, 0, -40).Size(.6f, 1.2f, .3f).Ball(.17f, 12, 8));
}
