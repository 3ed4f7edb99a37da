using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>
/// Two low stone posts outside an opening of 4 units. Knee-high bars rise in it to close it. All of it is so low that the camera sees the
/// feet of a hero who stands right behind it.
/// </summary>
public static class Gate
{
    /// <summary>From the middle of the opening to the middle of a post. No post reaches into the opening.</summary>
    private const float Post = 2.44f;

    /// <summary>The bars stand on the near side of the gate's collider.</summary>
    private const float Near = -.42f;

    public static readonly Model Frame = new("Gate", s =>
    {
        s.Both(post =>
        {
            post.Ink(0x8A84A2, 0x4E4870).At(Post, -.5f, 0).Box(.72f, 1.1f, .8f, .07f);
            post.Ink(0xA09AB4, RockShade).At(Post, .12f, 0).Box(.8f, .26f, .9f, .07f);
            post.Carved(stones => stones.Ink(Rock, RockShade).At(Post + .01f, .46f, 0).Turn(0, 8, 0).Box(.64f, .5f, .7f, .1f)
                .Ink(0xC8C6D2, RockShade).At(Post, .86f, 0).Turn(0, -7, 2).Box(.58f, .4f, .64f, .1f));
            post.Ink(0xDCD8E0, 0x9A94AE).At(Post, 1.12f, 0).Box(.76f, .18f, .82f, .07f);
            post.Painted(sign => sign.Ink(Gold, GoldShade).At(Post, .66f, -.35f).Turn(0, 0, 45).Box(.24f, .24f, .06f, .02f));
            post.Ink(0x6A6284, 0x3E3658).At(Post, 1.16f, 0).Lathe(12, (.2f, 0), (.32f, .16f), (.33f, .22f), (.25f, .22f), (0, .12f))
                .Ink(Gold, GoldShade).At(Post, 1.37f, 0).Ring(.3f, .05f, 12);
        });
    }) { HasSpot = false };

    public static readonly Model Bars = new("GateBars", s =>
    {
        for (var i = -4; i <= 4; i++)
        {
            var height = .5f - .006f * i * i;
            s.Ink(i % 2 == 0 ? 0xC08048u : 0xA86C3Cu, DarkWood).At(i * .45f, height / 2 - .2f, Near).Turn(0, i * 4, 0)
                .Box(.4f, height + .4f, .28f, .05f)
                .Ink(0xE4B070, 0xB07440).At(i * .45f, height, Near).Turn(0, 45 + i * 4, 0).Lathe(4, (.24f, 0), (0, .2f));
        }
        s.Ink(Iron, IronShade).At(0, .27f, Near - .16f).Box(4.04f, .2f, .12f, .03f);
        s.Painted(nails => nails.Both(nail => nail.Ink(Steel, Iron).At(.68f, .27f, Near - .23f).Ball(.055f, 6, 4)
            .At(1.13f, .27f, Near - .23f).Ball(.055f, 6, 4).At(1.58f, .27f, Near - .23f).Ball(.055f, 6, 4)));
        s.Ink(0x6A6284, 0x3E3658).At(0, .3f, Near - .2f).Turn(0, 0, 45).Box(.52f, .52f, .12f, .04f)
            .Ink(Gold, GoldShade).At(0, .3f, Near - .24f).Turn(0, 0, 45).Box(.34f, .34f, .12f, .04f);
    }) { HasSpot = false, StandsOut = true };

    /// <summary>The flames on the posts. Tinted to show whether the gate is open.</summary>
    public static readonly Model Lights = new("GateLights", s => s.Both(post => post
        .Glow(0xE8D0C0).At(Post, 1.32f, 0).Lathe(9, (.15f, 0), (.23f, .1f), (.14f, .28f), (0, .52f))
        .Glow(White).At(Post, 1.35f, -.1f).Lathe(8, (.1f, 0), (.16f, .08f), (.09f, .18f), (0, .32f))))
    {
        HasSpot = false,
    };
}
