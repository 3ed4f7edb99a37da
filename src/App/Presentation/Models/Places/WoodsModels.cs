/*
 * Builds the scenery of the woods by handing each Model a delegate that shapes it with a Sculptor.
 * Shared builders draw single parts: Stock is the trunk under Trunk, Roost, Sleeper and others,
 * while Fern, Toadstool and Vine dress the models up. Stock, Lying and Toadstool draw at the
 * current position, so they come first or go through Strew.Placed, which returns to the origin,
 * then scales and moves them. Scattered pieces take their places from Strew, whose random numbers
 * are seeded by the index alone, so a shape repeats. The ground is y = 0 and faces look toward
 * negative z.
 */
using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The trunks, undergrowth and timber of the woods. Each stands on one cell.</summary>
public static class WoodsModels
{
    /// <summary>
    /// Shine is a switch as well as a colour: Toadstool compares its cap with it and draws a
    /// glowing cap on a match.
    /// </summary>
    internal const uint Bark = 0xB07C56, BarkShade = 0x6A4840, Heartwood = 0xEBC890, MossLight = 0x86CC5E, MossShade = 0x3F8850,
        Cap = 0xF0584E, CapShade = 0xA82836, Shine = 0x58A8DC, Briar = 0x9A5C7C, BriarShade = 0x5A3858;

    public static readonly Model Log = new("Log", s =>
    {
        s.Placed(0, .44f, 0, 1, log => Lying(log, .5f, .97f));
        s.Painted(grain => grain.Ink(BarkShade, BarkShade).At(.3f, .76f, -.34f).Box(1, .05f, .06f, 0)
            .At(.55f, .92f, .02f).Box(.6f, .05f, .06f, 0));
        s.Ink(MossLight, MossShade).At(-.25f, .78f, 0).Size(1.3f, .4f, .85f).Ball(.48f, 8, 5);
        s.Placed(.55f, 0, -.68f, .36f, cap => Toadstool(cap, Cap)).Placed(-.5f, 0, .6f, .55f, Fern).Placed(-.3f, 0, -.62f, .45f, Fern);
    }) { HasSpot = false };

    public static readonly Model Ferns = new("Ferns", s => s.Placed(-.3f, 0, .28f, 1, Fern).Placed(.42f, 0, -.36f, .8f, Fern))
    {
        HasSpot = false, HasOutline = false, Sway = .1f,
    };

    public static readonly Model MossyRocks = new("MossyRocks", s =>
    {
        foreach (var (x, z, radius) in new[] { (-.35f, .15f, .72f), (.52f, -.2f, .55f), (-.1f, -.62f, .34f) })
        {
            s.Ink(0x9CA8B0, 0x566474)
                .Carved(stone => stone.At(x, radius * .5f, z).Turn(0, x * 90, 0).Size(1, .8f, 1).Ball(radius, 7, 5, .2f));
            // By these measures the stone's top is at .5 + .8 = 1.3 times the radius and the moss
            // reaches .95 + .8 × .46 = 1.318 times, so it shows just above: .949 against .936 for
            // the largest stone. Change the heights together.
            s.Ink(MossLight, MossShade).At(x, radius * .95f, z + .04f).Size(1, .46f, 1).Ball(radius * .8f, 8, 4, .4f);
        }
    }) { HasSpot = false };

    /// <summary>The end or corner of a wall of logs.</summary>
    public static readonly Model LogEnds = new("LogEnds", s =>
    {
        foreach (var (x, z, radius, height) in new[] { (-.42f, .28f, .48f, .92f), (.5f, .2f, .42f, .66f), (.02f, -.56f, .36f, .4f) })
            s.Ink(Bark, BarkShade).At(x, 0, z).Lathe(10, (radius * 1.15f, 0), (radius, .2f), (radius, height))
                .Ink(Heartwood, 0xC89A62).Lathe(10, (radius, height), (0, height + .02f))
                .Painted(rings => rings.Ink(0xC08A54, 0xC08A54).At(x, height + .01f, z).Ring(radius * .55f, .025f, 10));
        s.Ink(MossLight, MossShade).At(-.75f, .5f, -.02f).Size(.6f, .8f, 1).Ball(.3f, 7, 4)
            .Placed(.62f, 0, -.62f, .42f, cap => Toadstool(cap, Cap)).Placed(-.68f, 0, -.5f, .5f, Fern);
    });

    public static readonly Model Toadstools = Clump("Toadstools", Cap), Glowcaps = Clump("Glowcaps", Shine);

    public static readonly Model Fir = new("Fir", s =>
    {
        s.Ink(Bark, BarkShade).Lathe(7, (.5f, 0), (.3f, .3f), (.26f, 1.3f));
        // Tiers start .85 apart but are 1.5 tall, so neighbours overlap by .65, and the trunk's
        // end at 1.3 is hidden in the lowest. The last tier spans 3.55 to 5.05. Turning by 25
        // degrees keeps the nine corners from lining up.
        for (var i = 0; i < 4; i++)
            s.Ink(i == 3 ? 0x5FB878u : 0x3F9A6Au, 0x1C5450).At(0, 1 + i * .85f, 0).Turn(0, i * 25, 0)
                .Lathe(9, (1.6f - i * .32f, 0), (1.15f - i * .27f, .45f), (0, 1.5f));
    }) { Sway = .012f };

    public static readonly Model Oak = new("Oak", s => Tree(s)) { Sway = .012f };

    public static readonly Model Birch = new("Birch", s =>
    {
        s.Ink(0xE8E4D8, 0x8C9490).Lathe(7, (.42f, 0), (.25f, .35f), (.19f, 2.6f));
        for (var i = 0; i < 3; i++)
            s.Ink(Socket, Socket).At((i - 1) * .07f, .55f + i * .4f, -.2f).Box(.2f, .07f, .1f, 0);
        // Disc gives the nearest spots first, so the drop of .22 per index forms a dome: the first
        // ball sits at 3.5, the sixth at 2.4 and .8 out.
        foreach (var at in Strew.Disc(6, .85f))
            s.Ink(at.Index < 2 ? 0xC4D060u : 0x9CBC54u, 0x487C4C).At(at.X, 3.5f - at.Index * .22f, at.Z + .2f).Ball(.74f, 10, 6, .2f);
    }) { Sway = .02f };

    /// <summary>A fat trunk, cut off just above a hero's head.</summary>
    public static readonly Model Trunk = new("Trunk", Stock) { StandsOut = true };

    public static readonly Model LampTrunk = new("LampTrunk", s =>
    {
        s.Placed(0, 0, 0, .8f, Stock);
        s.Placed(0, 1.48f, 0, 1.35f, Lantern.Glass);
    }) { StandsOut = true };

    /// <summary>A trunk with a sleeping face.</summary>
    public static readonly Model Sleeper = new("Sleeper", s =>
    {
        Stock(s);
        // The bark's radius is about .66 to .7 at these heights. Eyes, nose and mouth are centred
        // close to that distance, so each stays partly sunk in the trunk.
        s.Both(eye => eye.Glow(0xE8FF9A).At(.27f, 1.32f, -.62f).Turn(0, -20, -12).Size(1.3f, .5f, .6f).Ball(.13f, 8, 5));
        s.Ink(Bark, BarkShade).At(0, 1.08f, -.7f).Size(.8f, 1.2f, 1).Ball(.16f, 7, 5);
        s.Ink(Socket, Socket).At(0, .66f, -.66f).Size(1.2f, 1, .5f).Ball(.18f, 8, 5);
    }) { StandsOut = true };

    /// <summary>A trunk on which an owl sleeps.</summary>
    public static readonly Model Roost = new("Roost", s =>
    {
        // Only the height is squeezed, to 1.96 × .65 = 1.27, and the girth stays. The owl's origin
        // at 1.24 lies just below that top, which leaves no gap.
        s.Bent(Stock, at => at with { Y = .65f * at.Y });
        s.Placed(.06f, 1.24f, 0, 1, Owl);
    }) { StandsOut = true };

    /// <summary>A trunk that feeds a young fir and toadstools.</summary>
    public static readonly Model Nursery = new("Nursery", s =>
    {
        // The height shrinks by .7 and then by .92, to 1.26, but the width by .92 alone. The
        // little fir at 1.25 and the toadstool at 1.19 depend on that height.
        s.Placed(0, 0, 0, .92f, trunk => trunk.Bent(Stock, at => at with { Y = .7f * at.Y }));
        for (var i = 0; i < 3; i++)
            s.Ink(i == 2 ? 0x6CC884u : 0x46A470u, 0x1C5C50).At(-.12f, 1.25f + i * .27f, .12f).Turn(0, i * 25, 0)
                .Lathe(10, (.5f - i * .1f, 0), (.36f - i * .08f, .14f), (0, .56f));
        s.Placed(.36f, 1.19f, -.26f, .46f, cap => Toadstool(cap, Cap)).Placed(-.42f, 0, -.86f, .5f, cap => Toadstool(cap, Cap));
    }) { StandsOut = true };

    public static readonly Model[] ThornTrunks =
    [
        Thorned(Stock, (.85f, 0, -.3f), (.1f, .5f, -.8f), (-.72f, .95f, -.1f), (0, 1.4f, .65f), (.55f, 1.8f, -.2f)),
        Thorned(Trees.BrokenTrunk, (-.95f, 0, -.3f), (-.15f, .85f, -.86f), (.8f, 1.15f, -.1f), (.1f, 1.5f, .75f), (-.6f, 1.7f, -.1f)),
        Thorned(Stock, (-.9f, 0, -.45f), (-.3f, 1.1f, -.72f), (.35f, 1.95f, -.35f), (.75f, 1.5f, .3f), (1, 0, .3f)),
    ];

    public static readonly Model[] Brambles = [Bramble(0), Bramble(1), Bramble(2)];

    /// <summary>The rim of a bridge, 2 units along x.</summary>
    public static readonly Model Root = new("Root", s => s
        .Ink(Bark, 0x7A5440).Tube(7, (-1.1f, .06f, 0, .22f), (-.4f, .2f, .08f, .2f), (.4f, .04f, -.04f, .24f), (1.1f, .06f, 0, .22f))
        .Ink(MossLight, MossShade).At(.35f, .22f, 0).Size(1.5f, .45f, .9f).Ball(.2f, 7, 4)) { HasSpot = false };

    public static readonly Model Timber = new("Timber", s =>
    {
        // Three, two and one log make the stack, each upper log about halfway between two below.
        // The test for .94f is exact because both values come from the same literal, so a new row
        // height must be changed in both places. Cut wood shows only at the -.84 end; the other is
        // closed flat in bark.
        foreach (var (y, x) in new[] { (.36f, -.64f), (.36f, .02f), (.36f, .68f), (.94f, -.3f), (.94f, .36f), (1.5f, .03f) })
            s.Ink(y == .94f ? 0x9A6A4Cu : Bark, Bark).At(x, y, y * .12f - .1f).Turn(90, 0, 0).Lathe(20, (.35f, -.8f), (.35f, .8f), (0, .8f))
                .Ink(Heartwood, Wood).Lathe(20, (0, -.84f), (.3f, -.81f)).Ink(BarkShade, BarkShade).Lathe(20, (.3f, -.81f), (.35f, -.8f));
    }) { StandsOut = true };

    public static readonly Model Boards = new("Boards", s =>
    {
        // Rows is laid on its side: X becomes depth and Z height. Z is -2/3, 0 or 2/3, which puts
        // the layers at .18, .42 and .66, a step of .24 for boards .22 thick. Luck also slides a
        // board by up to .1 and turns it by up to 4 degrees.
        foreach (var at in Strew.Rows(3, 3))
            s.Ink(at.Luck > .5f ? Heartwood : 0xD8A468, WoodShade).At(at.Luck * .2f - .1f, .42f + at.Z * .36f, at.X * .8f)
                .Turn(0, at.Luck * 8 - 4, 0).Box(1.8f, .22f, .48f, .03f);
    }) { HasSpot = false };

    public static readonly Model Sacks = new("Sacks", s =>
    {
        foreach (var at in Strew.Ring(3, .46f))
            s.Ink(0xD8C49A, 0x8E7858).At(at.X, 0, at.Z).Turn(8, at.Turn, 0).Lathe(9, (.36f, 0), (.48f, .3f), (.32f, .66f), (.38f, .76f))
                .Ink(0x565070, Socket).Lathe(9, (.36f, .74f), (0, .92f));
    });

    /// <summary>A log along x, about the origin.</summary>
    internal static void Lying(Sculptor s, float radius, float half) => s
        .Ink(Bark, Bark).Turn(0, 0, 90).Lathe(9, (radius * .9f, -half), (radius, -half + .08f), (radius, half - .08f), (radius * .9f, half))
        .Ink(Heartwood, Heartwood).Lathe(9, (0, -half), (radius * .9f, -half)).Lathe(9, (radius * .9f, half), (0, half));

    /// <summary>A toadstool is one unit high. One placed much larger needs more sides, or the lowest quality leaves a hexagon.</summary>
    internal static void Toadstool(Sculptor s, uint cap, int sides = 12)
    {
        s.Ink(Cream, BoneShade).Lathe(8, (.24f, 0), (.16f, .3f), (.16f, .66f));
        (cap == Shine ? s.Glow(cap, .25f) : s.Ink(cap, CapShade)).Lathe(sides, (0, .6f), (.6f, .58f), (.56f, .76f), (.34f, .94f), (0, 1));
        // The spots follow the cap's dome: at a distance r from the middle the height is .985 -
        // .62r² and the tilt 75r degrees. The outermost has r = .43, hence .87 and 32 degrees.
        // Change the cap's profile and these numbers must follow.
        foreach (var at in Strew.Disc(5, .46f))
            s.Painted(spot => spot.Glow(White, .3f).At(at.X, .985f - (at.X * at.X + at.Z * at.Z) * .62f, at.Z)
                .Turn(MathF.Sqrt(at.X * at.X + at.Z * at.Z) * 75, Angles.Degrees(MathF.Atan2(at.X, at.Z)), 0)
                .Lathe(sides * 2 / 3, (.1f, 0), (0, .035f)));
    }

    internal static void Tree(Sculptor s)
    {
        s.Placed(0, 0, 0, 1, Stock);
        foreach (var at in Strew.Disc(6, 1.35f))
            s.Ink(at.Index < 2 ? 0x6CC062u : 0x489F5Au, 0x1C5446).At(at.X, 3.5f - at.Index * .16f, at.Z + .3f).Size(1, .78f, 1)
                .Ball(1.1f - at.Index * .04f, 11, 7, .2f);
    }

    /// <summary>A thorny stem through the points, with a rose.</summary>
    internal static void Vine(Sculptor s, params (float X, float Y, float Z)[] path)
    {
        // The path needs at least two points, since the rose sits by path[1]. The stem thins by
        // .018 per point, from .16 to .088 for five, and would pass below zero at the tenth.
        // Bramble calls this after placing its leaves, hence the return to the origin.
        s.Ink(Briar, BriarShade).At(0, 0, 0).Tube(5, [.. path.Select((at, i) => (at.X, at.Y, at.Z, .16f - i * .018f))]);
        foreach (var (i, at) in path.Index())
            s.Ink(Bone, Briar).At(at.X, at.Y, at.Z).Turn(40, 150 + i * 95, 0).Lathe(4, (.09f, .05f), (0, .38f));
        s.Ink(0xFF8FB8, 0xD0407A).At(path[1].X + .12f, path[1].Y + .12f, path[1].Z - .1f).Size(1, .7f, 1).Ball(.18f, 7, 4);
    }

    /// <summary>
    /// The trunk shrinks to .9 while the vine keeps its full size, so the stem runs outside the
    /// bark. At y = .5 the first vine is .81 from the axis and the bark about .64.
    /// </summary>
    private static Model Thorned(Action<Sculptor> trunk, params (float X, float Y, float Z)[] vine) => new("ThornTrunk", s =>
        s.Placed(0, 0, 0, .9f, trunk).Placed(0, 0, 0, 1, stem => Vine(stem, vine))) { StandsOut = true };

    private static void Owl(Sculptor s)
    {
        s.Ink(0xC89468, 0x7A5048).At(0, .34f, 0).Size(1, 1.15f, .9f).Ball(.34f).At(0, .76f, 0).Size(1.15f, .85f, 1).Ball(.29f)
            .Ink(0xFBE8C4, 0xD8B488).At(0, .3f, -.16f).Size(.8f, 1, .65f).Ball(.27f);
        // One side is described and Both adds its counterpart. The lid is a thin dark bar at the
        // front of the pale eye, which makes it look shut.
        s.Both(side => side.Ink(0x94644C, 0x5E3E40).At(.31f, .36f, .04f).Turn(0, 0, 10).Size(.45f, 1.2f, .85f).Ball(.27f)
            .At(.2f, .92f, 0).Turn(0, 0, -24).Spike(.1f, .26f, 5)
            .Ink(0xFBE8C4, 0xFBE8C4).At(.12f, .78f, -.2f).Size(1, 1, .6f).Ball(.13f, 9, 5)
            .Painted(lid => lid.Ink(Eye, Eye).At(.12f, .77f, -.29f).Box(.14f, .035f, .03f, 0)));
        s.Ink(Gold, GoldShade).At(0, .7f, -.28f).Turn(-110, 0, 0).Spike(.055f, .14f, 5);
    }

    /// <summary>
    /// The top is at 1.96. Roost, Nursery and LampTrunk set what stands on it by their own scaled
    /// copy of that height, so a change here means moving those too.
    /// </summary>
    private static void Stock(Sculptor s)
    {
        s.Ink(Bark, BarkShade).Lathe(11, (.86f, 0), (.72f, .4f), (.66f, 1.2f), (.7f, 1.85f));
        s.Ink(MossLight, 0x62AE58).Lathe(11, (.73f, 1.7f), (.74f, 1.86f), (.52f, 1.95f))
            .Ink(Heartwood, 0xC89A62).Lathe(11, (.52f, 1.95f), (.3f, 1.93f), (0, 1.96f));
        foreach (var at in Strew.Ring(5, 1, start: 10))
            s.Ink(BarkShade, Bark).Tube(5, (at.X * .5f, .85f, at.Z * .5f, .24f),
                (at.X * .74f, .25f, at.Z * .74f, .22f), (at.X * 1.08f, 0, at.Z * 1.08f, .12f));
        s.Ink(0xFFB85C, 0xC8703A).At(.62f, 1.15f, -.3f).Size(1, .3f, 1).Ball(.26f, 8, 4)
            .At(.68f, .9f, -.12f).Size(1, .3f, 1).Ball(.2f, 8, 4);
    }

    /// <summary>Fronds that rise and bend over, each folded along its rib.</summary>
    private static void Fern(Sculptor s)
    {
        foreach (var at in Strew.Ring(8, 1))
        {
            var (way, side) = (new Vector3(at.X, 0, at.Z) * (.72f + .2f * at.Luck), new Vector3(at.Z, 0, -at.X) * .21f);
            // The rib peaks 55% of the way out, at .62 or .87 by turns, and the tip drops to .42,
            // which bends the frond. The edges lie .1 below the rib, which folds it.
            var (rib, tip) = (way * .55f + Vector3.UnitY * (.62f + .25f * (at.Index % 2)), way + Vector3.UnitY * .42f);
            var (left, right) = (rib - side - Vector3.UnitY * .1f, rib + side - Vector3.UnitY * .1f);
            // The last three numbers belong to the corners in order: 0 at the root, .5 at an edge,
            // .7 at the rib, 1 at the tip. All four triangles go round in the same direction, so
            // reordering corners can turn a face over.
            s.Ink(at.Index % 2 == 0 ? 0x66BE5Cu : 0x8CD868u, 0x286A4C)
                .Triangle(default, left, rib, 0, .5f, .7f).Triangle(default, rib, right, 0, .7f, .5f)
                .Triangle(left, tip, rib, .5f, 1, .7f).Triangle(rib, tip, right, .7f, 1, .5f);
        }
    }

    /// <summary>The first has a rose, the second berries, the third only thorns.</summary>
    private static Model Bramble(int kind) => new("Brambles", s =>
    {
        foreach (var at in Strew.Disc(5, .66f))
        {
            // All three kinds use the same five spots. Swapping x and z mirrors the second, and
            // below, the kind also shifts the order of the greens and turns the spikes by 70
            // degrees more.
            var (x, z) = kind == 1 ? (at.Z, at.X) : (at.X, at.Z);
            s.Ink((at.Index + kind) % 2 == 0 ? 0x5CA468u : 0x428860u, 0x1C4440).At(x, .22f, z).Ball(.58f - at.Index * .03f, 8, 5, .3f);
            s.Ink(0xD08CA8, BriarShade).At(x, .5f, z).Turn(38, at.Turn + kind * 70, 0).Lathe(4, (.13f, 0), (0, .62f));
            if (kind == 1)
                s.Ink(0xC060A8, 0x6A2C70).At(x * 1.15f, .7f - at.Index * .02f, z - .22f).Ball(.14f, 6, 4);
        }
        if (kind == 0)
            Vine(s, (-.85f, 0, -.55f), (-.35f, .66f, -.5f), (.35f, .72f, -.1f), (.9f, .1f, .3f));
    }) { HasSpot = false };

    private static Model Clump(string name, uint cap) => new(name, s => s
        .Placed(-.25f, 0, .2f, 1, big => Toadstool(big, cap)).Placed(.52f, 0, -.15f, .68f, middle => Toadstool(middle, cap))
        .Placed(-.15f, 0, -.6f, .45f, small => Toadstool(small, cap)));
}
