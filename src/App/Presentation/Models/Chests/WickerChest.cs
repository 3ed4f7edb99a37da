/*
 * Builds a wicker hamper from a body and a lid sculpt, which a ChestModel receives as callbacks.
 * Both lay flattened balls over a darker base to look like weaving: WeaveRow does it on the four
 * upright walls, while SculptLid asks OnVault for points along the arch. Frames, straps and the
 * cloth come after the weave and stand out further than it does.
 */
using Cairnfall.App.Save;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.ChestParts;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>A woven hamper with leather straps and a red cloth caught under its lid.</summary>
public static class WickerChest
{
    private const uint Straw = 0xF2CB7E, StrawShade = 0xC8924A, Gap = 0x8A5A2C;
    /// <summary>
    /// Strap is the x of the straps on body and lid alike, so they meet at the seam.
    /// </summary>
    private const float LidHeight = .36f, Strap = .43f;

    public static readonly ChestModel Model = new(ChestType.Small, SculptBody, SculptLid);

    private static void SculptBody(Sculptor s)
    {
        s.Ink(Gap, Gap).At(0, H / 2, 0).Box(W - .08f, H - .04f, D - .08f, .08f);
        s.Ink(Straw, StrawShade);
        // The lambda reads `row`, which a for loop shares between its passes, so the rows come out
        // right only if Painted runs it before the pass ends.
        for (var row = 0; row < 5; row++)
            s.Painted(weave => WeaveRow(weave, .15f + row * .13f, row % 2));
        s.Ink(0xDDA85C, 0xA8703A).Frame(.06f, .12f, beyond: .01f).Frame(H - .05f, .12f)
            .AtCorners(H / 2, .04f, post => post.Box(.14f, H, .14f, .07f, steps: 2))
            .Hollow(H - .01f, 0x5A3621);
        s.Both(strap => strap
            .Ink(Leather, DarkLeather).At(Strap, H / 2, 0).Box(.16f, H + .02f, D + .13f, .03f).Hollow(H + .005f, 0x5A3621)
            .Ink(Gold, GoldShade).At(Strap, .5f, Front - .07f).Box(.23f, .19f, .05f, .025f)
            .Painted(tongue => tongue.Ink(DarkLeather, DarkLeather).At(Strap, .5f, Front - .09f).Box(.12f, .09f, .03f, .01f)));
        // Turned by 45 degrees, the square would reach about .26 above H. The clamp flattens that
        // corner to H, so a triangle is left hanging over the front.
        s.Ink(0xF0606A, Red).At(0, H - .04f, Front - .06f).Turn(0, 0, 45).Bent(
            cloth => cloth.Box(.42f, .42f, .04f, .02f), at => at with { Y = MathF.Min(at.Y, H) });
        s.Painted(dots => dots.Ink(White, White).Stud(0, .58f, Front - .07f, .035f).Both(dot => dot.Stud(.1f, .7f, Front - .07f, .035f)));
    }

    /// <summary>Each row lies half a strand beside the one below.</summary>
    private static void WeaveRow(Sculptor s, float y, int odd)
    {
        foreach (var side in (float[])[-1, 1])
        {
            // An even row has 6 strands from -.5875 to .5875, an odd one 5 from -.47 to .47, each
            // over a joint of its neighbours. Strands are about .27 long at a step of .235, so
            // they overlap.
            for (var i = 0; i < 6 - odd; i++)
                s.At((i - 2.5f + odd * .5f) * .235f, y, side * (D / 2 - .04f)).Size(1.9f, 1, .8f).Ball(.072f, 8, 5);
            for (var i = 0; i < 4 - odd; i++)
                s.At(side * (W / 2 - .04f), y, (i - 1.5f + odd * .5f) * .245f).Size(.8f, 1, 1.9f).Ball(.072f, 8, 5);
        }
    }

    private static void SculptLid(Sculptor s)
    {
        s.Ink(StrawShade, StrawShade).Vault(0, W - .02f, D - .02f, LidHeight).Ink(Straw, StrawShade);
        for (var row = 0; row < 9; row++)
        {
            // The rows run from 22 to 158 in steps of 17, which is symmetric about 90, the top of
            // the arch. The x step is that of the body.
            for (var i = 0; i < 6 - row % 2; i++)
            {
                var at = OnVault((i - 2.5f + row % 2 * .5f) * .235f, 22 + row * 17, LidHeight - .015f, D - .05f);
                s.Painted(strand => strand.At(at.X, at.Y, at.Z).Size(1.8f, .9f, 1.05f).Ball(.075f, 8, 5));
            }
        }
        s.Ink(0xE8B86C, 0xE8B86C).Both(end => end.Vault(W / 2 - .04f, .12f, D + .08f, LidHeight + .07f))
            .Ink(0xE8B86C, 0xB87E40).Frame(.07f, .12f).Hollow(.015f, Gap)
            .Ink(0xAA6E40, 0xAA6E40).Both(strap => strap.Vault(Strap, .16f, D + .14f, LidHeight + .08f))
            .Ink(Leather, Leather).At(0, LidHeight, 0).Tube(8, (-.2f, .02f, 0, .04f), (-.13f, .19f, 0, .045f), (.13f, .19f, 0, .045f),
                (.2f, .02f, 0, .04f));
    }
}
