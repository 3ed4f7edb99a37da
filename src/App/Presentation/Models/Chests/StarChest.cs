using System.Numerics;
using Cairnfall.App.Save;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.ChestParts;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>Night blue in a golden frame, strewn with glowing stars, with one large star for a lock.</summary>
public static class StarChest
{
    private const uint Night = 0x4A4FD0, DeepNight = 0x25267A, Starlight = 0xFFF3B0;
    private const float LidHeight = .56f;

    public static readonly ChestModel Model = new(ChestType.Epic, SculptBody, SculptLid);

    private static void SculptBody(Sculptor s)
    {
        s.Ink(Night, DeepNight).At(0, H / 2, 0).Box(W, H - .04f, D, .05f)
            .Ink(0xFFD65A, GoldShade).Frame(.1f, .13f).Frame(H - .05f, .11f).Handles(.4f)
            .AtCorners(H / 2, .03f, post => post.Box(.17f, H - .04f, .17f, .05f, steps: 2))
            .AtCorners(.09f, .01f, foot => foot.Ball(.14f, 12, 7))
            .Hollow(H - .01f, 0x1A1848);
        foreach (var (x, y, radius) in ((float, float, float)[])
            [(-.47f, .5f, .1f), (-.3f, .27f, .06f), (.48f, .33f, .1f), (.4f, .6f, .05f)])
        {
            s.Painted(star => star.Glow(Starlight).Relief(new(x, y, Front - .005f), .02f, SignModels.Star(radius)));
        }
    }

    private static void SculptLid(Sculptor s)
    {
        s.Ink(0x5A5CE6, 0x4A44C8).Vault(0, W - .02f, D, LidHeight)
            .Ink(0xFFD65A, 0xFFD65A).Both(arch => arch.Vault(W / 2 - .1f, .17f, D + .1f, LidHeight + .06f))
            .Ink(0xFFD65A, GoldShade).Frame(.07f, .12f).Hollow(.015f, DeepNight);
        foreach (var (x, degrees, radius) in ((float, float, float)[])
            [(-.4f, 36, .09f), (.42f, 44, .11f), (-.2f, 68, .11f), (.18f, 74, .06f), (-.42f, 92, .06f), (.4f, 100, .08f), (0, 112, .08f)])
        {
            var at = OnVault(x, degrees, LidHeight + .012f, D + .024f);
            var lean = Angles.Euler(degrees, 0, 0);
            s.Painted(star => star.Bent(
                flat => flat.Glow(Starlight).Relief(default, .02f, SignModels.Star(radius)), point => at + Vector3.Transform(point, lean)));
        }
        s.Ink(0xFFF0A0, Gold).Relief(new(0, -.02f, Front - .1f), .12f, SignModels.Star(.36f), .04f);
        s.Both(side => side.Glow(0x9FE8FF, .45f).Carved(crystal => crystal
            .At(W / 2 - .1f, LidHeight + .05f, 0).Turn(0, 0, -12).Lathe(5, (.06f, 0), (.11f, .1f), (0, .28f))));
    }
}
