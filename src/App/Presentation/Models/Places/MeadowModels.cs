/*
 * Builds the models for the cells of the meadow: walls, fences, crops, jars and small props.
 * Variants come from factory methods that take a seed or colours, and the seed decides both the
 * scatter and which extras a variant gets, so changing a seed changes more than its look. Strew
 * supplies positions with an Index, a Turn and a Luck value, from which the loops derive colour,
 * tilt and size. Frog, Jar and the hay and clay colours are internal because landmarks reuse them
 * at larger scales.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The walls, fields and belongings of the meadow's farmers. Each fills one cell.</summary>
public static class MeadowModels
{
    internal const uint Hay = 0xF5D468, HayShade = 0xC2923C, Clay = 0xE08A58, ClayShade = 0x9E4E3A;

    /// <summary>
    /// The second argument is the colour of the petals, where 0 stands for a wall without plants.
    /// </summary>
    public static readonly Model[] Drystone = [Wall(1, White), Wall(2, 0xFFA9CC), Wall(3, 0)];

    public static readonly Model Bales = new("Bales", s =>
    {
        // The red strap sets no position and so shares the place and turn of its bale. It is .04
        // wider and higher, which makes it show on the outside.
        foreach (var (x, z, turn) in new[] { (-.46f, .1f, 8), (.48f, -.1f, -10) })
            s.Ink(Hay, HayShade).At(x, .36f, z).Turn(0, turn, 0).Box(.84f, .72f, 1.45f, .14f)
                .Ink(Red, DeepRed).Box(.88f, .76f, .1f, .04f);
    });

    public static readonly Model Wheat = Field("Wheat", s =>
    {
        s.Ink(0xC89C44, 0xB08838).Lay(0, new(-1, -1), new(1, -1), new(1, 1), new(-1, 1));
        // One Luck value drives colour, shift, tilt and height together, so the lighter ears are
        // also the taller ones. A Luck of .5 gives no shift in x, a tilt of 0 and -6 degrees, a
        // height of .95 and the darker Hay, since the test is strict.
        foreach (var at in Strew.Rows(5, 4))
            s.Ink(at.Luck > .5f ? 0xFFE58Au : Hay, HayShade).At(at.X + at.Luck * .2f - .1f, 0, at.Z + at.Index % 2 * .22f - .11f)
                .Turn(at.Luck * 20 - 10, 0, at.Luck * 16 - 14).Lathe(4, (.07f, 0), (.19f, .48f), (0, .88f + at.Luck * .14f));
    });

    public static readonly Model Lavender = Blooms("Lavender", 0xB99CF5, 0x8468CF), Poppies = Blooms("Poppies", 0xFF8A78, 0xE8505B);

    public static readonly Model Pumpkins = new("Pumpkins", s =>
    {
        s.Ink(0x9A6C48, 0x7A5238).At(0, .02f, 0).Box(1.9f, .14f, 1.9f, .06f);
        foreach (var at in Strew.Rows(2, 2))
        {
            // The centre lies at .8 of the radius and the ball is flattened to .78, so a pumpkin
            // of any size just rests at ground level. A Luck of .5 gives a radius of .35 and a
            // centre at .28. The pumpkin with index 1 is the green one.
            var radius = .28f + .14f * at.Luck;
            s.Ink(at.Index == 1 ? 0xA8DC78u : 0xFFA23Cu, at.Index == 1 ? Leaf : 0xD0602Au).At(at.X * .9f, radius * .8f, at.Z * .9f)
                .Size(1, .78f, 1).Ball(radius, 10, 6).Ink(DeepLeaf).Lathe(4, (.06f, radius * .8f), (.04f, radius * 1.4f));
            s.Fine(leaf => leaf.Ink(Leaf, DeepLeaf).At(at.X * .9f + .3f, .12f, at.Z * .9f - .25f).Size(1, .3f, 1).Ball(.22f, 6, 4));
        }
    }) { HasSpot = false };

    public static readonly Model Baskets = new("Baskets", s =>
    {
        foreach (var (x, z) in new[] { (-.42f, .3f), (.44f, -.25f) })
        {
            s.Ink(0xE3B77C, WoodShade).At(x, 0, z).Lathe(10, (.34f, 0), (.48f, .5f), (0, .46f)).At(x, .5f, z).Ring(.47f, .05f, 10);
            // Apples sink by .025 with their index, from .68 to .555, which heaps them up above
            // the rim at .5.
            foreach (var at in Strew.Disc(6, .32f))
                s.Ink(0xF0503C, 0xA82836).At(x + at.X, .68f - at.Index * .025f, z + at.Z).Ball(.16f, 7, 5);
        }
    });

    /// <summary>Some have lost stakes, some are overgrown or hung with a shield.</summary>
    public static readonly Model[] Palisades = [Palisade(1), Palisade(2), Palisade(3), Palisade(4), Palisade(5), Palisade(6)];

    /// <summary>Fences hung with round shields.</summary>
    public static readonly Model[] ShieldFences =
    [
        ShieldFence(1, DeadCloth, 0xD8B888), ShieldFence(2, 0xC88C4A, DeadCloth), ShieldFence(3, 0xD8B888, 0x5C7CB8),
        ShieldFence(4, 0x6A4C9C, 0xC88C4A), ShieldFence(5, 0x5C7CB8, 0xE6D4AC),
    ];

    /// <summary>The end or corner of a drystone wall: a heap of flat stones.</summary>
    public static readonly Model CornerStones = new("CornerStones", s =>
    {
        s.Carved(stones =>
        {
            // The four blocks end at .47, the slab above begins at .43 and the top stone begins at
            // .7, under the slab's upper side at .73. The layers sink into one another, so their
            // small tilts open no gaps.
            foreach (var at in Strew.Rows(2, 2))
                stones.Ink(at.Luck > .5f ? 0xBCBCBCu : 0xA4A8B4u, 0x585C78).At(at.X * .92f, .22f, at.Z * .92f).Turn(0, at.Luck * 14 - 7, 0)
                    .Box(.94f, .5f, .94f, .15f);
            stones.Ink(0xD4D0C8, 0x84889C).At(.06f, .58f, .02f).Turn(0, 24, 2).Box(1.26f, .3f, 1.1f, .14f)
                .Ink(0xB4B8C0, 0x74788C).At(-.05f, .83f, 0).Turn(0, -18, -3).Box(.74f, .26f, .66f, .12f);
        });
        s.Ink(0x84C85C, 0x3A9150).At(-.66f, .46f, -.56f).Size(1, .6f, 1).Ball(.3f, 8, 5).At(.72f, .46f, .5f).Size(1.1f, .6f, 1)
            .Ball(.26f, 8, 5);
        s.Painted(bloom => bloom.Ink(White, 0xF0E4F0).At(-.62f, .63f, -.64f).Lathe(5, (.1f, 0), (0, .06f)));
    }) { HasSpot = false };

    public static readonly Model FlowerTub = new("FlowerTub", s =>
    {
        // The profile climbs the outside, crosses the rim and comes back down to .48 at the
        // centre, so one shape gives both the tub and its filling.
        s.Ink(0xB87C48, DarkWood).Lathe(14, (.66f, 0), (.84f, .28f), (.78f, .54f), (.66f, .48f), (0, .48f))
            .Ink(IronShade, Socket).At(0, .38f, 0).Ring(.83f, .05f, 14);
        foreach (var at in Strew.Disc(6, .5f))
            s.Ink(at.Index % 2 == 0 ? 0x6CC25Au : 0x4CA450u, 0x2C7848).At(at.X, .5f, at.Z).Size(1, .8f, 1).Ball(.36f, 8, 5, .3f);
        // The blossoms follow a dome over the leaves: .84 high in the middle and, at a radius of
        // .72, .84 - .3 * .52, or about .68. Index modulo 3 deals out the three colours.
        foreach (var at in Strew.Disc(13, .72f))
            s.Painted(bloom => bloom.Ink(at.Index % 3 == 0 ? 0xFFD85Cu : at.Index % 3 == 1 ? 0xFF94BCu : 0xFFFFFFu, 0xE0A0B8)
                .At(at.X, .84f - .3f * (at.X * at.X + at.Z * at.Z), at.Z).Lathe(6, (.115f, 0), (.08f, .06f), (0, .08f)));
    });

    /// <summary>The end or corner of a palisade: a war drum.</summary>
    public static readonly Model Drum = new("Drum", s =>
    {
        s.Ink(0xB4503C, 0x6A2C34).Lathe(18, (.72f, 0), (.82f, .36f), (.74f, .74f))
            .Ink(Cream, 0xD8C090).Lathe(18, (.78f, .7f), (.76f, .78f), (0, .8f)).Ink(0xA86F40, DarkWood).At(0, .72f, 0).Ring(.78f, .07f, 18)
            .At(0, .07f, 0).Ring(.76f, .07f, 18);
        // The laces tilt by 25 degrees to alternate sides, which makes a zigzag. An even count
        // lets the pattern close around the drum.
        foreach (var at in Strew.Ring(10, .8f))
            s.Painted(lace => lace.Ink(Cream, BoneShade).At(at.X, .38f, at.Z).Turn(0, at.Turn, at.Index % 2 * 50 - 25)
                .Box(.05f, .62f, .06f, .01f));
        s.Both(stick => stick.Ink(WoodShade, DarkWood).At(.1f, .86f, 0).Turn(90, 42, 0).Lathe(6, (.05f, -.45f), (.05f, .4f))
            .Ink(Bone, BoneShade).At(.37f, .87f, .3f).Ball(.1f, 7, 5));
    });

    /// <summary>Jars as high as a hero, each of another shape.</summary>
    public static readonly Model[] Jars =
    [
        Vessel(1.9f, jar => Jar(jar, Cream, sides: 30)), Vessel(1.8f, jar => Jar(jar, Turquoise, sides: 30)), Vessel(1.85f, Amphora),
        Vessel(1.75f, Lidded), Vessel(1.9f, Planted),
    ];

    /// <summary>
    /// The scale is also the height, as a jar is one unit high. Luck varies it from .6 upwards, and
    /// the glaze alternates.
    /// </summary>
    public static readonly Model Pots = new("Pots", s =>
    {
        foreach (var at in Strew.Disc(4, .68f))
            s.Placed(at.X, 0, at.Z, .6f + .35f * at.Luck, jar => Jar(jar, at.Index % 2 == 0 ? Cream : Turquoise));
    });

    public static readonly Model StoneFrog = new("StoneFrog", Frog) { StandsOut = true };

    /// <summary>
    /// Sculpts the frog on its plinth at the size of one cell. The FrogQueen landmark places the
    /// same shape at twice the scale and sets a crown at fixed heights on it, so a change to the
    /// head must be checked there too.
    /// </summary>
    internal static void Frog(Sculptor s)
    {
        s.Ink(Rock, RockShade).At(0, .2f, 0).Box(1.7f, .4f, 1.7f, .1f);
        s.Ink(0xA8C8A8, 0x5F8878).At(0, .95f, 0).Size(1, .82f, .95f).Ball(.76f, 12, 8);
        s.Both(side => side.Ink(0xA8C8A8, 0x5F8878).At(.4f, 1.52f, -.25f).Ball(.27f).At(.62f, .62f, .1f).Size(.7f, .8f, 1.2f).Ball(.4f)
            .At(.36f, .46f, -.62f).Size(1, .5f, 1).Ball(.22f).Ink(Eye, Eye).At(.41f, 1.62f, -.45f).Ball(.1f, 7, 5));
        // At(0, 0, 0) clears the position left by the eyes, because the tube's points are full
        // coordinates.
        s.Painted(mouth =>
            mouth.Ink(Eye, Eye).At(0, 0, 0).Tube(4, (-.48f, 1.2f, -.5f, .03f), (0, 1.1f, -.72f, .035f), (.48f, 1.2f, -.5f, .03f)));
    }

    /// <summary>A jar is one unit high. One that is placed much larger needs more sides.</summary>
    internal static void Jar(Sculptor s, uint glaze, int sides = 12) => s
        .Ink(Clay, ClayShade).Lathe(sides, (.24f, 0), (.44f, .3f), (.48f, .55f), (.36f, .8f), (.22f, .88f), (.28f, 1), (.2f, 1))
        .Ink(DarkWood, DarkWood).Lathe(sides, (.2f, 1), (0, .9f))
        .Painted(band => band.Ink(glaze, glaze).Lathe(sides, (.49f, .54f), (.43f, .68f)));

    /// <summary>
    /// Wraps a shape of unit height in a model scaled to size. The parts can keep their coordinates
    /// between 0 and about 1, whatever the final height.
    /// </summary>
    private static Model Vessel(float size, Action<Sculptor> parts) => new("Jar", s => s.Placed(0, 0, 0, size, parts)) { StandsOut = true };

    /// <summary>A slim jar with two handles and a painted wave. One unit high, as are the others.</summary>
    private static void Amphora(Sculptor s)
    {
        s.Ink(0xD0A468, 0x8A5C44)
            .Lathe(30, (.16f, 0), (.2f, .04f), (.4f, .34f), (.42f, .52f), (.3f, .7f), (.15f, .8f), (.14f, .92f), (.22f, 1), (.14f, 1))
            .Ink(DarkWood, DarkWood).Lathe(20, (.14f, .99f), (0, .9f));
        // The lower end at radius .33 lies inside the belly, which is about .35 wide at that
        // height, so the handle shows no open end.
        s.Both(handle => handle.Ink(0xB87C50, 0x8A5C44)
            .Tube(7, (.14f, .92f, 0, .04f), (.36f, .93f, 0, .045f), (.42f, .76f, 0, .045f), (.33f, .62f, 0, .04f)));
        // Bent lifts the points of the band by a sine of nine waves around the jar. It needs 48
        // sides, since 30 would leave about three points per wave. The second band comes after
        // Bent and stays straight. Both have a larger radius than the jar beneath, or they would
        // vanish in it.
        s.Painted(band => band.Ink(Navy, Navy).Bent(wave => wave.Lathe(48, (.436f, .4f), (.44f, .48f)),
            at => at with { Y = at.Y + .035f * MathF.Sin(MathF.Atan2(at.Z, at.X) * 9) }).Lathe(30, (.408f, .6f), (.38f, .64f)));
    }

    /// <summary>A wide jar with cords around it, and a board and a stone on top.</summary>
    private static void Lidded(Sculptor s)
    {
        s.Ink(0xA8584C, 0x6C3440).Lathe(30, (.3f, 0), (.5f, .24f), (.54f, .46f), (.48f, .7f), (.4f, .78f), (.4f, .84f), (0, .84f));
        // The radii follow the belly, which is about .51 and .5 wide at these heights. The cords
        // lie half sunk in it, so a change to the profile needs new radii here.
        foreach (var (height, radius) in new[] { (.3f, .525f), (.62f, .515f) })
            s.Ink(0xE3C48C, 0xA88450).At(0, height, 0).Ring(radius, .028f, 30);
        s.Ink(0xD09A5C, WoodShade).At(0, .87f, 0).Turn(0, 20, 0).Lathe(16, (.47f, 0), (.47f, .06f), (0, .06f))
            .Ink(Rock, RockShade).Carved(stone => stone.At(.06f, .95f, -.04f).Size(1.2f, .6f, 1).Ball(.17f, 7, 5));
    }

    /// <summary>A broken jar with flowers in it.</summary>
    private static void Planted(Sculptor s)
    {
        // Points below .6 stay put, so just the upper edge at .68 is bent, by up to .1. The factor
        // 2.5 is not a whole number, so the wave doesn't meet itself: where the angle jumps from
        // 180 to -180 degrees it goes from +.1 to -.1, a sharp step that suits a broken rim.
        s.Bent(pot => pot.Ink(Clay, ClayShade).Lathe(30, (.24f, 0), (.44f, .3f), (.48f, .52f), (.44f, .68f), (.36f, .68f))
                .Ink(DarkWood, DarkWood).Lathe(20, (.4f, .6f), (0, .6f)),
            at => at.Y < .6f ? at : at with { Y = at.Y + .1f * MathF.Sin(MathF.Atan2(at.Z, at.X) * 2.5f) });
        s.Painted(band => band.Ink(0x7CA8E8, 0x7CA8E8).Lathe(30, (.466f, .36f), (.49f, .5f)));
        foreach (var at in Strew.Disc(6, .32f))
            s.Ink(at.Index % 2 == 0 ? 0x6CC25Au : 0x4CA450u, 0x2C7848).At(at.X, .72f, at.Z).Size(1, .9f, 1).Ball(.19f, 8, 5)
                .Painted(bloom => bloom.Ink(at.Index % 2 == 0 ? 0xFFD85Cu : 0xFF94BCu, 0xE0A0B8)
                    .At(at.X + .04f, .87f, at.Z - .07f).Ball(.06f, 7, 4));
    }

    /// <summary>
    /// Builds one of the six variants, chosen by the seed. Seeds 3 and 6 have broken stakes and a
    /// steep beam, 2 and 5 carry shields, and 4 is overgrown, while 1 has just the stakes and the
    /// beam.
    /// </summary>
    private static Model Palisade(int seed) => new("Palisade", s =>
    {
        foreach (var at in Strew.Rows(5, 2))
        {
            // A palisade has ten stakes, so a step of 13 per seed gives it numbers that no other
            // variant uses, such as 13 to 22 for seed 1 and 26 to 35 for seed 2.
            var luck = Strew.Luck(at.Index + seed * 13);
            // The pattern covers both 1 and 2 before the && applies, so stakes break in seeds 3
            // and 6 alone. There it hits the second and third stake of both rows.
            var isBroken = seed % 3 == 0 && at.Index % 5 is 1 or 2;
            // Height of the stake without its tip. A whole stake in the back row with a Luck of .5
            // gets .22 + .16 + .08 = .46, and its tip adds another .46. A broken one stays between
            // .1 and .3 and gets a stump of .1.
            var height = isBroken ? .1f + .2f * luck : .22f + .32f * luck + (at.Z > 0 ? .08f : 0);
            // The colour takes its Luck from another number than the height, so tall stakes don't
            // all share one colour.
            s.Ink(Strew.Luck(at.Index * 3 + seed) switch { > .66f => 0xB4824E, > .33f => 0x9A643A, _ => 0x845230 }, DarkWood)
                .Carved(stake => stake.At(at.X, 0, at.Z * .6f).Turn(at.Z * 34, 0, luck * 16 - 8)
                    .Lathe(5, (.21f, -.1f), (.2f, height)).Ink(0xE3B77C, WoodShade)
                    .Lathe(5, (.2f, height), (0, height + (isBroken ? .1f : .46f))));
        }
        s.Ink(WoodShade, DarkWood).At(0, .3f, 0).Turn(0, 0, seed % 3 == 0 ? 7 : seed - 3).Box(2.04f, .24f, .5f, .1f);
        // One shield leans on the front and one on the back, with swapped colours and opposite
        // tilts. Seed 2 puts the front one at x = -.4, and seed 5 puts it at .5.
        if (seed is 2 or 5)
        {
            Shield(s, seed * .3f - 1, .42f, -.62f, -52, seed == 2 ? DeadCloth : 0xC88C4A);
            Shield(s, 1 - seed * .3f, .42f, .62f, 52, seed == 2 ? 0xC88C4Au : DeadCloth);
        }
        // What follows is for seed 4. Parts meant for other variants have to go before this
        // return.
        if (seed != 4)
            return;
        foreach (var at in Strew.Disc(6, .85f))
            s.Ink(at.Index % 2 == 0 ? 0x6CC25Au : 0x54AC50u, 0x2C7848).At(at.X, .3f + .3f * at.Luck, at.Z * .7f).Size(1.1f, .8f, 1)
                .Ball(.34f, 8, 5, .2f).Painted(bloom => bloom.Ink(White, 0xF4E8F4).At(at.X + .05f, .62f + .3f * at.Luck, at.Z * .7f - .12f)
                    .Lathe(5, (.1f, 0), (0, .06f)));
    }) { HasSpot = false };

    /// <summary>
    /// Builds a fence of one plank and one post with two shields. The seed from 1 to 5 sets the
    /// tilts: the plank goes from -2 to 2 degrees and the post from -5 to 7. It also picks the
    /// extras, a skull on the post for 2 and a stick with red for 5.
    /// </summary>
    private static Model ShieldFence(int seed, uint left, uint right) => new("ShieldFence", s =>
    {
        s.Ink(seed % 2 == 0 ? 0xB07A46u : Wood, DarkWood).At(0, .36f, .1f).Turn(0, 0, seed - 3).Box(2.04f, .5f, .12f, .03f)
            .At(-1, .42f, .1f).Turn(0, 0, seed * 3 - 8).Box(.24f, .82f + seed % 3 * .1f, .24f, .05f);
        if (seed == 2)
            s.Placed(-1, .98f, .08f, .62f, GraveModels.Skull);
        if (seed == 5)
            s.Ink(Cream, WoodShade).At(.1f, .62f, -.4f).Turn(-58, 20, 0).Lathe(5, (.035f, -.3f), (.035f, .45f))
                .Ink(Red, DeepRed).Box(.2f, .22f, .04f, 0);
        Shield(s, -.48f, .42f + seed % 2 * .05f, -.08f, -68, left);
        // In variant 4 the right shield has come off: it lies low and in front, with a lean of
        // -16, which is nearly flat.
        if (seed == 4)
            Shield(s, .5f, .16f, -.5f, -16, right);
        else
            Shield(s, .48f, .42f - seed % 2 * .04f, -.08f, -68, right);
    }) { StandsOut = true };

    /// <summary>
    /// The shield is turned around the y axis, so with a lean of 0 it faces upwards, and about -90
    /// would stand it upright facing the front. Board, rim and boss share the one position and tilt
    /// set at the start.
    /// </summary>
    private static void Shield(Sculptor s, float x, float y, float z, float lean, uint ink) => s
        .Ink(ink, ink).At(x, y, z).Turn(lean, 0, 0).Lathe(28, (.37f, .05f), (0, .1f))
        .Ink(IronShade, Socket).Lathe(28, (.46f, -.04f), (.42f, .08f), (.36f, .04f)).Ink(Iron, IronShade).Lathe(7, (.14f, .06f), (0, .2f));

    /// <summary>
    /// Builds a wall of two layers, six stones below and two above, which overlap in height. Seeds
    /// are multiplied by 9 for the colours, more than the six stones, so that the variants use
    /// separate numbers.
    /// </summary>
    private static Model Wall(int seed, uint petals) => new("Drystone", s =>
    {
        s.Carved(stones =>
        {
            foreach (var at in Strew.Rows(3, 2))
                stones.Ink(Strew.Luck(at.Index + seed * 9) > .5f ? 0xBCBCBCu : 0xA4A8B4u, 0x585C78).At(at.X, .2f, at.Z * .82f)
                    .Turn(0, Strew.Luck(at.Index + seed) * 24 - 12, 0).Box(.66f, .5f, .86f, .13f);
            // One of the two upper stones is lighter: the second for odd seeds and the first for
            // even ones.
            foreach (var at in Strew.Rows(2, 1))
                stones.Ink(at.Index == seed % 2 ? 0xD4D0C8u : 0xC0C0C0u, 0x84889C)
                    .At(at.X, .6f, 0).Turn(0, Strew.Luck(at.Index + seed * 3) * 36 - 18, 3).Box(.92f, .36f, .95f, .13f);
        });
        if (petals == 0)
            return;
        foreach (var at in Strew.Disc(3, .4f))
        {
            // Seed 1 shifts the plants by -.45 and seed 2 by .45, so the two flowering walls bloom
            // on opposite sides.
            var (x, z) = (at.X + (seed - 1.5f) * .9f, at.Z - .2f);
            s.Ink(0x6CC25A, 0x3A9150).At(x, .62f, z).Size(1, .75f, 1).Ball(.36f, 8, 5, .25f);
            s.Painted(bloom => bloom.Ink(petals, petals).At(x + .08f, .86f, z - .12f).Lathe(5, (.12f, 0), (0, .07f)));
        }
    }) { HasSpot = false };

    /// <summary>
    /// Builds a field of six bushes with four flower spikes on each. The spikes tilt by 14 degrees
    /// in the direction of their own Turn, so they spread out. Lavender and Poppies differ in
    /// nothing but their name and two colours.
    /// </summary>
    private static Model Blooms(string name, uint light, uint dark) => Field(name, s =>
    {
        foreach (var at in Strew.Rows(3, 2))
        {
            s.Ink(0x6CB25A, 0x3A8150).At(at.X, 0, at.Z).Lathe(7, (.44f, 0), (.36f, .3f), (0, .42f));
            foreach (var stalk in Strew.Disc(4, .28f))
                s.Ink(light, dark).At(at.X + stalk.X, .3f, at.Z + stalk.Z).Turn(14, stalk.Turn, 0)
                    .Lathe(4, (.06f, 0), (.14f, .16f), (0, .38f));
        }
    });

    /// <summary>
    /// Gives the crops their common settings: they sway and have neither outline nor spot. A new
    /// crop should be made through here to match the others.
    /// </summary>
    private static Model Field(string name, Action<Sculptor> sculpt)
        => new(name, sculpt) { HasOutline = false, HasSpot = false, Sway = .16f };
}
