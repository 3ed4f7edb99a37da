/*
 * Holds the scenery of the heights as models that are built once, each from a list of steps on a
 * Sculptor. Small factories turn a seed or a few measures into variants, so that the members of an
 * array differ without separate code. Shapes that other models need too, such as Masonry, Standard
 * and Menhir, are methods on a Sculptor instead, and the models here call them as well. A place
 * given by At is absolute and stays in force, as does the ink, so many steps rely on what the step
 * before them has set. What hangs below the ground goes through Below.
 */
using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The ruins, stones and dry plants of the heights, and what hangs below their edge.</summary>
public static class HeightsModels
{
    internal const uint Marble = 0xDCD8D4, Sandstone = 0xD0B898, MarbleShade = 0x8C80A0, Crag = 0x94747C,
        Haze = 0x7C74BC, Granite = 0xB0AEC8, GraniteShade = 0x66648A, Hewn = 0xD4CCCC, HewnShade = 0x786C88;

    /// <summary>
    /// Odd seeds take the browner tint and even ones Sandstone. Seeds 1 and 4 keep both upper
    /// stones; seed 2 loses the second and seed 3 the first.
    /// </summary>
    public static readonly Model[] Ruins = [Ruin(1), Ruin(2), Ruin(3), Ruin(4)];

    /// <summary>Red leaves climb the first two, one on each side.</summary>
    public static readonly Model[] Columns =
    [
        Column(2.05f, isWhole: true, ivy: 1), Column(1.75f, isWhole: false, ivy: -1), Column(1.95f, isWhole: false, ivy: 0),
    ];

    /// <summary>
    /// The seed also picks the sign, so these three show a key, a cairn and a mountain.
    /// </summary>
    public static readonly Model[] Menhirs = [Standing(1), Standing(2), Standing(3)];

    /// <summary>What a quarry leaves: a block in its sling, a pile of slabs, and a block that is being split.</summary>
    public static readonly Model[] Blocks = [Block(Slung), Block(Slabs), Block(HalfSplit)];
    public static readonly Model[] Basalt = [Prisms(1), Prisms(2)];

    /// <summary>
    /// The profile begins and ends at radius 0, which closes both ends of the drum; they show
    /// because the quarter turn lays it on its side. Its centre is at .42 with a radius of .45, so
    /// it sinks .03 into the ground.
    /// </summary>
    public static readonly Model FallenColumn = new("FallenColumn", s => s.Ink(Marble, Marble).Carved(stone => stone
        .At(-.2f, .42f, .2f).Turn(0, 12, 90).Lathe(10, (0, -.65f), (.45f, -.65f), (.45f, .65f), (0, .65f))
        .Ink(Marble, MarbleShade).At(.55f, 0, -.5f).Turn(0, 0, 8).Lathe(10, (.4f, 0), (.4f, .4f), (0, .4f))));

    public static readonly Model Heather = new("Heather", s =>
    {
        foreach (var at in Strew.Disc(4, .62f))
            s.Ink(at.Index % 2 == 0 ? 0xE8914Au : 0xD06A5Au, 0x84464A).At(at.X, .2f, at.Z).Ball(.56f - at.Index * .06f, 8, 5, .3f);
    }) { Sway = .05f, HasSpot = false };

    public static readonly Model DryGrass = new("DryGrass", s =>
    {
        foreach (var at in Strew.Disc(5, .75f))
            s.Placed(at.X, 0, at.Z, 1.6f + at.Luck * .7f, Plants.Stalks);
    }) { Sway = .25f, HasOutline = false, CastsShadow = false };

    /// <summary>A pedestal with a red banner.</summary>
    public static readonly Model Banner = new("Banner", s =>
    {
        // The lower box ends at .4 and the upper one spans .34 to .7. The pole starts at .62,
        // inside the upper box, so no gap shows at either joint.
        s.Ink(Marble, MarbleShade).At(0, .2f, 0).Box(1.5f, .4f, 1.5f, .08f).At(0, .52f, 0).Box(1.05f, .36f, 1.05f, .08f);
        s.Placed(0, .62f, 0, .7f, Standard);
    }) { StandsOut = true };

    public static readonly Model Urn = new("Urn", s =>
    {
        // The place goes back to the ground before the bowl, so its heights count from there and
        // its foot at .5 meets the top of the box. The last point drops to 1.3, which hollows the
        // bowl under the flowers.
        s.Ink(Marble, MarbleShade).At(0, .25f, 0).Box(1.6f, .5f, 1.6f, .08f).At(0, 0, 0)
            .Lathe(12, (.5f, .5f), (.3f, .7f), (.7f, 1.1f), (.82f, 1.4f), (.7f, 1.42f), (0, 1.3f));
        foreach (var at in Strew.Disc(5, .52f))
            s.Ink(at.Index % 2 == 0 ? 0xF58CA8u : 0xE8607Au, 0x8E3A5A).At(at.X, 1.65f - at.Index * .05f, at.Z).Ball(.36f, 8, 5);
    }) { StandsOut = true };

    /// <summary>The second has lost a part of its rail.</summary>
    public static readonly Model[] Balustrades = [Balustrade(isWhole: true), Balustrade(isWhole: false)];

    /// <summary>The end or corner of a ruined wall: the foot of a column.</summary>
    public static readonly Model ColumnFoot = new("ColumnFoot", s =>
    {
        // The bend scales height by x, which makes the break slant: the top at .82 becomes about
        // .89 at x = .57 and .75 at x = -.57. The foot of the shaft shifts a little too, but the
        // ring hides it.
        s.Ink(Sandstone, 0x6C5870).At(0, .16f, 0).Box(1.9f, .34f, 1.9f, .07f)
            .Ink(Marble, MarbleShade).At(0, .4f, 0).Ring(.64f, .13f, 16).At(0, 0, 0).Bent(
                shaft => shaft.Ink(0xC8BCC0, MarbleShade).Lathe(16, (.6f, .34f), (.57f, .82f)).Ink(0xF0ECE6, Marble)
                    .Lathe(16, (.57f, .82f), (0, .84f)),
                at => at with { Y = at.Y * (1 + .14f * at.X) });
        foreach (var at in Strew.Disc(5, .3f))
            s.Ink(at.Index % 2 == 0 ? 0xE8704Au : 0xF2A048u, 0xB8503C).At(at.X + .5f, .42f + at.Index * .06f, at.Z - .5f).Ball(.2f, 7, 4);
    });

    /// <summary>The rim of a causeway, 2 units along x.</summary>
    public static readonly Model Parapet = new("Parapet", s => s.Ink(Marble, MarbleShade)
        .At(.2f, .04f, .06f).Box(1.5f, .4f, .36f, .07f).At(-.8f, .1f, .08f).Box(.56f, .66f, .56f, .08f)) { HasSpot = false };

    /// <summary>Stands below a causeway. Like all models below the ground, it fades into the sky's colour towards its foot.</summary>
    public static readonly Model Pier = Below("Pier", s => s.Ink(0xA4A0B4, 0x6C6888).At(0, -.4f, 0).Box(2.3f, .7f, 2.1f, .06f)
        .Ink(0x8C84A0, Haze).At(0, -1.2f, 0).Box(1.7f, .9f, 1.7f, .06f, taper: 1.15f).At(0, -3.1f, 0).Box(.8f, 3, .8f, .06f, taper: 1.8f));

    /// <summary>
    /// The numbers are depths below the ground, where each tip ends.
    /// </summary>
    public static readonly Model[] Undersides = [Underside(3.4f), Underside(4.6f), Underside(5.8f)];

    /// <summary>Where the brink bends: slabs that lean over it, with dry grass.</summary>
    public static readonly Model[] Brinks = [Brink(1), Brink(2), Brink(3)];

    /// <summary>
    /// Islet returns its Sculptor, so that the stone or the tree can be chained onto the finished
    /// ground.
    /// </summary>
    public static readonly Model[] Islets =
    [
        Below("Islet", s => Islet(s).Placed(0, 0, 0, .8f, stone => Menhir(stone, 1))),
        Below("Islet", s => Islet(s).Placed(0, 0, 0, .55f, Trees.GoldenParts)),
    ];

    /// <summary>Two courses of cut stones on one cell, some of the upper ones missing.</summary>
    internal static void Masonry(Sculptor s, int seed, uint light, uint shade)
    {
        // The turn maps a luck from 0 to 1 onto -3 to 3 degrees. It depends on index plus seed
        // alone, so a wall looks the same each time it is built.
        foreach (var at in Strew.Rows(2, 2))
            s.Ink(light, shade).At(at.X, .2f, at.Z * .84f).Turn(0, Strew.Luck(at.Index + seed) * 6 - 3, 0).Box(.96f, .5f, .8f, .08f);
        // These stones set no ink and keep that of the lower course. A stone is left out where
        // index plus seed is divisible by 3: with seed 2 that is index 1. The course lies .15 off
        // the middle, to +z for odd seeds and to -z for even ones.
        foreach (var at in Strew.Rows(2, 1).Where(at => (at.Index + seed) % 3 != 0))
            s.At(at.X * .9f, .68f, seed % 2 * .3f - .15f).Turn(0, Strew.Luck(at.Index * 5 + seed) * 30 - 15, 0).Box(.86f, .46f, .9f, .08f);
    }

    /// <summary>A pole with a swallow-tailed banner that leans back, so that it shows from above.</summary>
    internal static void Standard(Sculptor s) => s
        .Ink(WoodShade, DarkWood).At(0, 0, .25f).Lathe(6, (.08f, 0), (.07f, 2.2f))
        .Ink(Gold, GoldShade).At(0, 2.2f, .25f).Spike(.13f, .35f).At(0, 2, .17f).Box(1.2f, .1f, .1f, .04f)
        .Ink(0xE8505B, Red).At(0, 1.42f, -.04f).Turn(20, 0, 0).Box(1, 1.2f, .06f, .02f)
        .Both(tail => tail.Ink(Red, Red).At(.27f, .87f, -.24f).Turn(200, 0, 0).Size(1, 1, .15f).Lathe(4, (.24f, 0), (0, .5f)))
        .Painted(sign => sign.Glow(Gold, .3f).At(0, 1.45f, -.07f).Turn(20, 0, 45).Box(.38f, .38f, .06f, .02f));

    /// <summary>
    /// Kept apart from its model so that an islet can carry a stone too. Seeds 1, 2 and 3 lean by
    /// -3, 3 and 9 degrees; a higher seed leans further.
    /// </summary>
    internal static void Menhir(Sculptor s, int seed) => s
        .Ink(Granite, GraniteShade).Carved(stone => stone.Turn(0, seed * 14, seed * 6 - 9).Size(1, 1, .72f)
            .Lathe(7, (.8f, -.1f), (.92f, .6f), (.74f, 1.7f), (.42f, 2.3f), (0, 2.4f)))
        .Painted(rune => Sign(rune.Glow(0xFFE38A, .8f), seed))
        .Ink(Granite, GraniteShade).Carved(stone => stone.At(.65f, .1f, -.55f).Ball(.28f, 6, 4));

    private static Model Standing(int seed) => new("Menhir", s => Menhir(s, seed)) { StandsOut = true };

    /// <summary>The glowing sign on a menhir: a key, a cairn or a mountain, by the seed.</summary>
    private static void Sign(Sculptor s, int seed)
    {
        // A seed other than 1 or 2 gets the mountain, so a fourth menhir would repeat that sign.
        switch (seed)
        {
            case 1:
                // The profile rises from .29 to a ridge at .24 and falls again at .19, which
                // leaves a hole in the middle. The turn of -78 stands this flat ring up against
                // the stone.
                s.At(0, 1.25f, -.6f).Turn(-78, 0, 0).Lathe(28, (.29f, 0), (.24f, .06f), (.19f, 0)).Ball(.08f, 6, 4)
                    .At(0, .76f, -.65f).Box(.08f, .4f, .06f, .02f);
                break;
            case 2:
                // From bottom to top the stones narrow from 1.5 to 1.1 and .7, while z goes from
                // -.67 to -.61 to follow the slope of the menhir.
                for (var i = 0; i < 3; i++)
                    s.At(.02f * i, .82f + i * .25f, -.67f + i * .03f).Turn(10, 0, 0).Size(1.5f - i * .4f, .52f, .3f).Ball(.22f, 12, 6);
                break;
            default:
                // One slope is described and Both adds its mirror image, which makes two peaks,
                // the longer above the shorter.
                s.Both(slope => slope.At(.16f, 1.16f, -.63f).Turn(10, 0, 38).Box(.09f, .52f, .1f, .02f)
                    .At(.14f, .84f, -.66f).Turn(10, 0, 38).Box(.09f, .42f, .1f, .02f));
                break;
        }
    }

    private static Model Balustrade(bool isWhole) => new("Balustrade", s =>
    {
        s.Ink(Marble, MarbleShade).At(0, .08f, 0).Box(2.02f, .16f, .56f, .04f);
        // The broken rail ends at x = 0, and its lost piece lies tilted in front.
        if (isWhole)
            s.At(0, .72f, 0).Box(2.02f, .16f, .42f, .05f);
        else
            s.At(-.5f, .72f, 0).Box(1, .16f, .42f, .05f).At(.55f, .22f, -.36f).Turn(0, 24, 10).Box(.7f, .16f, .4f, .05f);
        // The rail's underside is at .64, so balusters of .66 reach into it. Where the rail is
        // broken, those from x = .2 on stop at .36.
        foreach (var at in Strew.Rows(4, 1))
            s.At(at.X, 0, 0).Lathe(7, (.1f, .1f), (.19f, .3f), (.08f, isWhole || at.X < .2f ? .66f : .36f));
        // The post stands at the -x end only, centred on the edge at -1.
        s.Ink(Sandstone, MarbleShade).At(-1, .4f, 0).Box(.5f, .84f, .6f, .06f).Ink(Marble, MarbleShade).At(-1, .92f, 0).Ball(.17f, 8, 5);
    }) { StandsOut = true };

    private static Model Ruin(int seed)
        => new("Ruin", s => Masonry(s, seed, seed % 2 == 0 ? Sandstone : 0xC8A48Cu, 0x6C5870)) { HasSpot = false };

    /// <summary>
    /// Builds the column from the foot up: plinth, ring, shaft, then a capital if it is whole, and
    /// ivy last. The sign of ivy picks the side, and 0 means none.
    /// </summary>
    private static Model Column(float height, bool isWhole, int ivy) => new("Column", s =>
    {
        s.Ink(Sandstone, MarbleShade).At(0, .14f, 0).Box(1.7f, .28f, 1.7f, .07f).Ink(Marble, MarbleShade)
            .At(0, .36f, 0).Ring(.62f, .14f, 16);
        // Only a broken shaft is bent. Height is scaled by x, with a sine along z for a jagged
        // edge: at a height of 1.75 the slant alone gives about 1.95 at x = .56 and 1.55 at x =
        // -.56. The column's height shifts the sine, so the two broken ones differ. The ring hides
        // the small shift at the foot.
        s.At(0, 0, 0).Bent(shaft =>
        {
            shaft.Lathe(18, (.62f, .3f), (.56f, height)).Ink(Sandstone, Sandstone).Lathe(18, (.56f, height), (0, height + .02f));
            // The flutes are drawn inside the bend, so they follow the break. They run from .5,
            // the top of the foot ring, to .2 below the top, where the gold ring of a whole column
            // begins.
            foreach (var at in Strew.Ring(10, .57f))
                shaft.Painted(flute => flute.Ink(0xB4A4B4, 0x8E7E98).At(at.X, height / 2 + .15f, at.Z).Turn(-1.5f, at.Turn, 0)
                    .Box(.1f, height - .7f, .08f, .03f));
        }, at => isWhole ? at : at with { Y = at.Y * (1 + .2f * at.X + .05f * MathF.Sin(at.Z * 9 + height * 7)) });
        // The capital's heights count from the gold ring's place at height - .1, not from the
        // ground, so its peak is .36 above the shaft.
        if (isWhole)
            s.Ink(Gold, GoldShade).At(0, height - .1f, 0).Ring(.62f, .1f, 16)
                .Ink(Marble, Sandstone).Lathe(16, (.62f, 0), (.78f, .2f), (.76f, .34f), (.52f, .35f))
                .Ink(Sandstone, MarbleShade).Lathe(16, (.52f, .35f), (.44f, .3f), (0, .46f));
        // With ivy at 0 the count is 0 and no leaf is made. Otherwise five leaves climb from .4 to
        // 1.2, shrink from .22 to .14 and drift towards the middle.
        foreach (var at in Strew.Disc(ivy == 0 ? 0 : 5, .22f))
            s.Fine(leaf => leaf.Ink(at.Index % 2 == 0 ? 0xE8704Au : 0xF2A048u, 0xB8503C)
                .At((at.X - .42f + at.Index * .1f) * ivy, .4f + at.Index * .2f, -.56f).Size(1, 1, .6f).Ball(.22f - at.Index * .02f, 7, 4));
    }) { StandsOut = true };

    /// <summary>Hewn by hand: no edge is quite straight.</summary>
    private static Model Block(Action<Sculptor> stones) => new("Block", s => s.Bent(stones, at => at
        + new Vector3(MathF.Sin(at.Y * 4 + at.Z * 3), .4f * MathF.Sin(at.X * 4 + at.Z * 5), MathF.Sin(at.X * 3 - at.Y * 4)) * .06f))
    {
        StandsOut = true,
    };

    /// <summary>
    /// Block runs these steps inside its bend, so the measures here are those before it moves
    /// points by up to .06 in x and z and .024 in height.
    /// </summary>
    private static void Slung(Sculptor s)
    {
        s.Ink(0xACA2AC, 0x5C5470).At(0, .46f, 0).Box(1.84f, .92f, 1.8f, .07f);
        // The band keeps the place and turn of the upper block and is .16 wider and higher, so it
        // stands out by .08 at the sides, top and bottom.
        s.Ink(Hewn, HewnShade).At(0, 1.36f, .05f).Turn(0, 9, 0).Box(1.44f, .9f, 1.34f, .08f)
            .Ink(0xB87C4C, 0x84543C).Box(1.6f, 1.06f, .16f, .04f)
            .Ink(Iron, IronShade).At(0, 1.98f, .05f).Turn(80, 9, 0).Ring(.17f, .055f, 10);
        Chisel(s, -.96f, .5f);
    }

    private static void Slabs(Sculptor s)
    {
        // Slabs are .43 thick but .45 apart, and the .02 between them shows as a joint. The fourth
        // ends at about 1.8, where the moss lies; a change to the count or the step has to move
        // the moss too.
        foreach (var (i, turn) in new[] { 4, -9, 6, -14 }.Index())
            s.Ink(i % 2 == 0 ? 0xACA2AC : Hewn, i % 2 == 0 ? 0x5C5470 : HewnShade)
                .At(i % 2 * .08f - .04f, .23f + i * .45f, 0).Turn(0, turn, 0).Box(1.84f - i * .12f, .43f, 1.74f - i * .1f, .07f);
        s.Ink(0x9CBC5C, 0x58905A).At(-.42f, 1.8f, .2f).Size(1.3f, .28f, 1).Ball(.42f, 9, 5)
            .Ink(0xE8704A, 0xB8503C).At(.6f, .98f, -.82f).Ball(.17f, 7, 4).Ink(0xF2A048, 0xB8503C).At(.78f, .76f, -.86f).Ball(.14f, 7, 4);
    }

    /// <summary>Iron wedges stand in the crack, and the mallet lies ready.</summary>
    private static void HalfSplit(Sculptor s)
    {
        // Halves .92 wide at -.5 and .5 leave a crack of .08, and their opposite tilts open it.
        s.Ink(Hewn, 0x5C5470).At(-.5f, .88f, 0).Turn(0, 0, 1.5f).Box(.92f, 1.76f, 1.76f, .07f)
            .At(.5f, .84f, 0).Turn(0, 0, -2).Box(.92f, 1.7f, 1.76f, .07f);
        // The wedges reach from 1.97 down to 1.63, below the top of the halves, so they look
        // driven in.
        foreach (var at in Strew.Rows(1, 4))
            s.Ink(Iron, IronShade).At(0, 1.8f, at.Z * .82f).Box(.15f, .34f, .2f, .03f, taper: 1.3f);
        s.Ink(Wood, DarkWood).At(.52f, 1.79f, -.1f).Turn(90, 24, 0).Lathe(7, (.06f, -.5f), (.06f, .42f))
            .Ink(0xA86C3E, DarkWood).At(.7f, 1.86f, .3f).Turn(0, 24, 90).Lathe(10, (0, -.3f), (.19f, -.3f), (.19f, .3f), (0, .3f));
        Chisel(s, -.95f, .75f);
    }

    /// <summary>A row of tool marks on the front.</summary>
    private static void Chisel(Sculptor s, float z, float height) => s.Painted(cuts =>
    {
        // Five marks, since index 2 is left out. Luck both lowers and lengthens a mark, so the
        // upper ends stay nearly level while the lower ends vary.
        foreach (var at in Strew.Rows(6, 1).Where(at => at.Index != 2))
            cuts.Ink(0x6C5C70, 0x6C5C70).At(at.X * .84f, height - at.Luck * .12f, z).Turn(0, 0, 14)
                .Box(.06f, .26f + at.Luck * .16f, .08f, 0);
    });

    private static Model Prisms(int seed) => new("Basalt", s =>
    {
        foreach (var at in Strew.Disc(5, .68f))
        {
            // At z = 0 the heights fall from 2.1 for index 0 to .9 for index 4. The seed only
            // steepens the slope along z, so both models have their prisms in the same places.
            var height = 2.1f - at.Index * .3f + at.Z * .3f * seed;
            s.Ink(0x8A7C9C, 0x3E3450)
                .Carved(stone => stone.At(at.X, 0, at.Z).Turn(0, at.Turn, 0).Lathe(6, (.46f, 0), (.44f, height), (0, height)));
        }
        EmberModels.Seep(s, 1.06f, seed);
    }) { StandsOut = true };

    private static Model Brink(int seed) => Below("Brink", s =>
    {
        // The seed turns the ring of three slabs by 70 degrees a step. Each slab tilts by its own
        // x and z, and the later ones are narrower.
        foreach (var at in Strew.Ring(3, .42f, start: seed * 70))
            s.Ink(at.Index == 0 ? 0xB09C98u : 0x9C8488u, Crag).Carved(slab => slab.At(at.X, 0, at.Z).Turn(at.X * 10, at.Turn, at.Z * -10)
                .Lathe(6, (.16f, -.9f), (.44f - at.Index * .08f, -.22f), (.42f - at.Index * .08f, .12f), (0, .15f)));
        s.Placed(seed * .2f - .4f, .1f, .1f, .9f, Plants.Stalks);
    });

    /// <summary>
    /// The lower cone starts at -.68, inside the upper one that reaches down to -.8, so the change
    /// of colour leaves no gap. Its middle ring is at .6 of the depth and has to stay below -.7, so
    /// a depth under about 1.2 would fold the rock.
    /// </summary>
    private static Model Underside(float depth) => Below("Underside", s => s.Carved(rock => rock
        .Ink(0x7A5C54, Crag).Lathe(6, (1.16f, -.8f), (1.22f, -.08f), (0, -.08f))
        .Ink(Crag, Haze).Turn(0, 25, 0).Lathe(6, (0, -depth), (.75f, -depth * .6f), (1.25f, -.7f), (0, -.68f))), hasOutline: false);

    /// <summary>
    /// Rock and turf go through Ragged with the same seed. The rock is open at the top, and the
    /// turf, slightly wider, closes it and hangs over its edge.
    /// </summary>
    private static Sculptor Islet(Sculptor s) => s
        .Ink(Crag, Haze).Carved(rock => rock.Bent(cone => cone.Lathe(9, (0, -3.2f), (1, -1.6f), (1.6f, -.15f)), at => Strew.Ragged(at, 1)))
        .Ink(0xA8BC5C, 0x648C60).Bent(
            turf => turf.Lathe(24, (1.64f, -.3f), (1.7f, -.12f), (1.5f, .02f), (0, .06f)), at => Strew.Ragged(at, 1));

    private static Model Below(string name, Action<Sculptor> sculpt, bool hasOutline = true)
        => new(name, sculpt) { CastsShadow = false, HasOutline = hasOutline };
}
