using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;
using static Cairnfall.App.Presentation.Piece;

namespace Cairnfall.App.Presentation;

// Creatures, and things of the hills.
internal static partial class Pieces
{
    public static readonly Piece Enemy = Sculpted(s => Skull(s.Ink(0xC9A8F0, DeadCloth)
        .Both(horn => horn.Tube(8, (.55f, .45f, 0, .2f), (.92f, .66f, 0, .16f), (.94f, 1.12f, 0, .03f))), DeadEye));

    /// <summary>A skull with the heroes' turquoise cloth.</summary>
    public static readonly Piece Helper = Sculpted(s => Skull(s, Spirit).Ink(0x45D8C4, DeepTurquoise)
        .At(0, .14f, 0).Turn(0, 0, 8).Size(1.05f, .95f, .98f).Ball(.86f, 24, 8, from: .58f)
        .At(.92f, .52f, 0).Ball(.15f).At(1.1f, .72f, 0).Turn(0, 0, -40).Size(.6f, 1, .4f).Ball(.26f)
        .At(1.12f, .32f, 0).Turn(0, 0, 50).Size(.6f, 1, .4f).Ball(.24f));

    public static readonly Piece Hourglass = Sculpted(s => s
        .Glow(0xCFF1FF, .5f).Size(1, 1, .5f)
        .Lathe(20, (.5f, -.8f), (.56f, -.55f), (.4f, -.22f), (.12f, 0), (.4f, .22f), (.56f, .55f), (.5f, .8f))
        .Painted(sand => sand.Ink(0xFFD65A, 0xF29A2E).At(0, 0, -.3f).Size(1, 1, .2f)
            .Lathe(16, (0, -.78f), (.46f, -.76f), (.44f, -.6f), (.04f, -.34f), (.03f, .04f), (.3f, .24f), (.4f, .42f), (0, .42f)))
        .Ink(0xD89A58, WoodShade).At(0, .88f, 0).Box(1.44f, .24f, .8f, .11f, steps: 3)
        .At(0, -.88f, 0).Box(1.44f, .24f, .8f, .11f, steps: 3));

    public static readonly Piece Coin = Sculpted(s => s
        .Ink(0xFFDD6B, GoldShade).Size(1, 1, .2f).Ball(.9f, 20, 12).At(0, 0, -.05f).Turn(90, 0, 0).Ring(.88f, .14f, 20)
        .Painted(face => face.Glow(0xFFF3B8, .6f).At(0, 0, -.2f).Turn(0, 0, 45).Box(.62f, .62f, .1f, .05f)));

    public static readonly Piece Energy = Sculpted(s => s
        .Glow(0x3FA6EA, .6f).Turn(90, 0, 0).Ring(.72f, .11f, 24)
        .Ink(0xD8FAFF, 0x3FB4F0).At(0, 0, -.3f).Turn(0, 20, 0).Carved(gem => gem.Lathe(5, (0, -1), (.56f, 0), (0, 1))));

    public static readonly Piece Snowflake = Sculpted(s =>
    {
        for (var arm = 0; arm < 6; arm++)
        {
            s.Ink(White, 0xBDEEFF).At(0, 0, 0).Turn(0, 0, arm * 60).Tube(8, (0, 0, 0, .12f), (0, .95f, 0, .09f))
                .Tube(8, (0, .5f, 0, .08f), (.25f, .74f, 0, .07f)).Tube(8, (0, .5f, 0, .08f), (-.25f, .74f, 0, .07f));
        }
        s.Ink(0xD8FAFF, 0x3FB4F0).At(0, 0, -.15f).Size(.3f).Carved(gem => gem.Cushion(Contours.Star(3, 1, .01f), .5f, rings: 1));
    });

    public static readonly Piece Cairn = Sculpted(s =>
    {
        foreach (var (x, y, width) in new[] { (0, -.72f, .8f), (.04f, -.26f, .62f), (-.03f, .14f, .46f), (.02f, .47f, .3f) })
            s.Ink(0xE4E0F0, 0x8A84A8).At(x, y, -y * .3f).Turn(0, 0, x * 120).Box(width * 2, .3f + width * .28f, width, .2f, .9f, 3);
    });

    public static readonly Piece Leaf = Sculpted(s => s.Ink(0x8CE05A, 0x2E8E44).At(0, .8f, 0)
        .Cushion(Contours.Mirrored((0, 1, .08f), (.72f, -.2f, 1), (0, -.9f, .1f)), .18f)
        .Painted(rib => rib.Ink(0xD4FF9A, 0x8CE05A).At(0, 0, -.2f).Tube(6, (0, .1f, 0, .06f), (0, 1.4f, 0, .02f))));

    public static readonly Piece Mound = Sculpted(s => s
        .Ink(0xA9744A, DarkWood).Size(1, .5f, .6f).Ball(1, 20, 10, from: .42f)
        .Ink(0xC48A50, WoodShade).At(-.6f, .2f, -.5f).Ball(.17f).At(.5f, .26f, -.5f).Ball(.13f).At(.76f, .06f, -.5f).Ball(.19f));

    /// <summary>Points to the right.</summary>
    public static readonly Piece Thorn = Sculpted(s => s.Ink(0xF4FFC8, 0x7CC24A).Turn(0, 0, -90).Spike(.42f, 1.1f, 10));

    public static readonly Piece SpikeTrap = Sculpted(s =>
    {
        foreach (var (x, lean, length) in new[] { (-.8f, 6, .9f), (-.27f, 0, .4f), (.27f, 0, .4f), (.8f, -6, .9f) })
            s.Ink(White, IronShade).At(x, 0, 0).Turn(0, 0, lean).Spike(.2f, length, 8);
        s.Ink(0xFFB02E, 0xC9761E).At(0, -.08f, 0).Box(2.2f, .26f, .7f, .08f);
        for (var i = -2; i <= 2; i++)
            s.Painted(tooth => tooth.Ink(0x3A2A20).At(i * .42f, -.08f, -.36f).Turn(0, 0, -30).Box(.14f, .22f, .02f, .01f));
    });

    public static readonly Piece Bomb = Sculpted(s => Shine(s
        .Ink(0x6A6488, 0x2F2747).Size(1, 1, .55f).Ball(.8f, 24, 14)
        .Ink(Iron, IronShade).At(0, .8f, 0).Box(.42f, .26f, .4f, .08f)
        .Ink(Cream, Ochre).At(0, 0, 0).Tube(8, (0, .9f, 0, .07f), (.08f, 1.14f, 0, .07f), (.34f, 1.22f, 0, .07f))
        .Glow(0xFFD65A).At(.44f, 1.24f, -.1f).Size(.32f).Cushion(Contours.Star(6, .45f, .05f), .2f), -.36f, .36f));

    public static readonly Piece Bell = Sculpted(s => s
        .Ink(DarkLeather).At(0, -.74f, 0).Ball(.2f, 12, 8)
        .Ink(0xFFE58A, GoldShade).At(0, 0, 0)
        .Lathe(24, (0, -.62f), (.86f, -.62f), (.86f, -.46f), (.62f, -.22f), (.54f, .3f), (.36f, .64f), (0, .74f))
        .At(0, .84f, 0).Turn(90, 0, 0).Ring(.16f, .06f));

    public static readonly Piece Mirror = Sculpted(s => s
        .Ink(0xFFDD6B, GoldShade).Turn(90, 0, 0).Size(.62f, 1, 1).Ring(1, .13f, 32)
        .Ink(0xE6FAFF, 0x7FC4F0).At(0, 0, 0).Size(.6f, 1, .08f).Ball(1, 24, 12)
        .Painted(light => light.Glow(White).At(0, 0, -.1f).Tube(6, (-.3f, .2f, 0, .05f), (.1f, .66f, 0, .05f))
            .Tube(6, (-.1f, -.62f, 0, .035f), (.3f, -.2f, 0, .035f))));

    /// <summary>Crawls to the right.</summary>
    public static readonly Piece Snail = Sculpted(s => s
        .Ink(0xD9F08A, 0x7CB04A).Tube(12, (-1.05f, -.6f, 0, .08f), (-.3f, -.52f, 0, .2f), (.5f, -.48f, 0, .24f), (.8f, .05f, 0, .25f))
        .Tube(6, (.72f, .2f, 0, .05f), (.62f, .56f, 0, .05f)).Tube(6, (.9f, .2f, 0, .05f), (1, .54f, 0, .05f))
        .Ink(White, Cream).At(.6f, .6f, -.1f).Ball(.14f, 12, 8).At(1.02f, .58f, -.1f).Ball(.14f, 12, 8)
        .Painted(eyes => eyes.Ink(Eye, Eye).At(.63f, .58f, -.22f).Ball(.06f).At(1.05f, .56f, -.22f).Ball(.06f))
        .Ink(0xFFB867, 0xD0583F).At(-.2f, .08f, -.2f).Size(1, 1, .5f).Ball(.64f, 24, 14)
        .Painted(coil => coil.Ink(0x9A3A30, 0x9A3A30).At(-.2f, .08f, -.55f).Tube(6, [.. Enumerable.Range(0, 15)
            .Select(i => (MathF.Cos(i * .8f) * i * .036f, MathF.Sin(i * .8f) * i * .036f, 0f, .04f))])));

    public static readonly Piece Sun = Sculpted(s => s
        .Glow(0xFFB02E, .6f).Cushion(Contours.Star(12, .7f, .08f), .1f, 3)
        .Ink(0xFFF3A0, Gold).At(0, 0, -.15f).Size(1, 1, .4f).Ball(.62f, 24, 14));

    public static readonly Piece Hills = Sculpted(s => s
        .Ink(0x6FBF62, 0x33704A).At(.45f, 0, .4f).Size(1, .85f, .4f).Ball(.62f, 24, 10, from: .45f)
        .Ink(0x97DA4F, 0x5E9D3E).At(-.3f, 0, 0).Size(1, .62f, .4f).Ball(.78f, 24, 10, from: .44f));

    public static readonly Piece Daisy = Sculpted(s => s.Ink(White, 0xE0E0F5).Cushion(Contours.Star(7, .45f, 1), .15f)
        .Ink(0xFFE36A, GoldShade).At(0, 0, -.15f).Ball(.3f, 12, 8));

    public static readonly Piece Basket = Sculpted(s =>
    {
        for (var row = 0; row < 4; row++)
            s.Ink(row % 2 == 0 ? 0xE0A868u : Wood, WoodShade).At(0, -row * .19f, row * .05f).Box(2 - row * .17f, .24f, .6f, .12f, steps: 3);
    });

    /// <summary>One half of a heart that is torn down the middle; side is -1 or 1.</summary>
    public static Piece TornHeart(int side) => Sculpted(s =>
    {
        (float X, float Y, float)[] tear = [(0, .5f, .01f), (.14f, .2f, .01f), (-.12f, -.08f, .01f), (.1f, -.4f, .01f), (0, -.98f, .01f)];
        (float X, float Y, float)[] lobe =
            [(side * .26f, .9f, .01f), (side * .74f, .9f, .01f), (side * 1.02f, .56f, .01f), (side * .94f, .04f, .01f)];
        var corners = side > 0 ? lobe.Concat(Enumerable.Reverse(tear)) : tear.Concat(Enumerable.Reverse(lobe));
        s.Ink(0xFFE0DC, 0xFF5A6A).At(side * .42f, .1f, 0).Carved(paper => paper
            .Cushion(Contours.Of([.. corners.Select(corner => (corner.X - side * .42f, corner.Y - .1f, .01f))]), .3f, rings: 1));
    });

    private static Sculptor Skull(Sculptor s, uint eyes) => s
        .Ink(0xFFF8E4, 0xD2BC98).At(0, .1f, 0).Size(1, .9f, .9f).Ball(.86f, 24, 14)
        .At(0, -.62f, -.2f).Box(.92f, .56f, .8f, .2f, 1.1f, 3)
        .Painted(face => face.Both(side => side
            .Ink(Socket, Socket).At(.34f, -.06f, -.72f).Size(1, 1.1f, .4f).Ball(.24f, 16, 10)
            .At(.14f, -.76f, -.62f).Box(.05f, .24f, .04f, .02f)
            .Glow(eyes).At(.32f, -.06f, -.84f).Ball(.1f, 10, 6))
            .Ink(Socket, Socket).At(0, -.44f, -.72f).Size(1, 1, .3f).Spike(.08f, .16f));
}
