/*
 * Holds the frog's skeleton, a set of key poses and the table that turns them into clips. Bones
 * come first, since poses are read against them. Every pose then grows out of sit, directly or
 * through another pose, and Table strings poses along time and ties each clip to a trigger or a
 * state. Static fields are set from top to bottom, so a pose has to stand below the one it is
 * derived from, and Table below them all.
 */
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The bones and clips of every frog. Warning and leap last a second and are scaled to the times of the match.</summary>
public static class FrogMotions
{
    /// <summary>
    /// Each row gives a bone, its parent and its offset from that parent, with "-" for the root.
    /// Offsets add up along the chain: the tongue rests at height .06 + .82 + .03 - .02 = .89 and
    /// depth .12 - .14 + .4 = .38. The lids have no offset, so they turn about the middle of the
    /// eye.
    /// </summary>
    public static readonly BoneTree Bones = new("""
        body    -       0 .06 0
        head    body    0 .82 .12
        jaw     head    0 .03 -.14
        tongue  jaw     0 -.02 .4
        throat  jaw     0 -.2 .52
        cheekL  head    -.7 .06 .42
        cheekR  head    .7 .06 .42
        eyeL    head    -.43 .42 .38
        eyeR    head    .43 .42 .38
        lidL    eyeL    0 0 0
        lidR    eyeR    0 0 0
        crown   head    0 .47 -.08
        armL    body    -.56 .5 .46
        armR    body    .56 .5 .46
        handL   armL    -.06 -.48 .2
        handR   armR    .06 -.48 .2
        thighL  body    -.72 .3 -.48
        thighR  body    .72 .3 -.48
        shinL   thighL  -.28 .1 .46
        shinR   thighR  .28 .1 .46
        footL   shinL   .06 -.38 -.5
        footR   shinR   -.06 -.38 -.5
        """);

    /// <summary>
    /// Lid settings shared by many poses. A positive first angle closes a lid and a negative one
    /// opens it beyond rest; the roll in Cross has opposite signs left and right to stay
    /// symmetrical.
    /// </summary>
    private const string Shut = "lidL 64 0 0; lidR 64 0 0", Wide = "lidL -34 0 0; lidR -34 0 0", Cross = "lidL 8 0 -22; lidR 8 0 22";

    /// <summary>
    /// A plain bone name sets angles in degrees, "@" an offset and "*" a scale. But keeps the base
    /// pose and replaces only the settings it names, so the later call wins: dive takes Wide lids
    /// from soar, and Cross then replaces them. That is also why dive writes zeros for shins and
    /// feet, which would otherwise keep soar's bend.
    /// </summary>
    private static readonly Pose
        sit = Pose.Read(Bones, "head -12 0 0; crown -4 0 -8"),
        gulp = sit.But("body* 1.02 .98 1.02; throat* 1.2 1.45 1.3; head -15 0 0; crown -2 0 -4"),
        doze = sit.But(Shut).But("body* 1.06 .86 1.04; head 0 0 4; crown 14 0 -22; crown@ .06 0 .08"),
        snore = doze.But("body* 1.08 .92 1.06; throat* 1.3 1.7 1.5; head -7 0 3"),
        stare = sit.But(Wide).But("body* .94 1.14 .96; eyeL* 1.2 1.2 1.2; eyeR* 1.2 1.2 1.2; crown@ 0 .3 0"),
        puffed = sit.But(Cross).But("body* 1.1 .86 1.06; cheekL* 2.2 2.2 2.2; cheekR* 2.2 2.2 2.2; throat* 1.25 1.4 1.3; head -8 0 0"),
        bursting = puffed.But("body* 1.2 .72 1.12; cheekL* 3 3.4 3; cheekR* 3 3.4 3; throat* 1.4 1.7 1.5; crown 0 0 6"),
        croak = sit.But(Cross)
            .But("body -10 0 0; body* 1 1.08 1; head -44 0 0; jaw 50 0 0; tongue@ 0 .08 .2; tongue -20 0 0; crown@ 0 .1 0"),
        leap = sit.But(Wide).But("""
            body -30 0 0; body@ 0 .3 0; body* .86 1.14 1.1; head 4 0 0; armL 50 0 -20; armR 50 0 20; thighL 110 0 0; thighR 110 0 0;
            shinL -110 0 0; shinR -110 0 0; footL 110 0 0; footR 110 0 0; crown -24 0 0
            """),
        soar = sit.But(Wide).But("""
            body -4 0 0; head -24 0 0; jaw 22 0 0; armL -40 0 -70; armR -40 0 70; thighL 70 30 -30; thighR 70 -30 30; shinL -70 0 0;
            shinR -70 0 0; footL 90 0 0; footR 90 0 0; crown@ 0 .22 0
            """),
        dive = soar.But(Cross).But("""
            body 14 0 0; body* .92 1.14 .96; head -30 0 0; armL -46 0 -30; armR -46 0 30; thighL 0 0 -36; thighR 0 0 36; shinL 0 0 0;
            shinR 0 0 0; footL 0 0 0; footR 0 0 0; crown@ 0 .6 -.1; crown -10 60 10
            """),
        splat = sit.But(Shut).But("body* 1.32 .56 1.24; armL 0 0 -40; armR 0 0 40; cheekL* 1.8 2 1.8; cheekR* 1.8 2 1.8; crown@ 0 .5 0"),
        rebound = sit.But("body* .94 1.1 .95; crown 6 0 10"),
        woozy = sit.But("body* 1.06 .9 1.04; head -10 8 10; lidL 40 0 0; lidR -30 0 0; jaw 14 0 0; tongue@ .2 .08 .36; tongue 24 20 0"),
        swollen = stare.But("""
            body* 1.36 1.5 1.32; cheekL* 2.6 2.6 2.6; cheekR* 2.6 2.6 2.6; throat* 1.4 1.8 1.5; armL 0 0 -70; armR 0 0 70; crown@ 0 .4 0
            """),
        gone = swollen.But("body* .01 .01 .01; body@ 0 .7 0");

    /// <summary>Seconds into the death clip at which the frog pops.</summary>
    public const float PopsAt = .16f;

    /// <summary>Seconds of one breath in its sleep.</summary>
    public const float SnoreLength = 2.6f;

    /// <summary>
    /// PopsAt is used as a key time here, so the swelling peaks exactly at that constant.
    /// </summary>
    public static readonly MotionTable Table = new(Bones, new MotionLayer("body", null,
        new Motion("Death", new(.6f, false, (0, stare), (PopsAt, swollen), (PopsAt + .04f, gone)))
        {
            // The body shrinks to a hundredth in the .04 s after the pop and stays so for the
            // remaining .4 s of the clip.
            Trigger = "Death", IsFinal = true, IsUrgent = true, Fade = .03f,
        },
        new Motion("Jump", new(1, false, (0, bursting), (.08f, leap), (.26f, leap), (.52f, soar), (.84f, dive), (1, dive)))
        {
            // The first key is the last pose of JumpWarning, so the leap carries on from the full
            // cheeks. Key times are shares of the attack: with a duration of 2 s, leap is held
            // from .16 to .52 s.
            Trigger = "Jump", Speed = "AttackDuration", Fade = .03f,
        },
        new Motion("Land", new(.5f, false, (0, splat), (.1f, splat), (.3f, rebound), (.5f, sit))) { Trigger = "Land", Fade = .03f },
        new Motion("JumpWarning", new(1, false, (0, sit), (.3f, puffed), (1, bursting)))
        {
            // Puffing up takes the first .3 of the warning and the strain grows through the rest.
            Trigger = "JumpWarning", Speed = "WarningDuration", Stays = true,
        },
        new Motion("WakeUp",
            new(1.6f, false, (0, doze), (.2f, stare), (.45f, stare), (.75f, bursting), (.9f, croak), (1.3f, croak), (1.6f, sit)))
        {
            // Starts in doze, where Asleep begins, and ends in sit, where Idle begins. It names no
            // Speed and runs its own 1.6 s.
            Trigger = "WakeUp",
        },
        new Motion("Asleep", new(SnoreLength, true, (0, doze), (1.4f, snore))) { While = "Asleep", Fade = 0 },
        new Motion("Stunned", new(.9f, true, (0, woozy), (.45f, woozy.But("head -10 -8 -10")))) { While = "Stunned", Fade = .15f },
        new Motion("Idle", new(2, true, (0, sit), (.35f, gulp), (.7f, sit), (1.05f, gulp), (1.4f, sit), (1.6f, sit), (1.7f, sit.But(Shut)),
            (1.82f, sit)))));
}
