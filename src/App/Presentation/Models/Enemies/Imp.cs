/*
 * Defines an enemy with a skeleton of its own, nine bones under the hips, instead of the biped
 * one. Model shapes the body and paints a face on it through the dome in belly, while Side adds
 * what comes in pairs. The poses, read against the same Bones, are timed into clips by Motions,
 * and Figure ties everything together. Fields are set in the order they are written, so Bones and
 * belly must stay above their users.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>A red sack of coins with legs, horns and a tail. Being hit tickles.</summary>
public static class Imp
{
    public static readonly BoneTree Bones = new("""
        hips   -     0 .34 0
        sack   hips  0 0 0
        neck   sack  0 .82 0
        coins  neck  0 .2 0
        tail   sack  0 .16 -.42
        armL   sack  -.48 .4 .06
        armR   sack  .48 .4 .06
        legL   hips  -.2 .04 0
        legR   hips  .2 .04 0
        """);

    /// <summary>
    /// One dome serves as both the sack's surface and the guide for its face: Line and On take
    /// angles on it instead of coordinates. Change it here and mouth, eyes and patches follow the
    /// new shape.
    /// </summary>
    private static readonly Dome belly = new(0, .38f, 0, .53f, .46f, .5f);

    public static readonly Model Model = new("IMP", s =>
    {
        belly.Sculpt(s.On("sack").Ink(0xF04A4E, 0x9A2440));
        s.Painted(face =>
        {
            belly.Line(face.Ink(Socket, Socket), .05f, (-40, 12), (-24, -1), (0, -6), (24, -1), (40, 12));
            belly.On(face.Ink(0xFF8FA3, 0xFF8FA3), -6, -15, .03f).Size(1, .3f, 1.1f).Ball(.09f, 9, 5);
            belly.On(face.Ink(Gold, Gold), 16, -3, .04f).Box(.08f, .04f, .09f, .01f);
            belly.On(face.Ink(0xFFC070, 0xFFC070), 150, 24, -.01f).Box(.24f, .05f, .22f, .02f);
        });
        // Only points above .2 are bent, which picks the two rings of the lip at .22 and leaves
        // the neck round. Seven waves run round it, so the lip moves between .18 and .26, with a
        // crest straight ahead where the angle is 0. The lathe has 14 steps, two to a wave; more
        // waves would need more steps.
        s.On("neck")
            .Ink(0xF04A4E, 0x9A2440).Bent(frill => frill.Lathe(14, (.26f, -.1f), (.19f, .02f), (.35f, .22f), (.28f, .22f), (0, .12f)),
            at => at.Y > .2f ? at with { Y = at.Y + .04f * MathF.Cos(MathF.Atan2(at.X, at.Z) * 7) } : at);
        s.Ink(Cream, 0xC9A060).Ring(.21f, .05f, 12);
        s.On("coins");
        // The f suffixes in the first row matter: that row makes the element type all floats, and
        // the whole numbers in the other rows convert to it. Without them the array has no common
        // type.
        foreach (var (x, y, z, tilt, turn) in new[]
        {
            (0f, .14f, 0f, 60f, 10f), (.15f, .05f, .08f, 34, 70), (-.15f, .06f, .06f, 40, -60), (0, .04f, -.15f, -30, 0),
        })
        {
            s.Glow(0xFFD65A, .25f).At(x, y, z).Turn(tilt, turn, 0).Lathe(12, (0, -.03f), (.16f, -.03f), (.16f, .03f), (0, .03f));
            // The mark uses the place and turn just set for its coin. Its middle is at .05 and the
            // coin's face at .03, so it stands out on both sides.
            s.Painted(face => face.Ink(0xF0A02E, 0xF0A02E).Lathe(4, (0, -.05f), (.1f, -.03f), (.1f, .03f), (0, .05f)));
        }
        s.On("tail").Ink(0xF04A4E, 0x9A2440).Tube(6, (0, 0, .06f, .06f), (0, -.04f, -.22f, .04f), (0, .2f, -.4f, .035f));
        s.Ink(Gold, GoldShade).At(0, .22f, -.41f).Turn(-20, 0, 0).Size(1, 1, .4f).Spike(.12f, .22f, 4);
        s.Both(Side);
    }, Bones);

    /// <summary>
    /// Tickled throws the coins up by .36, Empty shrinks them to .01 so that they vanish, and Limp
    /// inherits that because it is built from Empty.
    /// </summary>
    private static readonly Pose
        Giggle = Pose.Read(Bones, "sack -18 0 6; neck 6 0 8; tail 0 30 0; armL -50 0 -20; armR -50 0 20; legL 0 -16 0; legR 0 16 0"),
        Scamper = Pose.Read(Bones, """
            sack -10 14 9; sack* 1.06 .92 1.06; neck -10 0 -14; tail 0 -40 0; armL -60 0 -70; armR 40 0 70; legL -66 0 0; legR 60 0 0
            """),
        Air = Scamper.But("hips@ 0 .18 0; sack -16 0 0; sack* .95 1.08 .95; neck -20 0 0; coins@ 0 .12 0; legL 0 0 0; legR 0 0 0"),
        Tickled = Giggle.But("sack -30 0 0; sack* 1.24 .76 1.24; coins@ 0 .36 0; armL 0 0 -140; armR 0 0 140"),
        Empty = Giggle.But("hips@ 0 -.3 0; sack 0 0 0; sack* 1.35 .2 1.35; coins* .01 .01 .01; legL -90 -30 0; legR -90 30 0"),
        // An empty sack that still sits up, its neck hanging to one side.
        Limp = Empty.But("hips@ 0 -.24 0; sack -10 0 14; sack* .95 .6 .95; neck 30 0 60; neck* 1 .7 1; armL 0 0 -10; armR 0 0 10");

    /// <summary>
    /// The mirrored pose comes at half time, with a hop before and after it, so the loop rocks
    /// evenly to both sides. Three of the clips below share this one.
    /// </summary>
    private static readonly PoseClip giggling = new(.7f, true, (0, Giggle), (.17f, Air), (.35f, Giggle.Mirror(Bones)), (.52f, Air));

    /// <summary>
    /// In the fall the hips' turn is a running total: 360 at .3 seconds, 720 at .56, 1080 at 1.4.
    /// The keys in between repeat the 720, since a key without it would stand for no turn at all.
    /// The last key also shrinks the hips to .01, and with them the whole figure.
    /// </summary>
    public static readonly MotionTable Motions = new EnemyClips(
        Idle: giggling,
        Walk: new(.4f, true, (0, Scamper), (.1f, Air), (.2f, Scamper.Mirror(Bones)), (.3f, Air.Mirror(Bones))),
        Warning: giggling,
        Attack: giggling,
        Hit: EnemyClips.Reel(Tickled, Giggle),
        Fall: new(1.6f, false, (0, Tickled), (.3f, Air.But("hips@ 0 1 0; hips 0 360 0; sack* .8 1.3 .8")),
            (.56f, Empty.But("hips 0 720 0")), (.74f, Limp.But("hips 0 720 0")),
            (.9f, Limp.But("hips 0 720 0; sack 0 0 -8")), (1.1f, Limp.But("hips 0 720 0")),
            (1.4f, Limp.But("hips@ 0 .1 0; hips 0 1080 0; hips* .01 .01 .01"))))
    {
        Pace = 4.4f,
    }.ToTable(Bones, "sack", "coins", "armL", "armR");

    public static readonly Figure Figure = new(Model, Motions) { WeaponBone = "coins", WeaponTip = default, Height = 1.8f };

    /// <summary>
    /// Both runs this for each side, so only the right arm and leg are named here and the left ones
    /// come from the mirroring.
    /// </summary>
    private static void Side(Sculptor s)
    {
        s.On("sack").Painted(eye =>
        {
            belly.On(eye.Ink(White, White), 23, 26).Size(1, .4f, 1.15f).Ball(.125f, 12, 7);
            belly.On(eye.Ink(Eye, Eye), 20, 25, .04f).Size(1, .4f, 1.15f).Ball(.07f, 10, 6);
            belly.On(eye.Ink(White, White), 17, 29, .065f).Ball(.022f, 6, 4);
        });
        s.Ink(Cream, 0xC9A060).At(0, 0, 0).Tube(7, (.32f, .66f, .06f, .09f), (.5f, .8f, .08f, .07f), (.5f, 1.02f, .06f, .005f));
        s.On("armR").Ink(0x9A2440, 0x6A1830).Limb(.055f, .045f, .18f).At(0, -.22f, 0).Ball(.08f, 9, 6);
        s.On("legR").Limb(.06f, .05f, .28f);
        s.Ink(Gold, GoldShade).Tube(8, (0, -.31f, -.04f, .085f), (0, -.32f, .14f, .075f), (0, -.22f, .3f, .015f));
    }
}
