/*
 * Sculpts a practice target from the ground up: a turned foot and pole, a crossbar for arms, a
 * straw body with two red bands, and a ball for a head with eyes, mouth and hair.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The training dummy's model: straw on a stick with a painted face.</summary>
public static class Dummy
{
    public static readonly Model Model = new("Dummy", s =>
    {
        const uint straw = 0xEFCB6B, strawShade = 0xB98A3A;
        s.Ink(Wood, DarkWood).Lathe(8, (.3f, 0), (.26f, .08f), (.08f, .12f), (.08f, 1));
        // The bar is turned around its own length and then laid on its side, so its -.75 to .75
        // runs along x.
        s.At(0, 1.02f, 0).Turn(0, 0, 90).Lathe(8, (0, -.75f), (.065f, -.74f), (.065f, .74f), (0, .75f));
        s.Ink(straw, strawShade).At(0, .86f, 0).Lathe(12, (0, -.34f), (.26f, -.33f), (.33f, 0), (.27f, .3f), (0, .33f));
        s.Ink(Red, DeepRed).At(0, .72f, 0).Ring(.31f, .045f).At(0, 1.16f, 0).Ring(.23f, .055f);
        s.Ink(0xE8D3A2, 0xB98A5A).At(0, 1.52f, 0).Ball(.34f, 14, 9);
        s.Both(side => side.Ink(straw, strawShade).At(.72f, 1.02f, 0).Turn(0, 0, -90).Spike(.14f, .3f)
            .Ink(Eye, Eye).At(.12f, 1.57f, -.3f).Turn(0, 0, 45).Box(.14f, .035f, .05f, .01f).Turn(0, 0, -45).Box(.14f, .035f, .05f, .01f));
        s.Ink(Eye, Eye).At(0, 1.42f, -.315f).Box(.2f, .035f, .05f, .01f);
        s.Ink(straw, strawShade);
        // Seven steps of .9 radians make about one full turn. Each tuft leans 40 degrees away from
        // the middle, in the direction in which it is placed.
        for (var i = 0; i < 7; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * .9f);
            s.At(sine * .16f, 1.78f, cosine * .16f).Turn(cosine * 40, 0, -sine * 40).Spike(.07f, .26f, 5);
        }
    });
}
