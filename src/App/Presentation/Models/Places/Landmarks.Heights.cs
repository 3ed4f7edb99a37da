/*
 * Builds landmarks for high places as ready static values: a sculpting callback draws the model,
 * and an optional Life callback adds effects to its scene object. The callbacks chain calls on a
 * Sculptor, where ink and position carry over to later calls, so the order within a chain matters.
 * Voussoirs draws the arch for both Arch and Aqueduct and returns its sculptor, so that the caller
 * can go on with the chain. Aqueduct adds its water through Stream, while Brazier and FireMountain
 * burn through the shared Fire and Smoke.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

internal static partial class Landmarks
{
    private const uint Marble = HeightsModels.Marble, MarbleShade = HeightsModels.MarbleShade;

    /// <summary>
    /// Of sets nothing but IsLarge, so Aqueduct builds its Model by hand to switch off HasSpot as
    /// well. Its span is placed at -3.2 with a scale of 1.2, which brings the water at 4.1 to 4.1 *
    /// 1.2 - 3.2 = 1.72 and the feet of the piers at -3 down to -6.8.
    /// </summary>
    public static readonly Landmark
        Arch = Of("Arch", s =>
            Voussoirs(s, missing: 2).Ink(Marble, MarbleShade).At(.4f, .25f, -1.1f).Turn(10, 30, 15).Box(.7f, .55f, .8f, .08f)),
        Aqueduct = new(new Model("Aqueduct", s => s.Placed(0, -3.2f, 0, 1.2f, span =>
        {
            Voussoirs(span, missing: 0).Ink(Marble, MarbleShade).At(-.2f, 3.85f, 0).Box(3.7f, .5f, 1.3f, .08f);
            Stream(span);
            span.Both(pier => pier.Ink(0xC2A8AC, HeightsModels.Haze).At(1.3f, -1.5f, 0).Box(.9f, 3, 1, .06f));
            foreach (var at in Strew.Rows(5, 1))
                span.Painted(cloud => cloud.Ink(0xE8CCBC, 0xC088B4).At(at.X * 2.5f, -3, at.Luck - .7f).Size(1, .7f, 1)
                    .Ball(.75f + at.Index % 2 * .4f, 16, 8, .3f));
        })) { IsLarge = true, HasSpot = false }) { Floats = true },
        GoldenTree = Of("GreatGoldenTree", s => s.Placed(0, 0, 0, 1.3f, Trees.GoldenParts)),
        Dolmen = Of("Dolmen", s => s
            .Both(leg => leg.Placed(1.1f, 0, 0, .92f, stone => HeightsModels.Menhir(stone, 1)))
            .Ink(HeightsModels.Granite, HeightsModels.GraniteShade)
            .Carved(lid => lid.At(0, 2.35f, .15f).Turn(0, 4, 3).Box(3.8f, .7f, 1.5f, .22f))
            .Ink(0x94C060, 0x58985A).At(-.8f, 2.65f, .2f).Size(1.3f, .3f, .9f).Ball(.7f, 9, 5)
            .At(.2f, 2.7f, -.1f).Size(1.2f, .35f, 1).Ball(.42f, 8, 4)),
        Watchtower = Of("Watchtower", s =>
        {
            s.Ink(Marble, MarbleShade)
                .Carved(tower => tower.Lathe(10, (1.55f, 0), (1.3f, 2.5f), (1.6f, 2.8f), (1.6f, 3.1f), (1.2f, 3.1f), (0, 3)));
            // No ink is set here, so the battlements keep the tower's marble. They are .5 high
            // around 3.3 and so begin at 3.05, sunk slightly into the rim at 3.1.
            foreach (var at in Strew.Ring(8, 1.35f))
                s.At(at.X, 3.3f, at.Z).Turn(0, at.Turn, 0).Box(.62f, .5f, .4f, .06f);
            s.Ink(WoodShade, DarkWood).At(0, .55f, -1.42f).Box(.7f, 1.1f, .2f, .1f).Glow(0xFFE08A)
                .At(0, 1.85f, -1.3f).Box(.26f, .55f, .15f, .06f);
            s.Placed(0, 3, .1f, .8f, HeightsModels.Standard);
        }),
        Crane = Of("Crane", s => s
            .Ink(Wood, DarkWood).At(-1, .15f, 0).Box(1.8f, .3f, 1.8f, .05f).At(-1, 1.9f, 0).Box(.36f, 3.6f, .36f, .05f)
            .At(.1f, 3.6f, 0).Turn(0, 0, 10).Box(3.6f, .3f, .3f, .05f).At(-.3f, 2.8f, 0).Turn(0, 0, 48).Box(2, .2f, .2f, .04f)
            .Ink(WoodShade, DarkWood).At(-1, 1, -.35f).Turn(90, 0, 0).Ring(.65f, .1f)
            .Ink(Cream, Cream).At(1.3f, 2.9f, 0).Box(.07f, 1.8f, .07f, .02f).At(1.3f, 1.6f, 0).Box(.12f, .96f, 1.06f, .02f)
            .Ink(0xF0D8B8, 0xA88878).Box(1.2f, .9f, 1, .07f).At(.9f, .35f, -1).Turn(0, 20, 0).Box(1.1f, .7f, .9f, .07f)),
        Brazier = Of("Brazier", s => s
            .Ink(0x8A7C9C, 0x3E3450).Carved(stone => stone.At(0, .25f, 0).Box(3, .5f, 3, .1f).At(0, .8f, 0).Box(2, .7f, 2, .1f))
            .Ink(Gold, 0x9A5A2A).At(0, 0, 0).Lathe(12, (.5f, 1.1f), (.4f, 1.4f), (1.2f, 1.9f), (1.3f, 2.2f), (1.1f, 2.2f))
            .Glow(0xFF7A2E).Lathe(12, (1.1f, 2.15f), (0, 2.25f))) with { Life = place => Fire(place, 2.3f) },
        FireMountain = Of("FireMountain", EmberModels.Mountain) with
        {
            Life = place =>
            {
                Fire(place, 2.5f);
                Smoke(place, .3f, 3.6f, .2f);
            },
        },
        Pavilion = Of("Pavilion", s =>
        {
            s.Ink(Marble, MarbleShade).Lathe(12, (1.85f, 0), (1.8f, .3f), (0, .3f));
            // Six columns stand 60 degrees apart. Starting at 30 leaves a gap, not a column, in
            // the middle of the front.
            foreach (var at in Strew.Ring(6, 1.35f, start: 30))
                s.At(at.X, 0, at.Z).Lathe(8, (.26f, .3f), (.2f, 2.5f));
            s.At(0, 2.55f, 0).Ring(1.42f, .2f).Ink(0x6CD0BC, 0x2F8C8C).Size(1, .8f, 1).Ball(1.4f, 14, 8, .5f)
                .Ink(Gold, GoldShade).At(0, 3.7f, 0).Spike(.18f, .6f);
        });

    /// <summary>The water on top of an aqueduct, which spills over in front and turns to mist.</summary>
    private static void Stream(Sculptor s)
    {
        // Both walls of the channel begin at x = -2.05. The front one ends at .93 instead of 1.65,
        // which leaves the opening where the water falls at x = 1.3.
        foreach (var z in new[] { -.52f, .52f })
            s.Ink(0xECE6E0, MarbleShade).At(z < 0 ? -.56f : -.2f, 4.16f, z).Box(z < 0 ? 2.98f : 3.7f, .24f, .28f, .06f);
        s.Painted(water =>
        {
            water.Ink(0x86D0E0, 0x70BCD4).At(-.2f, 4.1f, 0).Box(3.66f, .08f, .8f, .03f);
            foreach (var at in Strew.Rows(5, 2))
                water.Ink(0xC4ECF2, 0xC4ECF2).At(at.X * 1.6f - .2f + .2f * at.Luck, 4.145f, at.Z * .5f).Size(1, .1f, .16f).Ball(.26f, 8, 4);
            // The points of a tube are full coordinates, so At(0, 0, 0) first clears the position
            // that the last fleck of foam left behind.
            water.Ink(0xE8D8E8, 0x86D0E0).At(0, 0, 0).Tube(8, (1.3f, 3.98f, -.3f, .28f), (1.3f, 3.98f, -.62f, .29f),
                (1.3f, 3, -.86f, .3f), (1.3f, .4f, -.9f, .34f), (1.3f, -2.6f, -.9f, .46f));
            // A strand ends at 3.4 - length: the three lengths give 0, 1.2 and -.8, so the ends
            // are ragged.
            foreach (var (x, length) in new[] { (1.14f, 3.4f), (1.32f, 2.2f), (1.46f, 4.2f) })
                water.Ink(0xF4FAFC, 0xF4FAFC).Tube(4, (x, 4.02f, -.84f, .03f), (x, 3, -1.14f, .06f), (x, 3.4f - length, -1.18f, .02f));
        });
    }

    /// <summary>Two piers and a round arch, without some stones at its upper right.</summary>
    private static Sculptor Voussoirs(Sculptor s, int missing)
    {
        s.Ink(Marble, MarbleShade).Both(pier => pier.At(1.3f, .5f, 0).Box(1, 1, 1.1f, .08f).At(1.3f, 1.45f, 0).Box(.82f, .9f, .92f, .08f));
        // Fourteen places on a circle are about 25.7 degrees apart, so from -77 the stone with
        // index 3 lands at the top and becomes the golden keystone. The first seven places make
        // the arch. Gaps begin right after the keystone: missing = 2 drops 4 and 5 but keeps 6,
        // and missing = 0 keeps all seven.
        foreach (var at in Strew.Ring(14, 1.3f, start: -77).Take(7).Where(at => at.Index < 4 || at.Index >= 4 + missing))
            s.Ink(at.Index == 3 ? Gold : Marble, MarbleShade)
                .At(at.X, 1.9f + at.Z, 0).Turn(0, 0, -at.Turn).Box(.5f, .8f, .95f, .07f, taper: 1.3f);
        return s;
    }
}
