/*
 * Makes an archer from the shared dead body, built without its usual eyes to leave room for a
 * single large one. Model adds the eye, a hood and the crossbow in the right hand. Creep is the
 * base pose, Aimed and Kick follow from it, and Motions replaces four clips of the shared table
 * with them.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Biped;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The Sniper's figure: one huge eye and a crossbow.</summary>
public static class Sniper
{
    public static readonly Model Model = new("Sniper", s =>
    {
        DeadBody.Sculpt(s, hasEyes: false);
        s.On("head").Ink(Bone, BoneShade).At(0, .36f, .16f).Turn(82, 0, 0).Ring(.235f, .06f, 18);
        // Each layer reaches a little further forward than the one before, or it would be hidden:
        // the white ends at z = .375, the iris at .385, the pupil at .405 and the glint at .415.
        s.Painted(eye => eye.Ink(White, 0xE8DFF2).At(0, .36f, .13f).Ball(.245f, 17, 11)
            .Glow(0xFFC23E, .8f).At(0, .38f, .31f).Size(1, 1, .5f).Ball(.15f, 14, 9)
            .Ink(Socket, Socket).At(0, .385f, .365f).Size(.7f, 1.3f, .5f).Ball(.08f, 10, 6)
            .Ink(White, White).At(-.06f, .45f, .385f).Ball(.03f, 6, 4));
        s.Ink(DeadCloth, DeadClothShade).At(0, .44f, -.06f).Turn(-20, 0, 0).Ball(.385f, 16, 8, .55f)
            .At(0, .78f, -.2f).Turn(-50, 0, 0).Spike(.16f, .36f, 8);
        Crossbow(s);
    }, Bones);

    /// <summary>
    /// In Aimed the chest turns by -14 and the head by 14, so the face keeps looking ahead.
    /// </summary>
    private static readonly Pose
        Creep = Pose("""
            hips@ 0 -.08 0; chest 16 0 0; head -28 0 0; armL -50 0 20; foreL -50 0 0; armR -40 0 -4; foreR -60 0 0; legL -24 0 -8;
            shinL 34 0 0; legR 4 0 8; shinR 20 0 0
            """),
        Aimed = Creep.With(Bones, """
            hips@ 0 -.14 -.06; chest 4 -14 0; head -18 14 0; armL -92 0 26; foreL -12 0 0; armR -82 0 -10; foreR -14 0 0;
            handR 4 0 0
            """),
        Kick = Aimed.With(Bones, "hips@ 0 -.1 -.16; chest -12 -18 0; armR -100 0 -10");

    /// <summary>
    /// Warning and Aiming both end on Aimed, where the attack starts. The recoil comes fast, within
    /// .04 seconds after .46, and fades by .67.
    /// </summary>
    public static readonly MotionTable Motions = DeadMotions.Table.With(
        ("Idle", new PoseClip(1.6f, true, (0, Creep), (.8f, Creep.With(Bones, "hips@ 0 -.12 0; head -26 20 0")))),
        ("Warning", new PoseClip(1, false, (0, Creep), (.2f, Aimed), (1, Aimed))),
        ("Aiming", new PoseClip(.3f, false, (0, Creep), (.3f, Aimed))),
        ("Attack", new PoseClip(.67f, false, (0, Aimed), (.46f, Aimed), (.5f, Kick), (.67f, Creep))));

    public static readonly Figure Figure = new(Model, Motions) { WeaponTip = new(0, -.8f, .1f) };

    private static void Crossbow(Sculptor s)
    {
        s.On("handR").Ink(Wood, DarkWood).At(0, -.28f, .06f).Box(.13f, .8f, .14f, .04f);
        s.Ink(0x9A6238, DarkWood);
        // Seven short pieces form the bow. The square bends it back: the middle is at -.6 and the
        // ends, at x = .39, are at -.402. The string below is drawn at -.4 for that reason and
        // must follow if the curve changes.
        for (var i = -3; i <= 3; i++)
            s.At(i * .13f, -.6f + i * i * .022f, .06f).Turn(0, 0, 90 + i * 9).Lathe(7, (0, -.09f), (.05f, -.08f), (.05f, .08f), (0, .09f));
        s.Ink(Cream, Cream).At(0, -.4f, .06f).Turn(0, 0, 90).Lathe(4, (.013f, -.4f), (.013f, .4f));
        s.Ink(Iron, IronShade).At(0, -.74f, .12f).Turn(180, 0, 0).Spike(.06f, .2f, 4);
    }
}
