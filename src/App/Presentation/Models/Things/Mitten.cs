using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The tutorial's pointing hand: a cream mitten with a knitted cuff, seen from its back.
public static class Mitten
{
    private const uint Wool = 0xFFF6E2, WoolShade = 0xF0D2A4, Cuff = 0xFF8A4A, CuffShade = 0xD9532E;

    private static readonly Model Model = new("Mitten", s =>
    {
        s.Ink(Wool, WoolShade).At(.06f, 0, 0).Size(1, .95f, .6f).Ball(.5f, 16, 10);
        s.Ink(Wool, Wool).At(-.2f, 1, 0).Limb(.17f, .2f, .8f, 14);
        for (var finger = 0; finger < 3; finger++)
            s.Ink(Wool, WoolShade).At(.1f + finger * .2f, .42f - finger * .09f, .02f + finger * .05f).Limb(.15f, .16f, .35f, 12);
        s.Ink(Wool, WoolShade).At(-.6f, .2f, -.05f).Turn(0, 0, 42).Limb(.15f, .19f, .5f, 12);
        s.Ink(Cuff, CuffShade).At(.08f, -.56f, 0).Box(.86f, .3f, .62f, .14f, 1, 3);
        s.Painted(knit =>
        {
            for (var stitch = -1; stitch <= 1; stitch++)
                knit.Ink(Wool, Wool).At(.08f + stitch * .22f, -.56f, -.3f).Turn(0, 0, 45).Box(.1f, .1f, .05f, .02f);
        });
    }) { HasSpot = false };

    /// Points up at 0 degrees and down at 180.
    public static Still Pointing(float degrees) => new(set =>
        new SceneObject("Mitten", set) { LocalRotation = Angles.Euler(0, 0, degrees) }.Add(new MeshRenderer(Model))) { Down = 4 };
}
