using Cairnfall.App.Save;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.ChestParts;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>Gold over crimson velvet, set with jewels and crowned.</summary>
public static class GildedChest
{
    private const uint Shine = 0xFFE07A, Velvet = 0xE0405A, DeepVelvet = 0x8F1F3F;
    private const float LidHeight = .5f;

    public static readonly ChestModel Model = new(ChestType.Custom_3, SculptBody, SculptLid);

    private static void SculptBody(Sculptor s)
    {
        s.Ink(Velvet, DeepVelvet).At(0, H / 2, 0).Box(W - .02f, H - .04f, D - .02f, .05f)
            .Ink(Shine, GoldShade).Frame(.13f, .18f, beyond: .06f).Frame(H - .07f, .15f, beyond: .05f).Handles(.42f)
            .AtCorners(H / 2, .04f, post => post.Lathe(10, (.13f, -.3f), (.1f, -.15f), (.125f, 0), (.1f, .15f), (.13f, .3f)))
            .AtCorners(.1f, -.01f, foot => foot.Ball(.16f, 12, 7))
            .At(0, H / 2 + .02f, Front).Box(.36f, H - .2f, .1f, .04f)
            .At(0, H - .24f, Front - .05f).Turn(-90, 0, 0).Lathe(16, (.28f, 0), (.27f, .06f), (.2f, .09f), (0, .09f))
            .Hollow(H, 0x4A1428)
            .Ink(0x9FF0FF, 0x2E9CF0).Jewel(0, H - .24f, Front - .13f, .18f, 8)
            .Ink(Shine, Gold).Both(stud => stud.Jewel(.45f, .43f, Front, .1f, 4));
    }

    private static void SculptLid(Sculptor s)
    {
        s.Ink(0xF0506A, 0xF0506A).Vault(0, W - .04f, D, LidHeight)
            .Ink(0xFFD65A, 0xFFD65A).Vault(0, .36f, D + .1f, LidHeight + .06f)
            .Both(arch => arch.Vault(W / 2 - .08f, .24f, D + .12f, LidHeight + .07f))
            .Ink(Shine, GoldShade).Frame(.08f, .15f, beyond: .05f).Hollow(.015f, DeepVelvet);
        foreach (var degrees in (float[])[30, 60, 90, 120])
        {
            var at = OnVault(W / 2 - .08f, degrees, LidHeight + .07f, D + .12f);
            s.Ink(White, 0xE8DCF0).Both(pearl => pearl.Stud(at.X, at.Y, at.Z, .055f));
        }
        s.Ink(Shine, Gold).At(0, LidHeight + .02f, 0).Lathe(14, (.22f, 0), (.25f, .14f), (.2f, .14f), (0, .1f));
        for (var point = 0; point < 5; point++)
        {
            var (sine, cosine) = MathF.SinCos(point * MathF.Tau / 5);
            s.At(sine * .2f, LidHeight + .15f, -cosine * .2f).Turn(-14, -point * 72, 0).Spike(.09f, .2f)
                .Stud(sine * .25f, LidHeight + .35f, -cosine * .25f, .04f);
        }
    }
}
