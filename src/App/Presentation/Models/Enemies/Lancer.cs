/*
 * Dresses the shared dead body with a ram's skull, curled horns and fleece, and gives it a charge.
 * Model sculpts the middle parts and has Side called for both halves. The poses grow out of a few
 * base ones, such as Proud and Lowered, and Motions puts them into a copy of the clips all the
 * dead share. Besides the usual clips it adds two of its own, for being stunned and for charging.
 * Figure comes last because it reads Model and Motions.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Biped;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The Lancer's figure: a ram's skull for a helmet, and its fleece on his shoulders.</summary>
public static class Lancer
{
    private const uint Horn = 0xF0B85C, HornShade = 0x8E582E, Wool = 0x7A5AA8, WoolShade = 0x3E2C60;

    public static readonly Model Model = new("Lancer", s =>
    {
        DeadBody.Sculpt(s);
        s.On("head").Ink(White, 0xD8CCB8).At(0, .47f, -.02f).Turn(-14, 0, 0).Ball(.365f, 16, 7, .48f);
        // The snout's points are measured from the head bone, so At(0, 0, 0) first leaves the
        // place used for the skull cap.
        s.At(0, 0, 0).Size(1.15f, 1, 1).Tube(10, (0, .68f, .08f, .17f), (0, .6f, .32f, .135f), (0, .5f, .53f, .095f));
        s.Both(Side);
    }, Bones);

    /// <summary>
    /// Pose before the names is the type, while Pose(...) is the method from Biped, which needs no
    /// bone tree. The chest's tilt tells the story of the charge: 12 when Proud, 46 when Lowered,
    /// 60 in Rush and 96 in Stuck, where the body has tipped past level.
    /// </summary>
    private static readonly Pose
        Proud = Pose("""
            hips@ 0 -.04 0; chest 12 0 0; head -24 0 0; armL 14 0 -30; foreL -80 0 0; armR 14 0 30; foreR -80 0 0; legL -12 0 -12;
            shinL 16 0 0; legR 4 0 12; shinR 12 0 0
            """),
        Toss = Proud.But("hips@ 0 -.08 0; head -34 16 12"),
        Trot = Stride.But("""
            chest 14 8 0; head -28 -6 0; armL -50 0 -20; foreL -80 0 0; armR -30 0 20; legL -74 0 -2; shinL 70 0 0; legR 20 0 2
            """),
        Lowered = Proud.But("""
            hips@ 0 -.14 -.12; chest 46 0 0; head -12 0 0; armL 40 0 -40; foreL -40 0 0; armR 40 0 40; foreR -40 0 0; legL -50 0 -8;
            shinL 54 0 0; legR -26 0 8; shinR 30 0 0
            """),
        Paw = Lowered.But("hips@ 0 -.11 -.18; legR 66 0 8; shinR 50 0 0; head -12 0 6"),
        Rush = Lowered.But("""
            hips@ 0 -.04 .1; chest 60 6 0; head -20 0 0; armL 60 0 -30; armR 60 0 30; legL -66 0 0; shinL 24 0 0; legR 62 0 0; shinR 40 0 0
            """),
        Fly = Rush.But("hips@ 0 .08 .1; chest 58 0 0; legL -6 0 0; legR -24 0 0; shinR 100 0 0"),
        Dizzy = Pose("""
            hips@ .04 -.1 -.1; chest -6 0 -12; head -22 10 -20; armL 0 0 -16; armR 0 0 30; legL -24 0 -16; shinL 36 0 0; legR -10 0 16;
            shinR 30 0 0
            """),
        Stuck = Pose("""
            hips@ 0 .02 -.1; chest 96 0 0; head 46 0 0; armL -90 0 -20; armR -90 0 20; legL -10 0 -10; legR 30 0 10; shinR 50 0 0
            """),
        Shrug = Stuck.But("armL -40 0 -90; foreL -70 0 0; armR -40 0 90; foreR -70 0 0; legR 0 0 10; shinR 0 0 0");

    /// <summary>
    /// With makes a copy, so the shared clips stay as they are, and those not listed here, such as
    /// Hit, are taken over. The attack ends on Rush, the pose the Charging clip is built from, so
    /// the run follows on with a fade of only .04. The fall likewise starts from Lowered.
    /// </summary>
    public static readonly MotionTable Motions = (DeadMotions.Clips with
    {
        Idle = new(1.6f, true, (0, Proud), (.8f, Proud.But("hips@ 0 -.08 0")), (1.05f, Toss), (1.3f, Proud)),
        Walk = Walk(.6f, Trot, Pass.But("hips@ 0 .1 0; armL -40 0 -20; armR -40 0 20")),
        Warning = new(1, false, (0, Proud), (.16f, Lowered), (.3f, Paw), (.44f, Lowered), (1, Lowered)),
        Attack = new(.53f, false, (0, Lowered), (.12f, Paw), (.24f, Lowered), (.36f, Paw), (.53f, Rush)),
        Fall = new(.7f, false, (0, Lowered), (.14f, Stuck), (.34f, Stuck), (.48f, Shrug), (.7f, Shrug)),
        Own =
        [
            new("Stunned", new(.9f, true, (0, Dizzy), (.45f, Dizzy.Mirror(Bones)))) { While = "Stunned", Fade = .08f },
            new("Charging", Walk(.3f, Rush, Fly)) { While = "Charging", Fade = .04f },
        ],
    }).ToTable(Bones, DeadMotions.UpperBody);

    public static readonly Figure Figure = new(Model, Motions) { Size = 1.12f, WeaponBone = "head", WeaponTip = new(0, .52f, .6f) };

    private static void Side(Sculptor s)
    {
        s.On("head").Painted(skull => skull.Ink(Socket, Socket).At(.05f, .555f, .56f).Ball(.03f, 7, 4)
            .At(.17f, .7f, .19f).Turn(0, 30, 0).Size(.8f, .7f, 1.3f).Ball(.065f, 9, 6));
        // Ten points wind the horn outward from the skull. The angle runs from .7 to -6.5 radians,
        // a little over one turn, going up, back, down and forward again, while the radius shrinks
        // from .32 to .12. The first point is about (.18, .76, .13) with thickness .15, the last
        // (.68, .64, -.11) with .025. The square root moves the horn away from the head early, so
        // that its coils don't run into each other.
        var curl = new (float, float, float, float)[10];
        for (var i = 0; i < curl.Length; i++)
        {
            // The f makes this a division of floats; with whole numbers each share but the last
            // would be 0.
            var share = i / (curl.Length - 1f);
            var (sine, cosine) = MathF.SinCos(.7f - share * 7.2f);
            var radius = .32f - .2f * share;
            curl[i] = (.18f + .5f * MathF.Sqrt(share), .52f + cosine * radius, -.08f + sine * radius, .15f - .125f * share * share);
        }
        s.Ink(Horn, HornShade).At(0, 0, 0).Tube(9, curl);
        s.On("chest").Ink(Wool, WoolShade);
        foreach (var (x, y, z, size) in new[]
        {
            (.36f, .44f, 0f, .2f), (.18f, .44f, -.2f, .2f), (.16f, .22f, -.26f, .18f), (.16f, .44f, .17f, .13f),
        })
            s.At(x, y, z).Ball(size, 10, 7);
        s.On("shinR").Ink(0x5A4A58, Socket).At(0, -.2f, .06f).Box(.22f, .16f, .34f, .05f, .8f);
    }
}
