/*
 * Builds four garments, each from a lathed torso squeezed to an oval and then dressed with rings,
 * balls and tubes. Body runs first and the other parts are placed by hand against its outline, so
 * a change to that outline or to Flat pulls the surface away from them. Ink and place stay on the
 * sculptor from one shape to the next, so a part that needs others must set them. The trim colours
 * one band and the charm in front, which is drawn at a quarter of its size.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The heroes' clothes for item cards, without a body inside: facing -z and about 1.4 units high.</summary>
public static class TunicModels
{
    /// <summary>The depth of a body as a share of its width.</summary>
    private const float Flat = .62f;

    public static void Cloak(Sculptor s, Trim trim)
    {
        Body(s, 0x66C46C, DeepLeaf, hem: .62f);
        Sleeves(s, 0x66C46C, DeepLeaf, cuff: Cream, wide: .17f);
        s.Ink(Cream, 0xD9BF90).At(0, -.66f, 0).Size(1, 1, Flat).Ring(.6f, .065f, 24);
        s.Ink(Leaf, DeepLeaf).At(0, .52f, .12f).Size(1.1f, .9f, .8f).Ball(.34f, 16, 9)
            .Both(ear => ear.At(.2f, .72f, .12f).Turn(0, 0, -26).Size(1, 1, .6f).Spike(.12f, .24f, 8));
        // The dark ball must reach further forward than the hood to show as its opening: before
        // the tilt its front is at -.1 - .24 * .4 = -.196, the hood's at .12 - .34 * .8 = -.152.
        s.Ink(0x1F3E30, 0x1F3E30).At(0, .52f, -.1f).Turn(24, 0, 0).Size(1.1f, .85f, .4f).Ball(.24f, 14, 8);
        s.Ink(Cream, 0xD9BF90).At(0, .52f, -.13f).Turn(-62, 0, 0).Size(1.1f, 1, .9f).Ring(.25f, .06f, 20);
        Sash(s, trim);
        // The torso is about .46 wide here, so its front lies near .46 * Flat = .285, and studs at
        // -.29 are half sunk in the cloth.
        foreach (var y in (float[])[.17f, .04f])
            s.Ink(Gold, GoldShade).At(0, y, -.29f).Ball(.045f, 8, 5);
    }

    public static void Mail(Sculptor s, Trim trim)
    {
        Body(s, 0x4C94EC, Navy, hem: .54f);
        Sleeves(s, 0x4C94EC, Navy, cuff: Leather, wide: .17f);
        s.Ink(trim.Light, trim.Shade).At(0, -.66f, 0).Size(1, 1, Flat).Ring(.52f, .06f, 24);
        s.Both(shoulder => shoulder.Ink(Steel, IronShade).At(.46f, .32f, 0).Turn(0, 0, -30).Size(1, .85f, 1).Ball(.29f, 16, 7, .45f)
            .Ink(Gold, GoldShade).At(.445f, .29f, 0).Turn(0, 0, -30).Ring(.28f, .045f, 18));
        s.Ink(Iron, IronShade).At(0, .13f, -.22f).Box(.52f, .38f, .2f, .08f, taper: 1.12f);
        s.At(0, .13f, -.4f).Size(.25f).Charm(trim);
        Collar(s, Red, DeepRed);
        s.Ink(Leather, DarkLeather).At(0, -.2f, 0).Size(1, 1.2f, Flat).Ring(.42f, .07f, 22);
        // The belt's front is at (.42 + .07) * Flat = .304, so a buckle .08 deep around -.3 stands
        // out to -.34.
        s.Ink(Gold, GoldShade).At(0, -.2f, -.3f).Box(.22f, .19f, .08f, .04f);
    }

    public static void Robe(Sculptor s, Trim trim)
    {
        Body(s, 0x6C88FF, 0x3240A4, hem: .6f);
        Sleeves(s, 0x6C88FF, 0x3240A4, cuff: Steel, wide: .25f);
        s.Ink(Steel, SteelShade).At(0, -.66f, 0).Size(1, 1, Flat).Ring(.58f, .06f, 24);
        s.Both(lapel => lapel.Ink(0xFFB3D4, 0xE070A8).At(0, 0, 0)
            .Tube(8, (.14f, .52f, .14f, .08f), (.23f, .46f, -.08f, .09f), (.15f, .2f, -.27f, .07f), (0, -.12f, -.27f, .05f)));
        s.Ink(0x1E2460, 0x1E2460).At(0, .5f, 0).Size(1, .3f, .8f).Ball(.2f, 12, 6);
        Sash(s, trim);
        s.Painted(stars =>
        {
            // Each depth follows the skirt's oval at that height and side: with a radius near .54,
            // x = -.24 gives .62 * sqrt(.54² - .24²) = .3. A star that is moved needs a new z.
            Star(stars, -.24f, -.46f, -.3f, .13f);
            Star(stars, .22f, -.5f, -.32f, .1f);
            Star(stars, .31f, .1f, -.22f, .075f);
        });
    }

    public static void Poncho(Sculptor s, Trim trim)
    {
        Body(s, 0xF4B450, OchreShade, hem: .52f);
        s.Ink(White, 0xD8CDB8).At(0, -.66f, 0).Size(1, 1, Flat).Ring(.5f, .05f, 24);
        s.Ink(trim.Light, trim.Shade).At(0, -.53f, 0).Size(1, 1.3f, Flat).Ring(.47f, .05f, 24);
        // Yaw 180 is the front, so nine feathers spread evenly from 100 degrees on one side to 100
        // on the other. Their roots, .56 out, hide under the cape, which is about .62 wide at that
        // height.
        for (var yaw = 80; yaw <= 280; yaw += 25)
        {
            var (sine, cosine) = MathF.SinCos(Angles.Radians(yaw));
            s.Ink(0x62E0CC, Turquoise).At(sine * .56f, .22f, cosine * .36f).Turn(158, yaw, 0).Size(1, 1, .4f)
                .Lathe(8, (0, 0), (.11f, .1f), (.14f, .32f))
                .Ink(White, White).Lathe(8, (.14f, .32f), (.1f, .44f), (0, .54f));
        }
        s.Ink(0x62E0CC, Turquoise).At(0, 0, 0).Size(1, 1, Flat).Lathe(20, (0, .1f), (.68f, .08f), (.6f, .28f), (.36f, .46f), (0, .52f));
        Collar(s, Bone, BoneShade);
        // Leaving out 0 opens a gap in the middle. The squares lift the string and draw it back
        // towards the neck: bead 1 is at height .224 and depth -.4, bead 3 at .416 and -.24.
        foreach (var bead in (int[])[-3, -2, -1, 1, 2, 3])
            s.Ink(bead % 2 == 0 ? Bone : 0xF0604A).At(bead * .1f, .2f + bead * bead * .024f, -.42f + bead * bead * .02f).Ball(.062f, 8, 6);
        s.At(0, .02f, -.6f).Size(.25f).Charm(trim);
    }

    /// <summary>
    /// The outline runs from the bottom up as radius and height, and starts and ends on the axis to
    /// close the shape. The hem should stay above .47, so that the skirt still widens below the .41
    /// waist.
    /// </summary>
    private static void Body(Sculptor s, uint cloth, uint shade, float hem) => s.Ink(cloth, shade).At(0, 0, 0).Size(1, 1, Flat)
        .Lathe(22, (0, -.66f), (hem, -.68f), (hem - .06f, -.48f), (.41f, -.2f), (.46f, .14f), (.44f, .34f), (.24f, .5f), (0, .52f));

    /// <summary>
    /// The cuff's place is worked out from the sleeve: .56 down an arm turned by 42 degrees from
    /// (.33, .3) ends near (.7, -.11). Change the length, the angle or the shoulder, and the cuff
    /// must move too.
    /// </summary>
    private static void Sleeves(Sculptor s, uint cloth, uint shade, uint cuff, float wide) => s.Both(arm => arm
        .Ink(cloth, shade).At(.33f, .3f, 0).Turn(0, 0, 42).Lathe(14, (0, -.54f), (wide, -.56f), (.17f, -.2f), (.16f, .02f), (0, .14f))
        .Ink(cuff).At(.7f, -.11f, 0).Turn(0, 0, 42).Ring(wide, .052f, 16));

    private static void Collar(Sculptor s, uint cloth, uint shade) => s
        .Ink(cloth, shade).At(0, .5f, -.02f).Turn(-16, 0, 0).Size(1, 1, .85f).Ring(.21f, .085f, 18)
        .Ink(Socket, Socket).At(0, .52f, -.02f).Turn(-16, 0, 0).Size(1, .25f, .85f).Ball(.18f, 12, 6);

    private static void Sash(Sculptor s, Trim trim)
    {
        s.Ink(trim.Light, trim.Shade).At(0, -.19f, 0).Size(1, 1.3f, Flat).Ring(.42f, .065f, 22);
        s.At(0, -.17f, -.42f).Size(.25f).Charm(trim);
    }

    private static void Star(Sculptor s, float x, float y, float z, float size)
    {
        // Five rays share one centre, 360 / 5 = 72 degrees apart.
        for (var ray = 0; ray < 5; ray++)
            s.Glow(0xFFE39A, .35f).At(x, y, z).Turn(12, 0, ray * 72).Size(1, 1, .5f).Spike(size * .42f, size, 4);
    }
}
