/*
 * Builds the upright signs for coins, gems, tokens, energy, cards, tickets and trophies. Round
 * bodies are turned on a Lathe, whose axis is tipped by -90 degrees where a flat side has to face
 * the viewer, and details are set slightly further towards -z so that they show in front. Relief
 * turns an outline into a raised shape and supplies the bolt, the ticket and the emblems, while
 * Star computes an outline for it.
 */
using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The models behind the signs of everything that can be counted. Each is about 1 high, centred, and faces -z.</summary>
public static class SignModels
{
    /// <summary>
    /// The coin's front lies at z = -.09, so the emblem is placed at -.1. At the same depth or
    /// behind it, the coin would cover it.
    /// </summary>
    public static readonly Model Coin = new("Coin sign", s => s
        .Ink(0xFFD04A, 0xF0A028).Turn(-90, 0, 0).Lathe(28, (0, -.09f), (.44f, -.09f), (.5f, -.05f), (.5f, .05f), (.44f, .09f), (0, .09f))
        .Painted(face => face
            .Ink(0xF2A22A, 0xF2A22A).At(0, 0, -.085f).Turn(-90, 0, 0).Lathe(28, (0, 0), (.37f, 0), (.37f, .012f), (0, .012f))
            .Ink(0xFFF3B8, 0xFFE39A).Relief(new(0, 0, -.1f), .06f, [0, .27f, -.21f, 0, 0, -.27f, .21f, 0])));

    /// <summary>
    /// Both halves meet in the rim (.52, .14). The upper one sets no new placement, so it keeps the
    /// 22.5 degree turn and its eight corners fit those below.
    /// </summary>
    public static readonly Model Gem = new("Gem sign", s => s.Carved(gem => gem
        .Ink(0x4CC9FF, 0x2E8CF0).Turn(0, 22.5f, 0).Lathe(8, (0, -.46f), (.52f, .14f))
        .Ink(0xBFF0FF, 0x6AD6FF).Lathe(8, (.52f, .14f), (.32f, .42f), (0, .42f))));

    public static readonly Model HeroToken = new("Hero token sign", s => s
        .Carved(stone => stone.Ink(0xB58CFF, 0x7B46D6).Turn(-90, 0, 0)
            .Lathe(6, (0, -.14f), (.44f, -.14f), (.56f, -.03f), (.56f, .03f), (.42f, .14f), (0, .14f)))
        .Painted(face => face.Ink(0xFFFBE0, 0xFFE9A8).Relief(new(0, -.01f, -.15f), .07f, Star(.35f))));

    public static readonly Model Energy = new("Energy sign", s => s
        .Ink(0xC4FA62, 0x8BE04E).Relief(default, .2f, [.2f, .56f, -.38f, -.09f, -.07f, -.11f, -.2f, -.56f, .38f, .11f, .07f, .13f], .08f));

    /// <summary>
    /// Depth orders the layers: the card's front is at -.035, the panel's at -.05, and the figure
    /// is centred there so that half of it stands out.
    /// </summary>
    public static readonly Model HeroCard = new("Hero card sign", s => s
        .Ink(0xFFF6E2, 0xF2DDB4).Box(.76f, 1, .07f, .035f)
        .Painted(face => face
            .Ink(0xFFB06A, 0xF37635).At(0, 0, -.02f).Box(.62f, .86f, .06f, .03f)
            .Ink(White, 0xFFF0D8).At(0, .14f, -.05f).Size(1, 1, .3f).Ball(.16f, 14, 8)
            .At(0, -.3f, -.05f).Size(1, 1, .2f).Ball(.25f, 14, 6, from: .5f)));

    /// <summary>
    /// A peak of 0 keeps the ticket flat. Its front is at -.04, and the star and the three marks
    /// reach -.05 or beyond to stay visible.
    /// </summary>
    public static readonly Model Ticket = new("Ticket sign", s => s
        .Ink(0xFFE36A, 0xFFC93C).Relief(default, 0,
            [.56f, .33f, -.56f, .33f, -.56f, .12f, -.45f, .07f, -.42f, 0, -.45f, -.07f, -.56f, -.12f,
             -.56f, -.33f, .56f, -.33f, .56f, -.12f, .45f, -.07f, .42f, 0, .45f, .07f, .56f, .12f], .04f)
        .Painted(face => face.Ink(0xF37635, 0xF37635).Relief(new(.08f, -.01f, -.05f), .02f, Star(.23f))
            .Ink(0xD98E2B, 0xD98E2B).At(-.27f, .2f, -.04f).Box(.04f, .1f, .02f).At(-.27f, 0, -.04f).Box(.04f, .1f, .02f)
            .At(-.27f, -.2f, -.04f).Box(.04f, .1f, .02f)));

    /// <summary>
    /// The profile climbs the outside to .46, then steps inwards and down to (0, .3), which hollows
    /// the cup.
    /// </summary>
    public static readonly Model Trophy = new("Trophy sign", s => s
        .Ink(0xFFD65A, 0xF0A028)
        .Lathe(20, (0, -.34f), (.2f, -.34f), (.08f, -.24f), (.07f, -.1f), (.24f, .02f), (.34f, .22f), (.36f, .46f), (.31f, .46f), (0, .3f))
        .Both(handle => handle.Tube(8, (.3f, .36f, 0, .045f), (.5f, .35f, 0, .05f), (.48f, .14f, 0, .05f), (.22f, .02f, 0, .04f)))
        .Ink(Leather, DarkWood).At(0, -.42f, 0).Box(.52f, .17f, .44f, .04f)
        .Painted(face => face.Ink(0xFFFBE0, 0xFFE9A8).Relief(new(0, .24f, -.35f), .03f, Star(.15f))));

    /// <summary>
    /// An outline of x, y pairs, counter-clockwise, that rises to a peak in its middle, on a slab of the given half thickness.
    /// Every corner must be visible from the middle.
    /// </summary>
    internal static Sculptor Relief(this Sculptor s, Vector3 middle, float peak, ReadOnlySpan<float> outline, float slab = 0)
    {
        // Sets a new placement, which stays in force for the caller's next shape.
        s.At(middle.X, middle.Y, middle.Z);
        var front = new Vector3(0, 0, -slab);
        // Takes two numbers per corner, so an odd length would read past the end. The modulo
        // closes the outline: with 8 numbers, i = 6 takes its next corner from 0 and 1.
        for (var i = 0; i < outline.Length; i += 2)
        {
            var here = new Vector3(outline[i], outline[i + 1], 0);
            var next = new Vector3(outline[(i + 2) % outline.Length], outline[(i + 3) % outline.Length], 0);
            // Higher corners are lighter: y = .27 gives .87 and y = -.27 gives .33, while the peak
            // gets 1.
            float light = .6f + here.Y, nextLight = .6f + next.Y;
            // The front runs from next to here and the back from here to next, so that both face
            // outwards. The last two triangles form the edge between them; with a slab of 0 they
            // have no area.
            s.Triangle(front - Vector3.UnitZ * peak, next + front, here + front, 1, nextLight, light)
                .Triangle(-front, here - front, next - front)
                .Triangle(here + front, next + front, next - front, 0, 0, 0)
                .Triangle(here + front, next - front, here - front, 0, 0, 0);
        }
        return s;
    }

    /// <summary>
    /// Ten corners 36 degrees apart, alternately at the full radius and at .48 of it, starting
    /// straight up. The negated sine makes them run counter-clockwise, as Relief needs. For .35 the
    /// first two are (0, .35) and about (-.10, .14).
    /// </summary>
    internal static float[] Star(float radius) =>
    [
        .. Enumerable.Range(0, 10).SelectMany(tip =>
        {
            var (sine, cosine) = MathF.SinCos(tip * MathF.Tau / 10);
            var reach = tip % 2 == 0 ? radius : radius * 0.48f;
            return (float[])[-sine * reach, cosine * reach];
        }),
    ];
}
