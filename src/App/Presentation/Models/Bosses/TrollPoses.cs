/*
 * Defines the troll's skeleton and the poses his clips are made of. Stand is read from text
 * against Bones, and every other pose descends from it, directly or through a chain such as Wound,
 * Swept, SweptOn and Coiled. A change to Stand therefore reaches all poses that do not replace the
 * same setting. The three text constants are expressions laid over a base before the pose adds its
 * own details. Static fields are set from top to bottom, also across the groups, so Roar has to
 * come after Stamp, and Teeter after Bumped.
 */
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The troll's bones and key poses. "post" is the fence post in his left hand: it has a size only while he throws it.</summary>
internal static class TrollPoses
{
    /// <summary>
    /// A row holds bone, parent and offset from the parent. Added up, the head rests at .56 + .14 +
    /// .7 = 1.4 and the right hand at .7 + .6 - .42 - .44 = .44. Left and right bones differ only
    /// in the sign of x; keep it so, because the model's shapes are made for the right and
    /// mirrored. Both eyes share one bone, so a blink closes them together, and glint lies in the
    /// same spot to be scaled separately. The club hangs from the right hand and the post from the
    /// left.
    /// </summary>
    public static readonly BoneTree Bones = new("""
        hips     -      0 .56 0
        chest    hips   0 .14 0
        belly    chest  0 .1 .08
        tail     hips   0 -.04 -.5
        head     chest  0 .7 .4
        eyes     head   0 .225 .315
        glint    eyes   0 0 0
        browL    head   -.17 .3 .32
        browR    head   .17 .3 .32
        earL     head   -.33 .16 0
        earR     head   .33 .16 0
        jaw      head   0 -.03 .04
        beard    jaw    0 -.17 .3
        beardEnd beard  0 -.26 .06
        armL     chest  -.68 .6 0
        foreL    armL   0 -.42 0
        handL    foreL  0 -.44 0
        armR     chest  .68 .6 0
        foreR    armR   0 -.42 0
        handR    foreR  0 -.44 0
        club     handR  0 -.05 0
        post     handL  0 -.05 0
        legL     hips   -.3 -.08 0
        shinL    legL   0 -.22 0
        legR     hips   .3 -.08 0
        shinR    legR   0 -.22 0
        bird     chest  0 1.1 -.1
        wingL    bird   -.09 .11 0
        wingR    bird   .09 .11 0
        """);

    /// <summary>
    /// Brows drop by .03 and move .01 towards each other, and tilt more than in Stand. It sets the
    /// ears too, so laid over Stand it replaces their rest angles.
    /// </summary>
    private const string Angry = "browL 0 0 -24; browR 0 0 24; browL@ .01 -.03 .02; browR@ -.01 -.03 .02; earL 0 -20 -24; earR 0 20 24";
    /// <summary>
    /// Squashes the eyes to about a fifth of their height and shrinks the glint to almost nothing,
    /// so no light is left in them. Laid over Bumped, as in Teeter, it replaces the wide eyes of
    /// that pose.
    /// </summary>
    private const string Shut = "eyes* 1 .22 1; glint* .01 .01 .01; browL 0 0 14; browR 0 0 -14; earL 0 0 38; earR 0 0 -38";
    /// <summary>
    /// Lifts the bird off the nest with its wings thrown up. Poses derived from a startled one keep
    /// the bird in the air unless they move it: Coiled raises it to .55 and lowers the wings to 40,
    /// and going from one to the other makes a wingbeat.
    /// </summary>
    private const string Startled = "bird@ 0 .4 0; wingL 0 0 -130; wingR 0 0 130";

    /// <summary>
    /// A plain name sets angles in degrees, "@" an offset and "*" a scale; But replaces what it
    /// names and keeps the rest. OtherStep thus has to name both legs to swap them, yet keeps the
    /// ears of Step. Stand shrinks the post to a hundredth, Aloft restores it to 1 and Hurled
    /// shrinks it again, so it vanishes from the hand during the throw. Angles may pass a full
    /// turn: Whirl has the hips at 0 and Whirled at 360, which look alike but make him spin once
    /// between them.
    /// </summary>
    public static readonly Pose
        Stand = Pose.Read(Bones, """
            post* .01 .01 .01; chest 10 6 0; head -32 -6 0; jaw 4 0 0; beard 10 0 0; browL 0 0 -10; browR 0 0 10; earL 0 0 14;
            earR 0 0 -14; armL -8 0 -20; foreL -26 0 0; armR -24 0 16; foreR -92 0 0; handR -14 14 0; legL -6 -14 -6; legR 0 14 6
            """),
        Breathe = Stand.But("""
            hips@ 0 -.035 0; chest 14 6 0; belly* 1.06 1 1.07; head -33 -2 3; jaw 9 0 0; armL -12 0 -24; earL 0 0 24; earR 0 0 -24;
            tail 0 30 0; bird 10 50 0; beardEnd 8 0 0
            """),
        Step = Stand.But("""
            hips@ -.03 -.04 0; hips 0 8 5; chest 15 -4 -6; head -36 -2 2; armL 26 0 -22; legL -38 -8 -6; shinL 20 0 0; legR 28 8 6;
            shinR 22 0 0; beard 10 0 10; beardEnd 0 0 12; tail 0 -30 0; earL 0 0 30; earR 0 0 -30; belly@ 0 -.03 0
            """),
        OtherStep = Step.But("""
            hips@ .03 -.04 0; hips 0 -8 -5; chest 15 14 6; head -36 -6 -2; armL -40 0 -22; legR -38 8 6; shinR 20 0 0; legL 28 -8 -6;
            shinL 22 0 0; beard 10 0 -10; beardEnd 0 0 -12; tail 0 30 0
            """),
        Pass = Stand.But("hips@ -.05 .06 0; hips 0 0 6; legR -26 8 8; shinR 56 0 0; bird@ 0 .05 0; earL 0 0 0; earR 0 0 0"),
        OtherPass = Stand.But("hips@ .05 .06 0; hips 0 0 -6; legL -26 -8 -8; shinL 56 0 0; bird@ 0 .05 0; earL 0 0 0; earR 0 0 0");

    // The club: a sweep from right to left, then a full turn the other way.
    public static readonly Pose
        Wound = Stand.But(Angry).But("""
            hips 0 24 0; hips@ .05 -.06 -.08; chest -4 44 -8; head -24 -50 0; jaw 14 0 0; armR -104 70 0; foreR -30 0 0; handR 64 0 0;
            armL -70 10 0; foreL -30 0 0; legL -24 -20 -10; shinL 24 0 0; legR 10 10 12; shinR 16 0 0
            """),
        WoundUp = Wound.But("hips 0 34 0; hips@ .08 -.1 -.12; chest -10 56 -10; head -20 -64 0; armR -112 84 0; jaw 24 0 0; beard 0 0 -14"),
        Swept = Wound.But(Startled).But("""
            hips 0 -16 0; hips@ 0 -.12 .12; chest 22 -30 4; head -44 34 0; jaw 30 0 0; armR -84 0 0; foreR -4 0 0; handR 76 0 0;
            armL 20 0 -50; beard -10 0 30
            """),
        SweptOn = Swept.But("hips 0 -34 0; chest 20 -52 6; head -40 58 0; armR -84 -24 0; foreR -16 0 0; jaw 10 0 0; beard 10 0 -16"),
        Coiled = SweptOn.But("hips 0 -50 0; hips@ 0 -.18 0; chest 16 -60 6; head -36 66 0; bird@ 0 .55 0; wingL 0 0 -40; wingR 0 0 40"),
        Whirl = Swept.But("""
            hips 0 0 0; hips@ 0 -.04 0; chest -4 0 8; head -26 0 0; armR -74 80 0; armL -80 -80 0; foreL -6 0 0; beard -50 0 0;
            tail 30 0 0
            """),
        Whirled = Whirl.But("hips 0 360 0; hips@ 0 -.1 0; chest 6 30 4");

    // Axes: he stamps, and each stamp sends a ring.
    public static readonly Pose
        KneeUp = Stand.But(Angry).But("""
            hips@ .12 .1 0; hips 0 0 -14; chest -8 0 4; head -24 0 8; jaw 20 0 0; legL -84 -30 -26; shinL 70 0 0; legR 0 10 16;
            armL -20 0 -116; foreL -50 0 0; armR -120 70 0; foreR -30 0 0; handR 50 0 0
            """),
        Stamp = KneeUp.But(Startled).But("""
            hips@ 0 -.16 0; hips 0 0 0; chest 24 0 0; chest* 1.05 .94 1.05; head -44 0 0; jaw 32 0 0; legL -40 -30 -20; shinL 44 0 0;
            legR -40 30 20; shinR 44 0 0; armL -30 0 -56; armR -60 70 0; foreR -40 0 0; handR 10 0 0; earL 0 0 40; earR 0 0 -40
            """);

    // Piles: he takes a fence post from his belt and throws it.
    public static readonly Pose
        Rummage = Stand.But("""
            chest 20 -22 8; head -24 -16 10; armL 10 0 -20; foreL -66 30 0; browL@ 0 .05 0; browR 0 0 24; jaw 0 0 8
            """),
        Aloft = Stand.But(Angry).But("""
            post* 1 1 1; hips@ -.04 -.04 -.08; chest -12 -34 0; head -20 30 0; jaw 16 0 0; armL -150 0 -40; foreL -60 0 0; handL 70 0 0
            """),
        Hurled = Aloft.But(Startled).But("""
            post* .01 .01 .01; hips@ 0 -.08 .12; chest 22 30 0; head -48 -26 0; jaw 30 0 0; armL -116 0 -6; foreL -4 0 0; legL -36 -8 -6;
            shinL 34 0 0; legR 24 8 6
            """);

    // The charge, and the wall that ends it.
    public static readonly Pose
        HeadDown = Stand.But(Angry).But("""
            hips@ 0 -.1 -.14; chest 40 0 0; head -54 0 0; armL -62 0 -24; foreL -10 0 0; armR 10 0 34; foreR -30 0 0; handR 130 0 0;
            legL -40 -8 -8; shinL 44 0 0; legR -20 8 8; shinR 30 0 0; tail 50 0 0; bird -30 0 0
            """),
        Paw = HeadDown.But("hips@ 0 -.07 -.18; legR 56 8 8; shinR 50 0 0; jaw 16 0 0"),
        Gallop = HeadDown.But("""
            hips@ 0 -.03 .1; chest 46 8 0; head -58 -8 0; jaw 26 0 0; armL 20 0 -40; legL -64 0 -4; shinL 24 0 0; legR 56 0 4;
            shinR 40 0 0; beard 40 0 0; bird@ 0 .2 -.3; wingL 0 0 -140; wingR 0 0 140
            """),
        OtherGallop = Gallop.But("chest 46 -8 0; head -58 8 0; armL -70 0 -30; legR -64 0 4; shinR 24 0 0; legL 56 0 -4; shinL 40 0 0"),
        Bound = Gallop.But("hips@ 0 .12 .1; chest 42 0 0; armL -24 0 -40; legL -10 0 -4; legR -10 0 4; wingL 0 0 -30; wingR 0 0 30"),
        Bumped = Stand.But(Startled).But("""
            hips@ 0 .04 -.3; chest -20 0 0; head -24 0 0; head* 1.15 1.1 .8; jaw 28 0 0; eyes* 1.1 1.5 1; armL -60 0 -60; armR -50 0 60;
            foreR -30 0 0; handR 40 0 0; legL -50 0 -10; earL 0 0 -40; earR 0 0 40
            """),
        Dizzy = Stand.But("""
            hips@ .06 -.08 -.16; chest 4 0 -12; head -26 10 -18; jaw 22 0 10; eyes* 1 .6 1; browL 0 0 22; browR 0 0 -22; earL 0 0 50;
            earR 0 0 -10; armL 0 0 -14; foreL -6 0 0; armR 0 0 34; foreR -20 0 0; handR 30 0 0; bird@ .3 .35 .5; bird 0 -90 0;
            wingL 0 0 -120; wingR 0 0 120
            """),
        OtherDizzy = Dizzy.But("""
            hips@ -.06 -.08 -.16; chest 4 0 12; head -26 -10 18; jaw 22 0 -10; earL 0 0 10; earR 0 0 -50; bird@ -.5 .35 .5; bird 0 90 0;
            wingL 0 0 -30; wingR 0 0 30
            """);

    // Asleep, before the fight and after it.
    public static readonly Pose
        Doze = Stand.But(Shut).But("""
            hips@ 0 -.34 -.1; chest 6 0 4; head -14 0 12; head@ 0 -.08 0; beard -20 0 -10; armL -10 0 -34; foreL -40 0 0; armR -30 50 10;
            foreR -30 0 0; handR 44 -10 0; legL -86 -26 0; shinL 6 0 0; legR -86 26 0; shinR 6 0 0
            """),
        Snore = Doze.But("chest -2 0 3; head -24 0 9; jaw 20 0 0; belly* 1.14 1.06 1.18; earL 0 0 20; earR 0 0 -20; beard -26 0 -8"),
        Yawn = Stand.But(Shut).But(Startled).But("""
            hips@ 0 .04 -.04; chest -14 0 0; chest* .97 1.08 1; head -30 0 0; jaw 52 0 0; beard -24 0 0; armL -20 0 -146; foreL -26 0 0;
            armR -140 70 0; foreR -20 0 0; handR 60 0 0; bird@ .1 .7 -.2
            """),
        Roar = Stamp.But("chest 20 0 0; head -44 0 0; head* 1.1 1.1 1.1; jaw 44 0 0; beard -30 0 0"),
        Teeter = Bumped.But(Shut)
            .But("hips@ 0 0 -.16; chest -8 0 6; head* 1 1 1; jaw 46 0 0; armL -20 0 -100; legL -10 0 -10; bird@ 0 .9 .2"),
        Flat = Doze.But("""
            hips@ 0 -.16 .3; hips -72 0 0; chest -6 0 0; head 34 14 0; head@ 0 .1 -.06; beard -40 0 0; jaw 6 0 0; armL 10 -22 -72;
            foreL -10 0 0; armR 10 14 70; foreR -6 0 0; handR 80 0 0; legL -10 0 -22; legR -10 0 22; bird@ 0 -.2 1.5; bird 78 0 0;
            wingL 0 0 -130; wingR 0 0 130
            """),
        Bounce = Flat.But("""
            hips@ 0 -.04 .3; legL -60 0 -22; legR -70 0 22; armL -30 0 -80; belly* 1.1 1.1 1.3; wingL 0 0 -30; wingR 0 0 30
            """),
        Sleep = Flat.But("bird@ .24 -1.1 .7; wingL 0 0 0; wingR 0 0 0"),
        DeepSleep = Sleep.But("belly* 1.1 1.05 1.22; bird@ .24 -1.1 .82; jaw 22 0 0; legL -10 0 -26; legR -10 0 26");
}
