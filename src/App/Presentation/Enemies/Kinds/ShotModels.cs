using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>What enemies throw and spit. Each flies along its forward axis.</summary>
internal static class ShotModels
{
    public static readonly Model
        CandleFire = Fire("CandleFire", 1),
        Bolt = new("Bolt", s => s
            .Ink(0x6E4327, DarkWood).Turn(90, 0, 0).Lathe(6, (0, -.4f), (.05f, -.38f), (.05f, .3f), (0, .31f))
            .Glow(0xFFE14D).At(0, 0, .28f).Turn(90, 0, 0).Spike(.12f, .34f, 4)),
        Pot = new("Pot", s => BallisticMan.Pot(s.Turn(-50, 0, 0).Size(1.35f))),
        Wail = new("Wail", s =>
        {
            s.Glow(0xA468F0, .8f).Ball(.28f, 13, 8).Tube(8, (0, 0, -.05f, .25f), (.08f, 0, -.45f, .15f), (-.06f, 0, -.85f, .01f));
            s.Painted(face => face.Glow(White).Both(eye => eye.At(.11f, .2f, .14f).Ball(.075f, 8, 5)));
        }),
        // Lies flat; it is spun about the upright axis.
        Axe = new("StoneAxe", s =>
        {
            s.Ink(Wood, DarkWood).Tube(7, (0, 0, -.62f, .08f), (.03f, 0, 0, .065f), (0, 0, .56f, .075f));
            s.Both(side => side.Ink(0xE6EAF4, Rock).Carved(blade => blade
                .At(.04f, 0, .3f).Turn(0, 0, -90).Size(.36f, 1, 1).Lathe(4, (.16f, 0), (.38f, .42f), (0, .54f))));
            s.Ink(0xE8463F).At(0, 0, .3f).Box(.2f, .22f, .24f, .06f);
        }),
        FrogFire = Fire("FrogFire", 1.45f),
        FrogIce = new("FrogIce", s => s.Ink(0xF0FDFF, 0x3FB0F0).Carved(ice => ice
            .Turn(90, 0, 0).Lathe(5, (0, -.6f), (.3f, 0), (0, .62f))
            .Both(side => side.At(.16f, 0, -.1f).Turn(90, 140, 0).Lathe(4, (0, 0), (.13f, .16f), (0, .5f))))),
        FrogSpark = new("FrogSpark", s =>
        {
            s.Glow(0xFFF7B0).Ball(.26f, 11, 7);
            for (var ray = 0; ray < 8; ray++)
                s.Glow(0xFFD21E).Turn(ray % 2 == 0 ? 90 : 50, ray * 45, 0).Spike(.14f, .56f, 4);
        }),
        FrogSlime = new("FrogSlime", s =>
        {
            s.Glow(0x9A4CE8, .4f).Ball(.37f, 13, 8).At(.1f, 0, -.44f).Ball(.2f, 9, 6).At(-.08f, .04f, -.72f).Ball(.12f, 8, 5);
            s.Painted(shine => shine.Glow(0xEED8FF).At(-.1f, .27f, .1f).Ball(.11f, 8, 5));
        });

    private static Model Fire(string name, float size) => new(name, s =>
    {
        s.Glow(0xFF7A2E).Ball(.26f * size, 13, 8).At(0, 0, -.1f * size).Turn(-90, 0, 0).Spike(.2f * size, .56f * size, 9);
        s.Painted(core => core.Glow(FlameCore).At(0, .06f * size, .05f * size).Ball(.19f * size, 11, 7));
    });
}
