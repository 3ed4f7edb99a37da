/*
 * Builds three emoji models out of sculpting steps. Smile and Help start with Head, a flattened
 * ball, and lay eyes, brows and mouth on it through Patch, Oval and Stroke, which take flat x and
 * y and get their depth from Front. Thumb uses none of these helpers: it is put together from
 * boxes, a tube and balls. The helpers hand the sculptor back, so calls chain, and the ink last
 * set colours the parts that follow.
 */
using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The models behind the emojis. Each is about 1 high, centred, and faces -z.</summary>
public static class EmojiModels
{
    private const uint Dark = 0x4A2430;

    /// <summary>The features of a face lie in one plane, just in front of the flattened ball.</summary>
    private const float Front = -.31f;

    public static readonly Model Smile = new("Smile emoji", s => s
        .Head(0xFFE45C, 0xFFA92E)
        .Painted(face => face
            .Both(side => side
                .Ink(Dark).Stroke(.036f, new(.09f, .1f), new(.13f, .19f), new(.19f, .22f), new(.25f, .19f), new(.29f, .1f))
                .Ink(0xFF8A5C).Oval(.35f, -.03f, .075f, .05f))
            .Ink(Dark).Patch(0, Contours.Mirrored((0, -.05f, 0), (.29f, -.03f, .04f), (.22f, -.34f, .2f), (0, -.37f, .2f)))
            .Ink(White).Patch(1, Contours.Mirrored((0, -.07f, 0), (.24f, -.055f, .02f), (.21f, -.14f, .04f), (0, -.15f, 0)))
            .Ink(0xFF6B7A).Oval(0, -.285f, .12f, .06f, layer: 1)));

    public static readonly Model Thumb = new("Thumb emoji", s =>
    {
        // The thumb's tube ends at (-.02, .43) with radius .11, and a ball of that radius at the
        // same point rounds it off, so the two must move together.
        s.Ink(0xFFDC5A, 0xFFA92E).At(-.04f, -.17f, 0).Box(.5f, .56f, .3f, .13f)
            .At(0, 0, -.03f)
            .Tube(12, (-.14f, -.05f, 0, .15f), (-.07f, .16f, 0, .125f), (-.01f, .3f, 0, .115f), (-.02f, .43f, 0, .11f))
            .At(-.02f, .43f, -.03f).Ball(.11f, 12, 8);
        // Fingers are .16 high but only .15 apart, so neighbours overlap by .01 and leave no gap.
        // Their outer ends draw in by .035 a finger, from x .43 to .325.
        for (var finger = 0; finger < 4; finger++)
            s.Ink(0xFFE878, 0xF59A26).At(.22f - .015f * finger, .05f - .15f * finger, -.1f).Box(.42f - .04f * finger, .16f, .26f, .075f);
        s.Ink(0x7CC8FF, 0x2E77D3).At(-.38f, -.18f, -.02f).Box(.22f, .62f, .4f, .05f)
            .Ink(White).At(-.38f, -.35f, -.22f).Ball(.045f);
    });

    public static readonly Model Help = new("Help emoji", s => s
        .Head(0xFFD25C, 0xFF7A3C)
        .Painted(face => face
            .Both(side => side
                .Ink(White).Oval(.18f, .08f, .125f, .145f)
                .Ink(Dark).Oval(.165f, .08f, .06f, .075f, layer: 1)
                .Stroke(.028f, new(.08f, .34f), new(.17f, .28f), new(.3f, .25f)))
            .Ink(Dark).Patch(0, Contours.Mirrored((0, -.11f, .2f), (.16f, -.13f, .14f), (.2f, -.38f, .06f), (0, -.36f, 0)))
            .Ink(0xFF8A96).Oval(0, -.32f, .11f, .04f, layer: 1))
        .Ink(0xE4F7FF, 0x3FA6EA).At(.44f, .24f, Front)
        .Cushion(Contours.Mirrored((0, .22f, .02f), (.15f, -.06f, .15f), (.08f, -.16f, .1f), (0, -.16f, 0)), .08f));

    /// <summary>
    /// The ball is .5 * .6 = .3 deep at its middle, which is why Front is -.31. Change the depth
    /// and Front together, or the features sink into the head.
    /// </summary>
    private static Sculptor Head(this Sculptor s, uint top, uint foot) => s.Ink(top, foot).Size(1, 1, .6f).Ball(.5f, 32, 20);

    /// <summary>A higher layer lies in front of a lower one.</summary>
    private static Sculptor Patch(this Sculptor s, int layer, Vector2[] contour) => s.At(0, 0, Front - .03f * layer).Cushion(contour, .01f);

    /// <summary>
    /// The ball has radius 1, so width and height are half sizes: .075 gives an oval .15 across.
    /// </summary>
    private static Sculptor Oval(this Sculptor s, float x, float y, float width, float height, int layer = 0)
        => s.At(x, y, Front - .03f * layer).Size(width, height, .01f).Ball(1, 20, 12);

    private static Sculptor Stroke(this Sculptor s, float radius, params Vector2[] points)
    {
        // The result is dropped because the sculptor itself gathers the parts; the next statement
        // goes on with the same one.
        s.At(0, 0, Front).Tube(8, [.. points.Select(point => (point.X, point.Y, 0f, radius))]);
        // A ball at both ends rounds off the open tube. This needs at least one point, since
        // points[0] throws on an empty list.
        return s.At(points[0].X, points[0].Y, Front).Ball(radius).At(points[^1].X, points[^1].Y, Front).Ball(radius);
    }
}
