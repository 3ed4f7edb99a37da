using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// The walls, fields and belongings of the meadow's farmers. Each fills one cell.
public static class MeadowModels
{
    internal const uint Hay = 0xF5D468, HayShade = 0xC2923C, Clay = 0xE08A58, ClayShade = 0x9E4E3A;

    public static readonly Model[] Drystone = [Wall(1, White), Wall(2, 0xFFA9CC), Wall(3, 0)];

    public static readonly Model Bales = new("Bales", s =>
    {
        foreach (var (x, z, turn) in new[] { (-.46f, .1f, 8), (.48f, -.1f, -10) })
            s.Ink(Hay, HayShade).At(x, .36f, z).Turn(0, turn, 0).Box(.84f, .72f, 1.45f, .14f)
                .Ink(Red, DeepRed).Box(.88f, .76f, .1f, .04f);
    });

    public static readonly Model Wheat = Field("Wheat", s =>
    {
        s.Ink(0xC89C44, 0xB08838).Lay(0, new(-1, -1), new(1, -1), new(1, 1), new(-1, 1));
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
            foreach (var at in Strew.Disc(6, .32f))
                s.Ink(0xF0503C, 0xA82836).At(x + at.X, .68f - at.Index * .025f, z + at.Z).Ball(.16f, 7, 5);
        }
    });

    public static readonly Model Palisade = new("Palisade", s =>
    {
        foreach (var at in Strew.Rows(5, 2))
        {
            var height = .42f + .14f * at.Luck + (at.Z > 0 ? .08f : 0);
            s.Ink(at.Luck > .5f ? 0xA86F40u : 0x8E582Eu, DarkWood).Carved(stake => stake.At(at.X, 0, at.Z * .6f)
                .Turn(at.Z * 34, 0, at.Luck * 10 - 5).Lathe(5, (.2f, -.1f), (.19f, height))
                .Ink(0xE3B77C, WoodShade).Lathe(5, (.19f, height), (0, height + .46f)));
        }
        s.Ink(WoodShade, DarkWood).At(0, .3f, 0).Box(2.04f, .26f, .5f, .1f);
    }) { HasSpot = false };

    /// A fence hung with round shields.
    public static readonly Model ShieldFence = new("ShieldFence", s =>
    {
        s.Ink(Wood, DarkWood).At(0, .36f, .1f).Box(2.04f, .5f, .12f, .03f).At(-1, .42f, .1f).Box(.22f, .86f, .22f, .05f);
        foreach (var (x, ink) in new[] { (-.48f, DeadCloth), (.48f, 0xD8B888u) })
            s.Ink(ink, ink).At(x, .42f, -.08f).Turn(-68, 0, 0).Lathe(28, (.37f, .05f), (0, .1f))
                .Ink(IronShade, Socket).Lathe(28, (.46f, -.04f), (.42f, .08f), (.36f, .04f))
                .Ink(Iron, IronShade).Lathe(7, (.14f, .06f), (0, .2f));
    });

    public static readonly Model[] Jars =
    [
        new("Jar", s => s.Placed(0, 0, 0, 1.9f, jar => Jar(jar, Cream, sides: 30))),
        new("Jar", s => s.Placed(0, 0, 0, 1.8f, jar => Jar(jar, Turquoise, sides: 30))),
    ];

    public static readonly Model Pots = new("Pots", s =>
    {
        foreach (var at in Strew.Disc(4, .68f))
            s.Placed(at.X, 0, at.Z, .6f + .35f * at.Luck, jar => Jar(jar, at.Index % 2 == 0 ? Cream : Turquoise));
    });

    public static readonly Model StoneFrog = new("StoneFrog", Frog);

    internal static void Frog(Sculptor s)
    {
        s.Ink(Rock, RockShade).At(0, .2f, 0).Box(1.7f, .4f, 1.7f, .1f);
        s.Ink(0xA8C8A8, 0x5F8878).At(0, .95f, 0).Size(1, .82f, .95f).Ball(.76f, 12, 8);
        s.Both(side => side.Ink(0xA8C8A8, 0x5F8878).At(.4f, 1.52f, -.25f).Ball(.27f).At(.62f, .62f, .1f).Size(.7f, .8f, 1.2f).Ball(.4f)
            .At(.36f, .46f, -.62f).Size(1, .5f, 1).Ball(.22f).Ink(Eye, Eye).At(.41f, 1.62f, -.45f).Ball(.1f, 7, 5));
        s.Painted(mouth =>
            mouth.Ink(Eye, Eye).At(0, 0, 0).Tube(4, (-.48f, 1.2f, -.5f, .03f), (0, 1.1f, -.72f, .035f), (.48f, 1.2f, -.5f, .03f)));
    }

    /// One unit high. One that is placed much larger needs more sides.
    internal static void Jar(Sculptor s, uint glaze, int sides = 12) => s
        .Ink(Clay, ClayShade).Lathe(sides, (.24f, 0), (.44f, .3f), (.48f, .55f), (.36f, .8f), (.22f, .88f), (.28f, 1), (.2f, 1))
        .Ink(DarkWood, DarkWood).Lathe(sides, (.2f, 1), (0, .9f))
        .Painted(band => band.Ink(glaze, glaze).Lathe(sides, (.49f, .54f), (.43f, .68f)));

    private static Model Wall(int seed, uint petals) => new("Drystone", s =>
    {
        s.Carved(stones =>
        {
            foreach (var at in Strew.Rows(3, 2))
                stones.Ink(Strew.Luck(at.Index + seed * 9) > .5f ? 0xBCBCBCu : 0xA4A8B4u, 0x585C78).At(at.X, .2f, at.Z * .82f)
                    .Turn(0, Strew.Luck(at.Index + seed) * 24 - 12, 0).Box(.66f, .5f, .86f, .13f);
            foreach (var at in Strew.Rows(2, 1))
                stones.Ink(at.Index == seed % 2 ? 0xD4D0C8u : 0xC0C0C0u, 0x84889C)
                    .At(at.X, .6f, 0).Turn(0, Strew.Luck(at.Index + seed * 3) * 36 - 18, 3).Box(.92f, .36f, .95f, .13f);
        });
        if (petals == 0)
            return;
        foreach (var at in Strew.Disc(3, .4f))
        {
            var (x, z) = (at.X + (seed - 1.5f) * .9f, at.Z - .2f);
            s.Ink(0x6CC25A, 0x3A9150).At(x, .62f, z).Size(1, .75f, 1).Ball(.36f, 8, 5, .25f);
            s.Painted(bloom => bloom.Ink(petals, petals).At(x + .08f, .86f, z - .12f).Lathe(5, (.12f, 0), (0, .07f)));
        }
    }) { HasSpot = false };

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

    private static Model Field(string name, Action<Sculptor> sculpt)
        => new(name, sculpt) { HasOutline = false, HasSpot = false, Sway = .16f };
}
