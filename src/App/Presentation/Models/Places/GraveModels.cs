/*
 * Builds the graveyard's models from small pieces such as Headstone, Wax and Skull. Each piece is
 * sculpted around its own origin, so Placed can set it at a point and scale inside a larger model,
 * and Wax and Branches also serve as whole models. Pieces leave their own ink on the sculptor, so
 * shapes after them choose theirs again.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

public static class GraveModels
{
    internal const uint Slate = 0xB4B8CC, SlateShade = 0x5E6280;

    public static readonly Model[] Tombs =
    [
        new("Tomb", s =>
        {
            // The slab's top is at .18 + .36 / 2 = .36. The candles stand on it, while the
            // headstone starts lower, at .3, and is sunk into it.
            s.Ink(Slate, SlateShade).At(0, .18f, 0).Box(1.7f, .36f, 1.6f, .08f);
            s.Placed(0, .3f, .2f, 1.7f, Headstone).Placed(0, .36f, -.45f, 1.2f, Wax);
        }) { StandsOut = true },
        new("Obelisk", s =>
        {
            // The shaft spans .45 to 1.75, so it sinks .05 into the base, and the skull's
            // underside at about 1.64 sinks into the shaft. The candles stand on the base's top at
            // .5.
            s.Ink(Slate, SlateShade).At(0, .25f, 0).Box(1.6f, .5f, 1.6f, .08f).At(0, 1.1f, 0).Box(1.05f, 1.3f, 1.05f, .06f, .75f);
            s.Placed(0, 2.02f, 0, 1, Skull).Placed(.5f, .5f, -.62f, 1, Wax);
        }) { StandsOut = true },
    ];

    public static readonly Model Graves = new("Graves", s =>
    {
        // The side also varies the grave: the left stone is at depth .32 with scale .93, the right
        // at .52 with 1.03.
        foreach (var x in new[] { -.5f, .5f })
            s.Placed(x, 0, .42f + x * .2f, .98f + x * .1f, Headstone)
                .Ink(0x7A6450, 0x4A4038).At(x, 0, -.3f).Size(.66f, .42f, 1).Ball(.62f, 8, 4, .5f);
    }) { HasSpot = false };

    /// <summary>The second is bent and holds candles, the third has ivy.</summary>
    public static readonly Model[] Railings = [Railing(0), Railing(1), Railing(2)];

    public static readonly Model Candles = new("Candles", Wax) { CastsShadow = false };

    public static readonly Model DeadTree = new("DeadTree", Branches);

    internal static void Skull(Sculptor s) => s
        .Ink(Bone, BoneShade).Ball(.38f, 10, 7).At(0, -.24f, -.12f).Box(.42f, .24f, .42f, .08f)
        .Both(eye => eye.Ink(Socket, Socket).At(.15f, .06f, -.31f).Size(1, 1.1f, .6f).Ball(.11f, 7, 5));

    internal static void Branches(Sculptor s)
    {
        s.Ink(0x8A7A8E, 0x3E3448).Tube(7, (0, 0, 0, .55f), (.1f, 1, 0, .33f), (-.15f, 2.1f, 0, .26f), (.3f, 3.5f, 0, .04f));
        // The first two branches start inside the trunk, which hides their ends. The third forks
        // from the first one's bend near (.9, 1.9).
        s.Ink(0x8A7A8E, 0x665870).Tube(5, (0, 1.4f, 0, .2f), (.9f, 1.9f, -.2f, .14f), (1.15f, 2.8f, -.2f, .03f))
            .Tube(5, (-.1f, 1.9f, 0, .18f), (-.9f, 2.3f, .1f, .12f), (-1.3f, 3.1f, 0, .03f))
            .Tube(4, (.85f, 1.9f, -.2f, .1f), (1.55f, 2, -.4f, .02f));
        s.Ink(0x565070, Socket).At(-.95f, 2.6f, 0).Size(1.3f, 1, 1).Ball(.17f, 7, 5).At(-.78f, 2.8f, -.05f).Ball(.12f, 7, 5)
            .Ink(Gold).At(-.7f, 2.8f, -.08f).Turn(0, 0, -90).Spike(.05f, .16f, 4);
    }

    private static Model Railing(int wear) => new("Railing", s =>
    {
        s.Ink(Slate, SlateShade).At(0, .1f, 0).Box(2, .2f, .34f, .04f)
            .Ink(0x565070, Socket).At(0, .6f, 0).Turn(0, 0, wear == 1 ? 4 : 0).Box(2, .07f, .07f, .02f);
        // The posts keep the bar's ink. In the worn railing the middle post is missing and the
        // others lean by 10, 5, -5 and -10 degrees; the candles take its place on the plinth,
        // whose top is at .2.
        foreach (var at in Strew.Rows(5, 1).Where(at => wear != 1 || at.Index != 2))
            s.At(at.X, 0, 0).Turn(0, 0, wear == 1 ? (at.Index - 2) * -5 : 0).Lathe(4, (.045f, 0), (.045f, .7f), (.11f, .76f), (0, .98f));
        if (wear == 1)
            s.Placed(0, .2f, -.05f, 1.3f, Wax);
        // Only the ivy follows, so the first two railings stop here.
        if (wear < 2)
            return;
        foreach (var at in Strew.Disc(5, .7f))
            s.Ink(at.Index % 2 == 0 ? 0x5CA468u : 0x428860u, 0x1C4440).At(at.X, .25f + .35f * at.Luck, 0).Size(1, .8f, .7f)
                .Ball(.28f, 7, 4);
    }) { StandsOut = true };

    /// <summary>
    /// The quarter turn stands the disc upright. Its radius of .36 is half the slab's width and its
    /// thickness equals the slab's .26, so it rounds off the top without a step.
    /// </summary>
    private static void Headstone(Sculptor s) => s
        .Ink(Slate, SlateShade).At(0, .3f, 0).Box(.72f, .64f, .26f, .05f)
        .Ink(Slate, Slate).At(0, .6f, 0).Turn(90, 0, 0).Lathe(12, (0, -.13f), (.34f, -.125f), (.36f, 0), (.34f, .125f), (0, .13f))
        .Painted(sign =>
            sign.Ink(SlateShade, SlateShade).At(0, .62f, -.13f).Box(.36f, .07f, .03f).At(0, .46f, -.13f).Box(.44f, .05f, .03f));

    internal static void Wax(Sculptor s)
    {
        // Each candle is .06 shorter than the last: .24, .18, .12. Its flame starts .01 above the
        // wax, so both heights must change together.
        foreach (var at in Strew.Disc(3, .17f))
            s.Ink(Cream).At(at.X, 0, at.Z).Lathe(6, (.06f, 0), (.055f, .24f - at.Index * .06f), (0, .24f - at.Index * .06f))
                .Glow(0xFFD65A).At(at.X, .25f - at.Index * .06f, at.Z).Lathe(4, (0, 0), (.05f, .05f), (0, .15f));
    }
}
