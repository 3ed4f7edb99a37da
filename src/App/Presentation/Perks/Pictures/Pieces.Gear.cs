using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;
using static Cairnfall.App.Presentation.Piece;

namespace Cairnfall.App.Presentation;

// What heroes wear and wield.
internal static partial class Pieces
{
    /// <summary>Points to the right.</summary>
    public static readonly Piece Arrow = Sculpted(s => s
        .Ink(0xE0A868, WoodShade).Tube(8, (-.95f, 0, 0, .07f), (.6f, 0, 0, .07f))
        .Ink(White, SteelShade).At(.66f, 0, -.05f).Turn(0, 0, -90).Size(.36f)
        .Carved(tip => tip.Cushion(Contours.Mirrored((0, 1.2f, .05f), (.8f, -.55f, .05f), (0, -.3f, .05f)), .35f, rings: 1))
        .Ink(0xFF6B6B, Red).At(-.68f, 0, .05f).Turn(0, 0, -90).Size(.32f)
        .Cushion(Contours.Mirrored((0, .9f, .1f), (.85f, .1f, .2f), (.85f, -1.1f, .12f), (0, -.6f, .05f)), .2f, 3));

    /// <summary>Points up.</summary>
    public static readonly Piece Sword = Sculpted(s => s
        .Ink(White, SteelShade).At(0, .3f, 0)
        .Carved(blade => blade.Cushion(Contours.Mirrored((0, .85f, .02f), (.24f, .5f, .02f), (.19f, -.7f, .02f)), .14f, rings: 1))
        .Ink(Leather, DarkLeather).At(0, -.68f, 0).Box(.17f, .44f, .17f, .06f)
        .Ink(0xFFDD6B, GoldShade).At(0, -.42f, -.05f).Box(.84f, .2f, .3f, .09f, steps: 2).At(0, -.94f, 0).Ball(.15f, 12, 8)
        .Ink(0xFF6B6B, Red).At(0, -.42f, -.2f).Ball(.1f));

    /// <summary>The Wizard's rod; its crystal is at the place, its shaft below.</summary>
    public static readonly Piece Rod = Sculpted(s => s
        .Ink(Wood, WoodShade).Tube(8, (0, -1.35f, 0, .1f), (0, -.5f, 0, .13f))
        .Ink(0xFFDD6B, GoldShade).At(0, -.55f, 0).Lathe(12, (0, -.12f), (.17f, -.1f), (.3f, .14f), (0, .14f))
        .Ink(0xD8FAFF, 0x3FB4F0).At(0, 0, 0).Turn(0, 18, 0).Carved(gem => gem.Lathe(6, (0, -.5f), (.36f, -.14f), (.36f, .16f), (0, .58f))));

    /// <summary>Its toe is at the right.</summary>
    public static readonly Piece Boot = Sculpted(s => s
        .Ink(0x4A3348, 0x33243A).At(.12f, -.72f, 0).Box(1.6f, .22f, .86f, .1f, steps: 2)
        .Ink(0xC47C40, 0x8A4E2A).At(-.24f, .05f, 0).Box(.8f, 1.4f, .74f, .3f, 1.05f, 3)
        .At(.32f, -.44f, 0).Size(1.45f, .9f, 1).Ball(.42f, 18, 10, from: .3f)
        .Ink(0xFFF6E0, 0xE0C8A0).At(-.24f, .66f, 0).Box(1.06f, .38f, .96f, .17f, steps: 3)
        .Ink(0x6E4327, 0x5A3621).At(-.22f, -.08f, 0).Turn(0, 0, -12).Box(.88f, .17f, .82f, .08f, steps: 2)
        .Ink(0xFFDD6B, GoldShade).At(-.2f, -.08f, -.42f).Turn(0, 0, -12).Box(.27f, .27f, .1f, .05f)).Turned(14, 10);

    /// <summary>Grows from the place to the upper left.</summary>
    public static readonly Piece Wing = Sculpted(s =>
    {
        foreach (var (roll, length, z) in new[] { (100, .62f, .2f), (74, .82f, .1f), (48, 1.05f, 0), (24, 1.2f, -.1f) })
        {
            var (sine, cosine) = MathF.SinCos(Angles.Radians(roll));
            s.Ink(White, 0xC4D8F5).At(-sine * length / 2, cosine * length / 2, z).Turn(0, 0, roll)
                .Size(.36f, length, .2f).Ball(.55f, 14, 10);
        }
    });

    public static readonly Piece Feather = Sculpted(s => s
        .Ink(White, 0xFFD65A).At(0, .2f, 0).Cushion(Contours.Of((.3f, 1.05f, .2f), (.56f, .5f, .4f), (.2f, .16f, .02f), (.52f, .24f, .1f),
            (.4f, -.2f, .2f), (.14f, -.3f, .02f), (.34f, -.36f, .06f), (0, -.8f, .1f), (-.46f, -.3f, .4f), (-.18f, -.02f, .02f),
            (-.5f, -.02f, .1f), (-.4f, .7f, .5f)), .16f, 2)
        .Ink(0xFFF6E0, Ochre).At(0, 0, -.16f).Tube(8, (.04f, -1.1f, 0, .06f), (-.02f, 0, 0, .05f), (.14f, .9f, 0, .015f)));

    /// <summary>A flexed arm with the fist at the upper right.</summary>
    public static readonly Piece Arm = Sculpted(s => s
        .Ink(0xFFD2A8, SkinShade).Tube(14, (-.7f, -.55f, 0, .36f), (0, -.6f, 0, .36f), (.62f, -.6f, 0, .33f))
        .At(-.18f, -.26f, -.05f).Size(1.1f, 1, .9f).Ball(.48f, 18, 12)
        .At(0, 0, -.1f).Tube(14, (.62f, -.62f, 0, .35f), (.68f, -.1f, 0, .33f), (.56f, .42f, 0, .24f))
        .At(.4f, .72f, -.15f).Turn(0, 0, 20).Box(.8f, .62f, .6f, .26f, steps: 3)
        .At(.14f, .5f, -.42f).Turn(0, 0, 25).Size(1.5f, 1, 1).Ball(.15f, 12, 8)
        .Ink(0xFFDD6B, GoldShade).At(.61f, .2f, -.1f).Turn(0, 0, 14).Box(.68f, .24f, .68f, .11f, steps: 3)
        .Ink(0x5FA5F0, Navy).At(-.84f, -.48f, -.05f).Turn(0, 0, 6).Box(.42f, .98f, .95f, .19f, steps: 3));

    public static readonly Piece
        BlueShield = ShieldOf(0x5FA5F0, Navy, 0xFFDD6B, GoldShade),
        StoneShield = ShieldOf(0xB2B6C4, RockShade, Steel, Iron);

    public static Piece ShieldOf(uint color, uint shade, uint rim, uint rimShade) => Sculpted(s =>
    {
        var contour = Contours.Mirrored((0, 1, .1f), (.4f, .8f, .3f), (.86f, .76f, .1f), (.86f, -.4f, 1), (0, -1.08f, .12f));
        s.Ink(rim, rimShade).Cushion(contour, .18f, 5)
            .Ink(color, shade).At(0, 0, -.16f).Size(.78f).Cushion(contour, .26f, 1.6f)
            .Ink(rim, rimShade).At(0, .02f, -.4f).Size(.4f).Cushion(Contours.Star(4, .45f, .15f), .4f);
    });
}
