/*
 * Puts a door and a helmet on the shared dead body and moves it so that the door stays in front.
 * Model calls Door and Helmet, which each choose their own bone and ink and so don't depend on
 * each other's order. The poses start from Behind or from Biped's walk, and Motions swaps the
 * resulting clips into the shared table by name.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Biped;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The shield enemy's figure: a skeleton behind an old house door with a knocker.</summary>
public static class Shield
{
    public static readonly Model Model = new("Shield", s =>
    {
        DeadBody.Sculpt(s);
        Door(s);
        Helmet(s);
    }, Bones);

    /// <summary>
    /// The door hangs on the left arm, so its angles decide how upright it stands. In Behind the
    /// tilts of chest, arm, forearm and hand add up to 14 - 62 - 24 - 26 = -98, and the planks' own
    /// 86 leaves 12 degrees of lean. Step and Pass come from Biped's walk and must repeat these arm
    /// angles. OtherStep swaps the legs by hand, because a mirrored pose would move the door's arm
    /// too. Biped.Pass needs its prefix, as Pass alone would mean the field being set.
    /// </summary>
    private static readonly Pose
        Behind = Pose("""
            hips@ 0 -.06 0; chest 14 14 0; head -26 -14 0; armL -62 0 16; foreL -24 0 0; handL -26 0 0; armR 20 0 26; foreR -50 0 0;
            legL -22 0 -8; shinL 26 0 0; legR 10 0 8; shinR 12 0 0
            """),
        Peek = Behind.With(Bones, "hips@ 0 -.1 0; head -24 -4 -14; chest 18 14 0"),
        Step = Stride.With(Bones, """
            chest 14 14 0; head -28 -14 0; armL -62 0 16; foreL -24 0 0; handL -26 0 0; legL -36 0 -2; legR 30 0 2; shinR 34 0 0
            """),
        Pass = Biped.Pass.With(Bones, """
            hips@ 0 .03 0; chest 12 14 0; head -28 -14 0; armL -62 0 16; foreL -24 0 0; handL -26 0 0; shinR 60 0 0
            """),
        OtherStep = Step.With(Bones, "legL 30 0 -2; shinL 34 0 0; legR -36 0 2; shinR 22 0 0"),
        Lowered = Behind.With(Bones, "hips@ 0 -.16 -.1; chest 30 40 0; head -40 -36 0; armL -30 0 30; foreL -50 0 0"),
        Braced = Behind.With(Bones, "hips@ 0 -.16 -.16; chest 2 20 0; armL -70 0 22; foreL -40 0 0"),
        Bash = Behind.With(Bones, """
            hips@ 0 -.1 .26; chest 24 -34 0; head -36 28 0; armL -88 0 -12; foreL -4 0 0; legL -54 0 -6; shinL 46 0 0; legR 34 0 8
            """);

    /// <summary>
    /// The bash holds back until .42, strikes within .08 seconds and stays out until .6. Defense
    /// opens on Braced at once, without a wind-up, and eases back to Behind.
    /// </summary>
    public static readonly MotionTable Motions = DeadMotions.Table.With(
        ("Idle", new PoseClip(1.6f, true, (0, Behind), (.8f, Peek))),
        ("Walk", new PoseClip(.67f, true, (0, Step), (.17f, Pass), (.33f, OtherStep), (.5f, Pass))),
        ("Defense", new PoseClip(.33f, false, (0, Braced), (.12f, Braced), (.33f, Behind))),
        ("Warning", new PoseClip(1, false, (0, Behind), (.3f, Lowered), (1, Lowered.With(Bones, "hips@ 0 -.22 -.16")))),
        ("Attack", new PoseClip(.67f, false, (0, Lowered), (.42f, Lowered), (.5f, Bash), (.6f, Bash), (.67f, Behind))));

    public static readonly Figure Figure = new(Model, Motions) { WeaponBone = "handL", WeaponTip = new(0, -.2f, .2f) };

    /// <summary>The door is held upright in the left hand, its face outward.</summary>
    private static void Door(Sculptor s)
    {
        s.On("handL").Ink(0xA96B3C, DarkWood);
        // Planks .235 wide stand .24 apart, which leaves a thin gap between them. The inner two
        // are taller, so the door's ends are stepped.
        foreach (var (x, tall) in new[] { (-.36f, 1.42f), (-.12f, 1.56f), (.12f, 1.56f), (.36f, 1.42f) })
            s.At(x + .1f, -.02f, .16f).Turn(86, 0, 0).Box(.235f, tall, .12f, .035f);
        s.Ink(Iron, IronShade);
        foreach (var height in new[] { -.45f, .45f })
            s.At(.1f, -.1f, .16f + height).Turn(86, 0, 0).Box(1.02f, .13f, .06f, .025f);
        // The outer face looks along the hand's negative y, so the knocker sits at -.14, in front
        // of planks and bands.
        s.Ink(Gold, GoldShade).At(.1f, -.14f, .1f).Ring(.13f, .035f, 12).At(.1f, -.14f, .22f).Ball(.07f, 9, 6);
    }

    private static void Helmet(Sculptor s) => s.On("head")
        .Ink(0x8A93A8, IronShade).At(0, .38f, -.02f).Turn(-8, 0, 0).Ball(.375f, 16, 7, .5f)
        .Ink(Gold, GoldShade).At(0, .39f, -.02f).Turn(-8, 0, 0).Ring(.365f, .04f, 16).At(0, .74f, -.07f).Spike(.07f, .2f);
}
