/*
 * Sculpts one hand with a raised finger and wraps it in two stills, which differ only in the angle
 * that Pointing gives to the scene object.
 */
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The tutorial's pointing hand: a cream mitten with a knitted cuff, seen from its back.</summary>
public static class Mitten
{
    private const uint Wool = 0xFFF6E2, WoolShade = 0xF8E2BC, Seam = 0xD2A878, Cuff = 0xFF8A4A, CuffShade = 0xD9532E;

    private static readonly Model Model = new("Mitten", s =>
    {
        s.Ink(Wool, WoolShade).At(.08f, -.02f, 0).Size(1.05f, 1, .6f).Ball(.52f, 20, 12);
        // The tube ends at y .86 with a radius of .2, and a ball of the same radius closes it as a
        // round fingertip.
        s.Ink(Wool, Wool).Tube(16, (-.17f, .1f, 0, .25f), (-.19f, .5f, 0, .21f), (-.2f, .86f, 0, .2f)).At(-.2f, .86f, 0).Ball(.2f, 16, 10);
        // The folded fingers are two knuckles, the second .28 further out and .13 lower.
        for (var finger = 0; finger < 2; finger++)
            s.Ink(Wool, Wool).At(.17f + finger * .28f, .36f - finger * .13f, .06f).Size(1, 1.2f, 1).Ball(.2f, 16, 10);
        s.Ink(Wool, WoolShade).At(-.47f, -.02f, 0).Turn(0, 0, 38).Size(1, 1.6f, 1).Ball(.19f, 16, 10);
        s.Ink(Cuff, CuffShade).At(.08f, -.53f, -.02f).Box(.92f, .36f, .66f, .16f, 1, 3);
        s.Painted(knit =>
        {
            for (var stitch = -1; stitch <= 1; stitch++)
            {
                knit.Ink(Wool, Wool).At(.08f + stitch * .23f, -.53f, -.34f).Turn(0, 0, 45).Box(.11f, .11f, .05f, .02f);
                knit.Ink(Seam, Seam).At(.1f + stitch * .18f, 0, -.3f).Turn(0, 0, stitch * -10).Box(.05f, .26f, .05f, .02f);
            }
        });
    }) { HasSpot = false };

    public static readonly Still Up = Pointing(0), Down = Pointing(180);

    /// <summary>
    /// Turning around z keeps the back of the hand in view when it points down. The Down set here
    /// belongs to Still and is not this class's field.
    /// </summary>
    private static Still Pointing(float degrees) => new(set =>
        new SceneObject("Mitten", set) { LocalRotation = Angles.Euler(0, 0, degrees) }.Add(new MeshRenderer(Model))) { Down = 4 };
}
