/*
 * Builds the trees, from those with a thin trunk to the wide one that takes four cells. Trunks are
 * lathed profiles and crowns are clusters of squashed balls in several greens over a common shade.
 * Trunk, Crown and Clouded hold the parts that several trees share, and FruitTree makes the small
 * orchard trees from a set of tones and a fruit colour. The internal methods draw into a Sculptor
 * they are given, so their shapes can be built outside the models here.
 */
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

public static class Trees
{
    /// <summary>A crown of five clouds with red apples in it.</summary>
    public static readonly Model Apple = new("AppleTree", s =>
    {
        Trunk(s);
        Crown(s, 0x2C7A4A);
        s.Ink(0xF0503C, 0xA82836);
        // Placed by hand on the surface of the balls in Crown, nearly all on the -z side. If Crown
        // changes, the apples may sink in or float.
        foreach (var (x, y, z) in new[]
        {
            (-.62f, 2.2f, -.78f), (.2f, 2.0f, -1.02f), (.92f, 2.3f, -.42f), (-.1f, 2.9f, -.72f),
            (.5f, 2.75f, -.72f), (-1.05f, 2.55f, -.1f), (1.0f, 1.95f, .2f),
        })
            s.At(x, y, z).Ball(.12f, 9, 6);
    }) { Sway = .02f };

    public static readonly Model Green = new("Tree", s =>
    {
        Trunk(s);
        Crown(s, 0x256B45);
    }) { Sway = .02f };

    public static readonly Model Blossom = new("BlossomTree", s => Clouded(s, 0xFFD4E4, 0xFFB4D0, 0xC8709C)) { Sway = .02f };

    public static readonly Model Golden = new("GoldenTree", GoldenParts) { Sway = .02f };

    /// <summary>Apple trees that are small enough to fight around: darker than the grass with fruit, or in bloom.</summary>
    public static readonly Model[] Orchard =
    [
        FruitTree(new Tones(0x58B050, 0x3C9450, 0x1C5C48), 0xF0503C), FruitTree(new Tones(0x68B44C, 0x489848, 0x1C5C48), 0xFFC84A),
        FruitTree(new Tones(0xF4C4D8, 0xE8A4C4, 0xA85C90), 0xFFFFFF),
    ];

    /// <summary>A broken trunk, as wide as a cell and higher than a hero.</summary>
    public static readonly Model Broken = new("BrokenTree", BrokenTrunk) { StandsOut = true };

    internal static void GoldenParts(Sculptor s) => Clouded(s, 0xFFD060, 0xF5A040, 0xB8583C);

    internal static void BrokenTrunk(Sculptor s)
    {
        // Bark and hollow share the rim (.72, 1.8). The bend moves only points from 1.7 up and
        // depends on x and z alone, so both rims get the same height and stay joined. The sine
        // makes splinters, and .35 * X slants the break: at x = .72, z = 0 the height is 1.75 +
        // .25 = 2.
        s.Bent(
            wood => wood.Ink(0xA86C3E, 0x5F3828).Lathe(14, (1.05f, -.05f), (.84f, .18f), (.72f, .6f), (.66f, 1.3f), (.72f, 1.8f))
                .Ink(0xF0CF98, 0xB97F48).Lathe(14, (.72f, 1.8f), (.5f, 1.42f), (0, 1.3f)),
            at => at.Y < 1.7f ? at : at with { Y = 1.75f + .3f * MathF.Sin(MathF.Atan2(at.Z, at.X) * 5.3f) + .35f * at.X });
        s.Ink(0x7CC24A, 0x4F9B58).At(-.3f, .3f, -.62f).Size(1, .6f, .6f).Ball(.42f, 9, 5)
            .At(.7f, 1.25f, -.2f).Ball(.26f, 9, 5).At(.86f, 1.42f, -.05f).Ball(.2f, 8, 5);
    }

    /// <summary>Fills a square of four cells. It is low for its width, so that it hides little.</summary>
    internal static void GrandAppleTree(Sculptor s)
    {
        s.Ink(0x9A6238, 0x6B3F2C).Lathe(13, (2, 0), (1.3f, .22f), (.92f, .8f), (1, 1.6f));
        // The roots keep the trunk's ink, so they must be drawn before the leaves change it.
        foreach (var at in Strew.Ring(6, 1.25f, .4f))
            s.At(at.X, .12f, at.Z).Turn(0, at.Turn, 0).Size(.5f, .5f, 1.5f).Ball(.5f, 9, 5);
        // Each later ball is .11 lower, from 2.45 down to 1.57, which rounds the crown off. The
        // first three are lighter.
        foreach (var at in Strew.Disc(9, 1.35f))
            s.Ink(at.Index < 3 ? 0x7CC858u : 0x4CA452u, 0x1C5C48)
                .At(at.X, 2.45f - at.Index * .11f, at.Z - .1f).Size(1, .72f, 1).Ball(1.05f, 12, 8, .1f);
        // The apples sink in the same way, .1 per index, to follow the crown's slope.
        foreach (var at in Strew.Disc(17, 1.95f))
            s.Ink(0xF0503C).At(at.X, 3.25f - at.Index * .1f, at.Z - .2f).Ball(.2f, 9, 6);
    }

    /// <summary>
    /// Leaves and fruit drop with their index like those of the large tree: the five balls from
    /// 1.78 to 1.38, the eight fruits from 2.3 to 1.67. Change the two slopes together, or fruit
    /// leaves the crown.
    /// </summary>
    private static Model FruitTree(Tones leaves, uint fruit) => new("OrchardTree", s =>
    {
        s.Ink(0x9A6238, 0x6B3F2C).Lathe(9, (.8f, 0), (.48f, .22f), (.36f, .8f), (.42f, 1.5f));
        foreach (var at in Strew.Disc(5, .62f))
            s.Ink(at.Index < 2 ? leaves.Light : leaves.Base, leaves.Shade)
                .At(at.X, 1.78f - at.Index * .1f, at.Z + .1f).Size(1, .84f, 1).Ball(.62f, 10, 7);
        foreach (var at in Strew.Disc(8, 1.02f))
            s.Ink(fruit).At(at.X, 2.3f - at.Index * .09f, at.Z).Ball(.14f, 8, 5);
    }) { Sway = .02f, StandsOut = true };

    /// <summary>
    /// A looser crown of six balls, each .16 lower than the last. The light colour goes to the
    /// first two, which are the highest.
    /// </summary>
    private static void Clouded(Sculptor s, uint light, uint leaves, uint shade)
    {
        Trunk(s);
        foreach (var at in Strew.Disc(6, .95f))
            s.Ink(at.Index < 2 ? light : leaves, shade).At(at.X, 2.8f - at.Index * .16f, at.Z).Size(1, .84f, 1).Ball(.76f, 11, 7, .12f);
    }

    /// <summary>
    /// The profile starts below the ground, so no gap shows at the foot. Its top at 1.7 is left
    /// open, and the second shape is a side branch tilted 46 degrees.
    /// </summary>
    private static void Trunk(Sculptor s) => s.Ink(0x9A6238, 0x6B3F2C)
        .Lathe(9, (0, -.1f), (.46f, -.08f), (.28f, .16f), (.21f, .8f), (.18f, 1.7f))
        .At(.1f, 1.1f, -.05f).Turn(0, 0, -46).Lathe(7, (.1f, 0), (.07f, .7f));

    /// <summary>
    /// The shade is the caller's, the leaf colours are fixed here. Turning each ball by its x
    /// varies the facets.
    /// </summary>
    private static void Crown(Sculptor s, uint shade)
    {
        foreach (var (x, y, z, radius, leaves) in new[]
        {
            (0f, 2.3f, 0f, 1.05f, 0x58B84Cu), (.76f, 2.05f, .3f, .7f, 0x4CA849u), (-.74f, 2.1f, .2f, .72f, 0x50B04Bu),
            (.08f, 1.95f, -.62f, .7f, 0x66C353u), (-.06f, 2.05f, .7f, .72f, 0x42A048u), (.12f, 3.02f, .04f, .72f, 0x7DD25Bu),
        })
            s.Ink(leaves, shade).At(x, y, z).Turn(0, x * 90, 0).Size(1, .84f, 1).Ball(radius, 12, 8, .12f);
    }
}
