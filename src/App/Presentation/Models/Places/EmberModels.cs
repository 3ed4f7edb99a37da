/*
 * Builds the rocks, lava and causeway parts of a volcanic place. The arrays hold variants made by
 * one factory with different seeds; a seed shifts the numbers given to Strew.Luck or turns the
 * shape, and sometimes picks extra parts. Mountain and Seep are not models but steps that draw on
 * a sculptor passed in, and Crag ends with Seep to light its foot. Heights are measured from the
 * ground at zero, and outlines that go below it hang over an edge or sink into the floor.
 */
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The black rocks and glowing fields of the ember pit.</summary>
internal static class EmberModels
{
    /// <summary>
    /// Where both glows are used, Hot is a smaller layer that lies a little above or in front of
    /// Lava. Without that offset the two surfaces would coincide.
    /// </summary>
    private const uint Basalt = 0x8A7C9C, BasaltShade = 0x3A3048, Lava = 0xFF7A26, Hot = 0xFFC84A;

    /// <summary>Rows of broken prisms; fire leaks out below the second and the fifth.</summary>
    public static readonly Model[] Walls = [Wall(1), Wall(2), Wall(3), Wall(4), Wall(5)];

    /// <summary>Lava under a broken crust. Fields of it lie behind the walls.</summary>
    public static readonly Model[] Fields = [Field(1), Field(2), Field(3)];

    public static readonly Model[] Crags = [Crag(1, 2.5f), Crag(2, 3.3f), Crag(3, 1.9f)];

    /// <summary>What hangs below the edge is lit by the fire underneath.</summary>
    public static readonly Model[] Undersides = [Underside(1, 3.2f), Underside(2, 4.2f), Underside(3, 5.2f)];

    public static readonly Model[] Islets = [Islet(1), Islet(2)];

    // The parts below and beside a causeway.
    public static readonly Model Pier = new("Pier", s => s.Ink(0x8C7884, 0x7C5660).At(0, -.4f, 0).Box(2.3f, .7f, 2.1f, .06f)
        .Ink(0x745868, 0xD85C38).At(0, -1.2f, 0).Box(1.7f, .9f, 1.7f, .06f, taper: 1.15f).At(0, -3.1f, 0)
        .Box(.8f, 3, .8f, .06f, taper: 1.8f))
    {
        CastsShadow = false,
    };
    public static readonly Model Kerb = new("BasaltKerb", s =>
    {
        foreach (var at in Strew.Rows(4, 1))
            s.Ink(at.Luck > .5f ? 0x8E7C98u : 0x746480u, BasaltShade).Carved(stone => stone.At(at.X, 0, .08f).Turn(0, at.Turn, 0)
                .Lathe(6, (.3f, -.3f), (.27f, .2f + .22f * at.Luck), (0, .22f + .22f * at.Luck)));
    }) { HasSpot = false };

    /// <summary>Black stones on the brink, with an ember between them.</summary>
    public static readonly Model[] Brinks = [Brink(1), Brink(2)];

    /// <summary>A cone with a lake of fire, which runs over in front.</summary>
    internal static void Mountain(Sculptor s)
    {
        // The outline climbs the slope, crosses the rim at 2.6 and turns down inside to form the
        // crater. The lake is .7 wide at 2.42, where the crater wall is only about .65, so its
        // edge is buried and leaves no gap.
        s.Ink(0x7C6E8C, BasaltShade).Carved(rock => rock.Lathe(9, (2.05f, -.05f), (1.62f, .8f), (1.2f, 1.7f), (.95f, 2.6f), (.7f, 2.62f),
            (.62f, 2.3f)));
        s.Glow(Hot).At(0, 2.42f, 0).Lathe(9, (.7f, 0), (0, .04f));
        s.Painted(streams =>
        {
            // Each stream has its sideways place at the rim, the height where it ends, and its
            // thickness.
            foreach (var (x, low, width) in new[] { (-.62f, 1.1f, .17f), (.06f, .3f, .23f), (.66f, 1.5f, .15f) })
            {
                // Down the cone's front, whose radius grows by half a unit for each unit of height.
                (float X, float Y, float Z, float Radius) Run(float share, float aside, float grown)
                {
                    // A share of 0 is the rim and 1 the stream's end. At the rim away is 2.12 -
                    // .52 * 2.62 = .76, which lies on top of the lip between .7 and .95.
                    var height = float.Lerp(2.62f, low, share);
                    var away = 2.12f - .52f * height;
                    // Depth comes from the circle at this height: for x = .66 at the rim,
                    // sqrt(.574 - .305) = .52 towards the front. An x beyond about .9 would make
                    // the root's argument negative there, and the point would be NaN.
                    return (x * (1 + share * .6f) + aside, height, -MathF.Sqrt(away * away - x * x * .7f), width * grown);
                }
                // The hot core follows the same path but stops at a share of .65, so the lowest
                // part of a stream shows Lava alone.
                streams.Glow(Lava).At(0, 0, 0)
                    .Tube(7, Run(0, 0, 1), Run(.3f, .05f, .75f), Run(.65f, -.06f, .9f), Run(1, .03f, 1.15f))
                    .Glow(Hot).At(0, .03f, -.1f).Tube(6, Run(0, 0, .75f), Run(.3f, .05f, .5f), Run(.65f, -.06f, .35f));
            }
        });
        foreach (var at in Strew.Ring(7, 1.9f, start: 20))
            s.Ink(0x6E6280, BasaltShade).Carved(stone => stone.At(at.X, .1f, at.Z).Turn(0, at.Turn, 0).Ball(.3f + .2f * at.Luck, 6, 4));
    }

    /// <summary>Fire that wells up round the foot of a rock.</summary>
    internal static void Seep(Sculptor s, float radius, int seed) => s.Painted(fire =>
    {
        // Both pools are bent with the same seed, so their ragged edges match and the hot one
        // stays inside. It starts at .055, just above the lava's .05 at nearly the same radius.
        fire.Glow(Lava).At(0, 0, 0)
            .Bent(pool => pool.Lathe(26, (radius, 0), (radius * .86f, .05f), (0, .06f)), at => Strew.Ragged(at, seed));
        fire.Glow(Hot).Bent(pool => pool.Lathe(26, (radius * .84f, .055f), (0, .12f)), at => Strew.Ragged(at, seed));
    });

    private static Model Wall(int seed) => new("BasaltWall", s =>
    {
        foreach (var at in Strew.Rows(4, 2))
        {
            // One number sets height, shade and turn together, so taller stones are also lighter:
            // .7 gives a height of .76 and the lightest ink, .2 gives .46 and the darkest.
            var luck = Strew.Luck(at.Index + seed * 11);
            var height = .34f + .6f * luck;
            s.Ink(luck > .6f ? 0x9486A4u : luck > .3f ? 0x7E7090u : 0x6C6080u, BasaltShade).Carved(stone => stone
                .At(at.X * .98f + luck * .1f - .05f, 0, at.Z * .8f).Turn(0, luck * 60, 0)
                .Lathe(6, (.4f, 0), (.37f, height), (0, height + .02f)));
        }
        // The seeds are the places in Walls counted from one, so these are its second and fifth
        // entries.
        if (seed is 2 or 5)
        {
            foreach (var at in Strew.Rows(4, 1))
                s.Painted(leak => leak.Glow(Lava).At(at.X * .9f, 0, -.86f - .12f * at.Luck).Size(1, 1, .7f)
                    .Lathe(9, (.3f + .14f * at.Luck, 0), (.2f, .05f), (0, .06f))
                    .Glow(Hot).At(at.X * .9f + .04f, .03f, -.93f - .12f * at.Luck).Size(1, 1, .55f)
                    .Lathe(8, (.16f + .08f * at.Luck, 0), (0, .05f)));
        }
    }) { HasSpot = false };

    private static Model Field(int seed) => new("LavaField", s =>
    {
        // Four sides make a square plate. With corners 1.43 from the centre, a side is 1.43 *
        // sqrt(2) = 2.02.
        s.Glow(Lava).At(0, .02f, 0).Lathe(4, (1.43f, -.1f), (1.43f, 0), (0, .01f));
        foreach (var at in Strew.Rows(3, 3))
        {
            var luck = Strew.Luck(at.Index + seed * 17);
            // A low number leaves a hole in the crust with a hot spot in it. Otherwise the same
            // number sizes, tilts and turns the plate: .5 gives a radius of .27, a tilt of half a
            // degree and a half turn.
            if (luck < .18f)
                s.Glow(Hot).At(at.X, .03f, at.Z).Lathe(7, (.26f, 0), (0, .02f));
            else
                s.Ink(luck > .6f ? 0x63546Cu : 0x544660u, 0x2E2438).Carved(plate => plate.At(at.X * .98f, .02f, at.Z * .98f)
                    .Turn(luck * 9 - 4, luck * 360, 0)
                    .Lathe(6, (.2f + .14f * luck, 0), (.18f + .13f * luck, .09f), (0, .11f)));
        }
    }) { HasOutline = false, HasSpot = false, CastsShadow = false };

    private static Model Crag(int seed, float height) => new("BasaltCrag", s =>
    {
        foreach (var at in Strew.Disc(6, .74f))
        {
            // Each stone is 13% of the full height lower than the one before: at 3.3 the first is
            // 3.3 and the sixth 1.155. From the ninth on, the height would be negative.
            var top = height * (1 - at.Index * .13f);
            s.Ink(at.Index % 2 == 0 ? Basalt : 0x74668Au, BasaltShade).Carved(stone => stone
                .At(at.X, 0, at.Z).Turn(0, at.Turn + seed * 20, 0).Lathe(6, (.47f, 0), (.42f, top), (0, top + .03f)));
        }
        Seep(s, 1.1f, seed);
    });

    /// <summary>
    /// A straight cap overlaps a tapering spike, which begins at -.7, above the cap's lower end at
    /// -.8. The depth must exceed .7 / .6, about 1.17, or the spike's outline would double back on
    /// itself.
    /// </summary>
    private static Model Underside(int seed, float depth) => new("Underside", s => s.Carved(rock => rock
        .Ink(0x5E4C5C, 0x6E4450).Lathe(6, (1.16f, -.8f), (1.22f, -.08f), (0, -.08f))
        .Ink(0x6E4450, 0xF0683A).Turn(0, seed * 25, 0).Lathe(6, (0, -depth), (.75f, -depth * .6f), (1.25f, -.7f), (0, -.68f))))
    {
        CastsShadow = false, HasOutline = false,
    };

    private static Model Islet(int seed) => new("Islet", s =>
    {
        s.Ink(0x6E5868, 0xE8603A).Carved(rock => rock.Turn(0, seed * 30, 0)
            .Lathe(7, (0, -3.2f), (1, -1.6f), (1.6f, -.15f), (1.3f, 0), (0, .05f)));
        // The seed also sets the number of stones: four on the first islet, five on the second.
        foreach (var at in Strew.Disc(3 + seed, .8f))
            s.Ink(Basalt, BasaltShade).Carved(stone => stone.At(at.X, 0, at.Z)
                .Lathe(6, (.42f, 0), (.38f, .5f + at.Luck), (0, .52f + at.Luck)));
    }) { CastsShadow = false };

    private static Model Brink(int seed) => new("Brink", s =>
    {
        // Stones shrink with their index, from a radius of .42 to .28 and from .22 high to .12.
        // They reach down to -1, so they still look whole when seen from over the edge.
        foreach (var at in Strew.Ring(3, .4f, start: seed * 50))
            s.Ink(at.Index == 0 ? 0x8E7C98u : 0x746480u, BasaltShade).Carved(stone => stone.At(at.X, 0, at.Z).Turn(0, at.Turn, 0)
                .Lathe(6, (.2f, -1), (.42f - at.Index * .07f, -.3f), (.4f - at.Index * .07f, .22f - at.Index * .05f),
                (0, .24f - at.Index * .05f)));
        s.Glow(Lava).At(0, .04f, 0).Ball(.2f, 6, 4);
    }) { CastsShadow = false };
}
