/*
 * Defines the bone tree shared by two-legged figures, with poses and clips written against it.
 * Pose reads text into a pose for these bones, and Walk turns two such poses into a looping cycle.
 * Bones must stay the first field, since the poses below it are read against it as the class
 * initialises.
 */
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The skeleton of all two-legged figures, and their shared poses. Heads are tilted back so that faces show from above.</summary>
public static class Biped
{
    /// <summary>
    /// Each row gives a bone, its parent and its offset from that parent, so moving a bone carries
    /// everything below it. The head rests at .54 + .12 + .54 = 1.2 above the ground.
    /// </summary>
    public static readonly BoneTree Bones = new("""
        hips     -      0 .54 0
        chest    hips   0 .12 0
        head     chest  0 .54 .03
        armL     chest  -.37 .37 0
        foreL    armL   0 -.25 0
        handL    foreL  0 -.23 0
        armR     chest  .37 .37 0
        foreR    armR   0 -.25 0
        handR    foreR  0 -.23 0
        legL     hips   -.16 -.04 0
        shinL    legL   0 -.24 0
        legR     hips   .16 -.04 0
        shinR    legR   0 -.24 0
        back     chest  0 .42 -.24
        backEnd  back   0 -.42 -.05
        top      head   0 .66 -.06
        topEnd   top    0 .22 -.04
        string   handL  0 0 0
        eyes     head   0 .28 .3
        """);

    public static readonly Pose
        Rest = Pose("""
            chest 5 -12 0; head -20 12 0; armL 8 0 -22; foreL -50 0 0; armR 10 0 24; foreR -62 0 0; handR 12 0 0; legL -8 0 -7;
            shinL 10 0 0; legR 6 0 7; shinR 6 0 0; hips@ 0 -.02 0; back 8 0 0; backEnd 4 0 0
            """),
        Breath = Pose("""
            chest 8 -12 0; head -17 12 0; armL 5 0 -25; foreL -56 0 0; armR 7 0 27; foreR -68 0 0; handR 16 0 0; legL -11 0 -7;
            shinL 16 0 0; legR 3 0 7; shinR 12 0 0; hips@ 0 -.05 0; back 11 0 0; backEnd 8 0 0; top 6 0 0
            """),
        Stride = Pose("""
            hips@ 0 -.04 0; chest 18 14 0; head -30 -10 0; armL 48 0 -14; foreL -75 0 0; armR -42 0 14; foreR -70 0 0; legL -52 0 -2;
            shinL 22 0 0; legR 42 0 2; shinR 48 0 0; back 42 0 0; backEnd 14 0 0; top -18 0 0; topEnd -14 0 0
            """),
        Pass = Pose("""
            hips@ 0 .08 0; chest 14 0 0; head -27 0 0; armL 8 0 -16; foreL -80 0 0; armR -4 0 16; foreR -80 0 0; legL -6 0 0;
            shinL 12 0 0; legR -22 0 0; shinR 98 0 0; back 50 0 0; backEnd 4 0 0; top -26 0 0; topEnd -20 0 0
            """);

    public static readonly PoseClip Idle = new(2, true, (0, Rest), (1, Breath));
    /// <summary>
    /// The keys fall at 0, .1325, .265 and .3975 s: stride, pass, then both mirrored, before the
    /// loop returns to the first stride.
    /// </summary>
    public static readonly PoseClip Run = Walk(0.53f, Stride, Pass);

    /// <summary>
    /// The Stage prefix is needed because this method hides the type of the same name.
    /// </summary>
    public static Pose Pose(string text) => Stage.Pose.Read(Bones, text);

    /// <summary>A walk cycle from half a step; the other half is mirrored.</summary>
    public static PoseClip Walk(float length, Pose stride, Pose pass) => new(length, true,
        (0, stride), (length / 4, pass), (length / 2, stride.Mirror(Bones)), (length * 3 / 4, pass.Mirror(Bones)));
}
