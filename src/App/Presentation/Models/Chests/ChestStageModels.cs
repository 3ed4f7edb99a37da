using Cairnfall.Stage;
using static Cairnfall.App.Presentation.ChestParts;

namespace Cairnfall.App.Presentation;

/// <summary>What surrounds a chest while it is opened.</summary>
public static class ChestStageModels
{
    /// <summary>The stone on which the chest stands. Its top is at y = 0.</summary>
    public static readonly Model Slab = new("Chest slab", s =>
    {
        s.Carved(stone => stone
            .Ink(0x8F8CB4, 0x55507E).Turn(0, 14, 0).Lathe(9, (0, -.34f), (1.36f, -.34f), (1.46f, -.2f), (1.4f, -.06f), (1.3f, 0))
            .Ink(0xA5A2C8, 0xA5A2C8).Lathe(9, (1.3f, 0), (0, 0)));
        foreach (var (degrees, size) in ((float, float)[])[(38, .2f), (49, .12f), (-52, .17f), (-82, .22f), (95, .16f)])
        {
            var (sine, cosine) = MathF.SinCos(Angles.Radians(degrees));
            s.Carved(pebble => pebble.Ink(0xA5A2C8, 0x55507E).At(sine * 1.52f, size / 2 - .36f, cosine * 1.52f).Turn(0, degrees * 3, 0)
                .Size(1.2f, .8f, 1).Ball(size, 7, 5));
        }
        foreach (var (index, degrees) in ((float[])[-122, -98, -67, -38, -24, -6, 12, 25, 64, 79, 112, 128]).Index())
            Tuft(s, index, degrees);
        s.Ink(0x7CB85A, 0x47854A).At(-.72f, -.03f, 1.04f).Size(1.5f, .4f, 1).Ball(.19f).At(1.2f, -.03f, .3f).Size(1, .4f, 1.5f).Ball(.17f);
    }) { IsLarge = true };

    /// <summary>The light inside: hidden by the closed lid, a bright seam when it lifts.</summary>
    public static readonly Model Hoard = new("Chest hoard", s => s.Painted(light => light
        .Glow(0xFFE9A0).At(0, H + .03f, 0).Box(W - .2f, .14f, D - .16f, .05f)
        .Glow(0xFFFBE6).At(0, H + .09f, 0).Size(1.5f, .2f, 1).Ball(.38f, 14, 6))) { CastsShadow = false };

    /// <summary>The sign of the game, for the back of a card.</summary>
    public static readonly Model Cairn = new("Card cairn", s => s.Carved(stones => stones
        .Ink(0xEAE4F4, 0x8F88B4).At(-.02f, 0, 0).Turn(0, 10, 3).Size(1, .46f, .8f).Ball(.5f, 8, 5)
        .At(.05f, .35f, 0).Turn(0, 70, -6).Size(1, .5f, .9f).Ball(.38f, 7, 5)
        .At(-.03f, .64f, 0).Turn(0, 130, 7).Size(1, .55f, .9f).Ball(.27f, 7, 5)
        .Glow(0xFFD060, .5f).At(0, 1.02f, 0).Lathe(4, (0, -.2f), (.16f, 0), (0, .24f))));

    /// <summary>Grass at the slab's foot; every sixth tuft has a glowing mushroom in it.</summary>
    private static void Tuft(Sculptor s, int index, float degrees)
    {
        var (sine, cosine) = MathF.SinCos(Angles.Radians(degrees));
        var (x, z) = (sine * 1.6f, cosine * 1.52f);
        for (var blade = 0; blade < 4; blade++)
        {
            s.Ink(0x6FB86A, 0x2F6A58).At(x + blade * .04f - .06f, -.36f, z).Turn(0, 0, 27 - blade * 18)
                .Spike(.035f, .2f + (blade + index) % 3 * .06f, 4);
        }
        if (index % 6 == 2)
        {
            s.Ink(0xE8E0F4, 0xA5A2C8).At(x, -.36f, z + .12f).Lathe(7, (.04f, 0), (.03f, .2f));
            s.Glow(0x5CC8E8, .35f).At(x, -.17f, z + .12f).Size(1, .7f, 1).Ball(.11f, 10, 4, .5f);
        }
    }
}
