using Cairnfall.App.Save;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.ChestParts;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>A red parcel with white dots and a golden bow.</summary>
public static class GiftBox
{
    private const uint Paper = 0xF0606A, PaperShade = 0xBD2F3A, Bow = 0xFFD65A;
    private const float LidHeight = .24f, Band = .24f;

    public static readonly ChestModel Model = new(ChestType.Custom_1, SculptBody, SculptLid);

    private static void SculptBody(Sculptor s)
    {
        s.Ink(Paper, PaperShade).At(0, H / 2, 0).Box(W - .1f, H, D, .06f, steps: 2).Ink(Bow, GoldShade);
        Wrap(s, H / 2 - .01f, W - .1f, H - .02f, D).Hollow(H, DeepRed).Ink(Cream, Cream);
        foreach (var (across, y) in ((float, float)[])[(.28f, .55f), (.52f, .38f), (.3f, .18f)])
        {
            s.Painted(dots => dots.Both(dot => dot.At(across, y, Front).Size(1, 1, .2f).Ball(.065f, 10, 6)
                .At(W / 2 - .05f, y, -across * .8f).Size(.2f, 1, 1).Ball(.065f, 10, 6)));
        }
    }

    private static void SculptLid(Sculptor s)
    {
        s.Ink(0xFF7A80, 0xD8434F).At(0, LidHeight / 2 - .03f, 0).Box(W + .02f, LidHeight, D + .12f, .06f, steps: 2).Ink(Bow, Gold);
        Wrap(s, LidHeight / 2 - .02f, W + .02f, LidHeight + .02f, D + .12f).Ink(0xFFE58A, Gold)
            .At(0, LidHeight + .09f, 0).Ball(.14f, 12, 7)
            .Both(bow => bow.At(0, LidHeight + .05f, 0).Size(1, 1, 2)
                .Tube(8, (.05f, .06f, 0, .045f), (.22f, .33f, 0, .07f), (.45f, .35f, 0, .075f), (.46f, .12f, 0, .07f),
                    (.08f, .02f, 0, .045f))
                .At(.2f, LidHeight + .03f, -.27f).Turn(0, -35, 0).Box(.17f, .05f, .5f, .025f));
    }

    /// <summary>Two crossed ribbons around a box.</summary>
    private static Sculptor Wrap(Sculptor s, float y, float width, float height, float depth)
        => s.At(0, y, 0).Box(Band, height, depth + .04f, .03f).Box(width + .04f, height, Band, .03f);
}
