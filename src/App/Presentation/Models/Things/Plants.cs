/*
 * Sculpts grass, flowers, mushrooms, ferns and straw out of a few simple shapes, mostly set in
 * rings around the plant's middle. Flower makes the four flowers, which differ only in petal
 * colour, and Stalks is kept apart from the Straw model so that other models can draw the same
 * stalks.
 */
using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The models of low plants, which never block the view.</summary>
public static class Plants
{
    /// <summary>Tinted by the ground: middle grey gives the ground's colour, white a lighter one.</summary>
    public static readonly Model Tuft = new("Tuft", s =>
    {
        // The fixed seed keeps the tuft the same each time it is sculpted.
        var random = new Random(3);
        s.Ink(0xFFFFFF, 0x707070);
        for (var i = 0; i < 6; i++)
        {
            // Six steps of 1.05 radians go once around, and up to one radian of chance breaks the
            // even ring.
            var (sine, cosine) = MathF.SinCos(i * 1.05f + random.NextSingle());
            // The second vector is at right angles to the first on the ground. Its length of .042
            // is half the width of a blade.
            var (outward, aside) = (new Vector3(cosine, 0, sine), new Vector3(-sine, 0, cosine) * .042f);
            var (height, spread) = (.22f + .18f * random.NextSingle(), .07f + .04f * random.NextSingle());
            // A blade leans outward because its tip lies further out than its root: a spread of
            // .07 gives .042 at the root and .154 at the tip.
            var (root, tip) = (outward * spread * .6f, outward * spread * 2.2f + new Vector3(0, height, 0));
            s.Triangle(root - aside, tip, root + aside, 0, 1, 0);
        }
    }) { HasOutline = false, CastsShadow = false };

    public static readonly Model Daisy = Flower(0xFFFFFF), Clover = Flower(0xFF9CC4), Bluebell = Flower(0x9FB4FF);
    public static readonly Model Thistle = Flower(0xC88CE8);

    public static readonly Model Straw = new("Straw", Stalks) { HasOutline = false, CastsShadow = false, Sway = .3f };

    public static readonly Model Glowcap = new("Glowcap", s => s
        .Ink(0xD8F0E8).Lathe(5, (.05f, 0), (.035f, .2f)).Glow(0x7CE8FF, .7f).Lathe(8, (.15f, .18f), (.1f, .29f), (0, .33f)))
    {
        CastsShadow = false,
    };

    public static readonly Model Mushroom = new("Mushroom", s =>
    {
        s.Painted(stalk => stalk.Ink(0xF7E7C4).Lathe(7, (.07f, 0), (.05f, .16f)));
        // The cap spans y .02 to .26, so it hides the stalk's end at .16, and the dots near .25
        // break through its top.
        s.Ink(0xE8505B, 0xA82836).At(0, .14f, 0).Size(1, .8f, 1).Ball(.15f, 10, 6, .5f);
        s.Painted(dots => dots.Ink(0xFFF3D5).At(.05f, .25f, -.06f).Ball(.03f, 5, 3).At(-.07f, .22f, -.03f).Ball(.025f, 5, 3));
    }) { CastsShadow = false };

    /// <summary>Broad leaves that hang over.</summary>
    public static readonly Model Fern = new("Fern", s =>
    {
        for (var i = 0; i < 8; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * .785f);
            // The step of .785 radians equals the 45 degrees of the turn, so each leaf's long side
            // points away from the middle. Odd leaves sit .05 higher, which keeps neighbours
            // apart.
            s.Ink(i % 2 == 0 ? 0x7CCB55u : 0x66B94Fu, 0x3F8F45).At(sine * .17f, .14f + i % 2 * .05f, cosine * .17f)
                .Turn(0, i * 45, 0).Size(.42f, .5f, 1.25f).Ball(.19f, 6, 4, .4f);
        }
    }) { HasOutline = false, CastsShadow = false, Sway = .1f };

    internal static void Stalks(Sculptor s)
    {
        // The tilt grows with the index, 5 degrees a stalk, so that the bundle looks loose: index
        // 2 leans by 18.
        foreach (var at in Strew.Disc(7, .1f))
            s.Ink(0xFFEFB0, 0xB9954A).At(at.X, 0, at.Z).Turn(8 + at.Index * 5, at.Turn, 0).Lathe(3, (.045f, 0), (0, .38f));
    }

    private static Model Flower(uint petals) => new("Flower", s =>
    {
        s.Painted(stalk => stalk.Ink(0x3F8F45).Lathe(4, (.02f, 0), (.016f, .26f)));
        s.Ink(petals);
        // The first shape has five round petals; the second replaces them with a single cone of
        // nearly the same width, .125 against .075 + .058 = .133.
        s.Fine(petal =>
        {
            for (var i = 0; i < 5; i++)
                petal.At(MathF.Cos(i * 1.257f) * .075f, .28f, MathF.Sin(i * 1.257f) * .075f).Size(1, .45f, 1).Ball(.058f, 7, 4);
        }, rough => rough.At(0, .26f, 0).Lathe(5, (.125f, 0), (0, .04f)));
        s.Painted(heart => heart.Ink(0xFFD84A).At(0, .3f, 0).Ball(.042f, 7, 4, .5f));
    }) { CastsShadow = false, Sway = .3f };
}
