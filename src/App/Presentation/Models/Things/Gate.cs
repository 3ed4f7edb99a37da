using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// Two stone posts beside an opening of 4 units. The bars fall into it, and sink into the ground when it opens.
public static class Gate
{
    public static readonly Model Frame = new("Gate", s =>
    {
        s.Both(post =>
        {
            post.Ink(0xA09AB4, RockShade).At(1.86f, .12f, 0).Box(.92f, .26f, .92f, .07f);
            post.Carved(stones => stones.Ink(Rock, RockShade).At(1.86f, .52f, 0).Turn(0, 12, 0).Box(.76f, .6f, .78f, .1f)
                .Ink(0xC8C6D2, RockShade).At(1.87f, 1.04f, 0).Turn(0, -9, 2).Box(.66f, .5f, .7f, .1f)
                .Ink(Rock, RockShade).At(1.85f, 1.48f, 0).Turn(0, 15, -2).Box(.6f, .44f, .62f, .1f));
            post.Ink(0xDCD8E0, 0x9A94AE).At(1.86f, 1.8f, 0).Box(.88f, .2f, .88f, .07f);
            post.Painted(sign => sign.Ink(Gold, GoldShade).At(1.86f, 1.03f, -.37f).Turn(0, -9, 45).Box(.24f, .24f, .06f, .02f));
            post.Ink(0x6A6284, 0x3E3658).At(1.86f, 1.86f, 0).Lathe(12, (.2f, 0), (.36f, .2f), (.37f, .28f), (.27f, .28f), (0, .16f))
                .Ink(Gold, GoldShade).At(1.86f, 2.12f, 0).Ring(.34f, .05f, 12);
        });
    }) { HasSpot = false };

    public static readonly Model Bars = new("GateBars", s =>
    {
        for (var i = -3; i <= 3; i++)
        {
            var height = 1.3f - .05f * Math.Abs(i);
            s.Ink(i % 2 == 0 ? 0xC08048u : 0xA86C3Cu, DarkWood).At(i * .43f, height / 2, 0).Turn(0, i * 5, 0).Box(.36f, height, .24f, .05f)
                .Ink(0xE4B070, 0xB07440).At(i * .43f, height, 0).Turn(0, 45 + i * 5, 0).Lathe(4, (.2f, 0), (0, .3f));
        }
        foreach (var height in new[] { .34f, .98f })
        {
            s.Ink(Iron, IronShade).At(0, height, -.15f).Box(3.05f, .17f, .1f, .03f);
            s.Painted(nails => nails.Both(nail => nail.Ink(Steel, Iron).At(.43f, height, -.21f).Ball(.05f, 6, 4)
                .At(.86f, height, -.21f).Ball(.05f, 6, 4).At(1.29f, height, -.21f).Ball(.05f, 6, 4)));
        }
        s.Ink(0x6A6284, 0x3E3658).At(0, .68f, -.2f).Turn(0, 0, 45).Box(.62f, .62f, .12f, .04f)
            .Ink(Gold, GoldShade).At(0, .68f, -.26f).Turn(0, 0, 45).Box(.42f, .42f, .12f, .04f);
    }) { HasSpot = false, StandsOut = true };

    /// The flames on the posts. Tinted to show whether the gate is open.
    public static readonly Model Lights = new("GateLights", s => s.Both(post => post
        .Glow(0xE8D0C0).At(1.86f, 2.06f, 0).Lathe(9, (.16f, 0), (.25f, .12f), (.15f, .34f), (0, .66f))
        .Glow(White).At(1.86f, 2.1f, -.1f).Lathe(8, (.1f, 0), (.17f, .1f), (.09f, .22f), (0, .4f))))
    {
        HasSpot = false,
    };
}
