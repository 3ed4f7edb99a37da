using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// The models of everything that explodes, and of what is left of it.
public static class Barrels
{
    private const uint Stave = 0xD0583F, StaveShade = 0x8A2B36, Black = 0x565070, Soot = 0x2A2140;

    public static readonly Model Powder = new("Barrel", s =>
    {
        s.Ink(Stave, StaveShade).Lathe(16, (0, 0), (.48f, 0), (.53f, .08f), (.65f, .6f), (.53f, 1.12f), (.48f, 1.2f), (0, 1.16f));
        s.Ink(Iron, IronShade).At(0, .24f, 0).Ring(.575f, .05f, 16).At(0, .98f, 0).Ring(.57f, .05f, 16);
        s.Ink(DarkWood).At(0, 1.2f, 0).Ring(.48f, .055f, 16);
        s.Ink(0xFFC652, 0xE9A53C).At(0, .62f, -.62f).Turn(0, 0, 45).Box(.38f, .38f, .08f, .03f);
        s.Ink(Eye, Eye).At(0, .67f, -.665f).Box(.065f, .2f, .03f, .02f).At(0, .5f, -.665f).Ball(.04f, 6, 4);
        Wick(s, 1.16f);
    });

    public static readonly Model Bomb = new("Bomb", s =>
    {
        s.Ink(Black, Soot).At(0, .42f, 0).Ball(.44f, 14, 9);
        s.Painted(shine => shine.Ink(0xB8B4D4, 0x8E8AAC).At(-.19f, .7f, -.2f).Size(1, .6f, 1).Ball(.11f, 7, 4));
        s.Ink(Red, DeepRed).At(0, .42f, 0).Ring(.43f, .05f);
        Wick(s, .8f);
    });

    /// Marks a plain crate that will explode.
    public static readonly Model Charge = new("Charge", s =>
    {
        s.Ink(Stave, StaveShade).At(0, .6f, 0).Box(1.28f, .26f, 1.28f, .04f);
        Wick(s, 1.12f);
    }) { HasSpot = false };

    /// A boulder with a glowing underside.
    public static readonly Model Meteor = new("Meteor", s =>
    {
        s.Ink(0x6A5A66, 0x3A2A40).Carved(stone => stone.At(0, .7f, 0).Turn(20, 0, 30).Size(1, .9f, 1.1f).Ball(.7f, 7, 5));
        for (var i = 0; i < 6; i++)
            s.Glow(i % 2 == 0 ? 0xFF7A2Eu : 0xFFC652u).At(MathF.Sin(i * 1.05f) * .42f, .46f + i % 3 * .16f, MathF.Cos(i * 1.05f) * .42f)
                .Ball(.36f, 6, 4);
    }) { HasSpot = false };

    public static readonly Model[] Staves = [Debris(1, Stave, .7f), Debris(2, Stave, .7f)];
    public static readonly Model[] Shells = [Debris(3, Black, .26f), Debris(4, Black, .26f)];

    private static void Wick(Sculptor s, float height) => s
        .Ink(0x6A6480, Soot).At(0, height, 0).Lathe(8, (.15f, 0), (.14f, .12f), (0, .12f))
        .Ink(Cream).Tube(5, (0, .1f, 0, .045f), (.04f, .26f, 0, .04f), (.16f, .34f, .02f, .035f));

    private static Model Debris(int seed, uint ink, float length) => new("Debris", s =>
    {
        var random = new Random(seed);
        for (var i = 0; i < 6; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 1.05f + random.NextSingle() * .7f);
            var away = length * (.6f + random.NextSingle());
            s.Ink(i % 3 == 0 ? Black : ink, Soot).At(sine * away, .05f, cosine * away).Turn(4, i * 60 + random.Next(50), 6)
                .Box(.2f, .07f, length * (.6f + .4f * random.NextSingle()), .02f);
        }
        s.Ink(0x7C86A0, Soot).At(.1f, .07f, 0).Turn(6, 0, 4).Ring(length * .6f, .04f, 12);
    }) { CastsShadow = false };
}
