/*
 * Builds the Giant on the common biped bones but with a body of its own, without DeadBody. Trunk,
 * hump and grass are made first, then the paired limbs, the head and the club in the right hand.
 * All its poses derive from Loom, directly or through Sit, and the clips made from them replace
 * five of those in DeadMotions.Table; hits and staggers stay shared. Figure joins the two,
 * enlarges the whole and marks the club's end.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Biped;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The Giant's figure: a grassy hump, shoulders above the head, and a tree trunk for a club.</summary>
public static class Giant
{
    private const uint Hide = 0xA98563, HideShade = 0x6B4F44;

    public static readonly Model Model = new("Giant", s =>
    {
        // The profile begins and ends at radius 0, so the hips are closed above and below.
        s.On("hips").Ink(0x6E5138, 0x47342A).At(0, .02f, 0).Lathe(14, (0, -.26f), (.42f, -.24f), (.47f, -.05f), (.4f, .14f), (0, .16f));
        s.On("chest").Ink(Hide, HideShade).At(0, .3f, -.04f).Size(1.25f, 1, 1).Ball(.52f, 17, 11);
        s.Ink(0x8CC957, 0x4F8A42).At(0, .5f, -.26f).Turn(-30, 0, 0).Size(1.3f, .9f, 1.05f).Ball(.5f, 16, 8, .42f);
        // Place and lean of five grass blades. The lean has the opposite sign to x, 18 degrees at
        // -.3 and -16 at .3, so the blades spread into a tuft instead of standing parallel.
        foreach (var (x, z, lean) in new[] { (-.3f, -.3f, 18f), (0f, -.18f, 0f), (.3f, -.34f, -16f), (.1f, -.52f, -4f), (-.14f, -.5f, 8f) })
            s.Ink(0xB6E374, 0x6FB24E).At(x, .93f, z).Turn(-14, 0, lean).Spike(.07f, .28f, 5);
        s.Ink(White).At(.32f, .9f, -.2f).Size(1, .5f, 1).Ball(.08f, 7, 4).Ink(Gold).At(.32f, .94f, -.2f).Ball(.045f, 6, 4);
        s.Both(Limbs);
        Head(s);
        // The trunk is turned along y and tipped to lie along z. Its ends at -.5 and .82 come to z
        // -.16 and 1.16, so a short piece sticks out behind the fist, and it thickens from .1 at
        // the grip to .22.
        s.On("handR").Ink(0x9A6238, DarkWood)
            .At(0, 0, .34f).Turn(90, 0, 0).Lathe(9, (0, -.5f), (.09f, -.49f), (.1f, 0), (.2f, .62f), (.22f, .78f), (0, .82f));
        // The pale cut face peaks at 1.13 + .035 = 1.165, just beyond the trunk's end at 1.16, so
        // the wood doesn't cover it.
        s.Ink(0xE2BE8A, 0xC49A62).At(0, 0, 1.13f).Turn(90, 0, 0).Lathe(9, (.17f, .02f), (0, .035f));
        s.Ink(0x6FBF52, 0x3D8A42).At(.05f, .2f, .84f).Turn(0, 0, -20).Size(1, .4f, 1.4f).Ball(.13f, 8, 5);
    }, Bones);

    /// <summary>
    /// "head@ 0 -.18 .3" sets the head lower and further forward, below the line of the shoulders.
    /// The other poses don't name it and so inherit it; a pose read from scratch would lift the
    /// head back onto the neck. Doze builds on Sit and keeps its stretched legs.
    /// </summary>
    private static readonly Pose
        Loom = Pose("""
            hips@ 0 0 0; chest 20 8 0; head -34 -8 0; head@ 0 -.18 .3; armL 10 0 -26; foreL -24 0 0; armR 4 0 28; foreR -34 0 0;
            handR 20 0 0; legL -6 0 -12; legR 4 0 12
            """),
        Heave = Loom.With(Bones, "hips@ 0 -.05 0; chest 24 8 0; armL 6 0 -30; armR 0 0 32"),
        Tread = Loom.With(Bones, """
            hips@ 0 -.03 0; hips 0 0 5; chest 22 14 -4; armL 26 0 -22; armR -22 0 26; legL -34 0 -8; shinL 16 0 0; legR 26 0 12;
            shinR 24 0 0
            """),
        Sway = Loom.With(Bones, "hips@ 0 .04 0; hips 0 0 -4; legR -14 0 10; shinR 50 0 0"),
        High = Loom.With(Bones, """
            hips@ 0 .03 -.1; chest -16 20 0; head -20 -20 0; armL -150 0 20; foreL -40 0 0; armR -170 0 10; foreR -40 0 0;
            handR -20 0 0
            """),
        Smash = Loom.With(Bones, """
            hips@ 0 -.2 .2; chest 52 0 0; head -56 0 0; armL -70 0 20; foreL -8 0 0; armR -72 0 -6; foreR -8 0 0; handR 60 0 0;
            legL -50 0 -14; shinL 48 0 0; legR 24 0 14; shinR 16 0 0
            """),
        Sit = Loom.With(Bones, """
            hips@ 0 -.36 -.1; chest 4 0 0; head -14 0 0; armL 0 0 -34; foreL -10 0 0; armR 10 0 40; foreR -10 0 0; handR 60 0 0;
            legL -84 0 -24; shinL 10 0 0; legR -84 0 24; shinR 10 0 0
            """),
        Doze = Sit.With(Bones, "hips@ 0 -.4 -.06; chest 30 0 8; head 12 0 16; armL 10 0 -24; armR 20 0 26");

    /// <summary>
    /// Attack is longer than the shared one, .9 against .67, but still strikes at .5; the extra
    /// time goes into holding the smash until .72 and getting up slowly. In Death the hips go from
    /// -.36 up to -.28 and back between .22 and .42, a small bounce as the weight lands.
    /// </summary>
    public static readonly MotionTable Motions = DeadMotions.Table.With(
        ("Idle", new PoseClip(2.4f, true, (0, Loom), (1.2f, Heave))),
        ("Walk", Biped.Walk(1, Tread, Sway)),
        ("Warning", new PoseClip(1, false, (0, Loom), (.4f, High), (1, High.With(Bones, "hips@ 0 .08 -.16; chest -24 24 0")))),
        ("Attack", new PoseClip(.9f, false, (0, High), (.42f, High), (.5f, Smash), (.72f, Smash), (.9f, Loom))),
        // It sits down, falls asleep and sinks into the ground.
        ("Death", new PoseClip(2, false, (0, Loom), (.22f, Sit), (.32f, Sit.With(Bones, "hips@ 0 -.28 -.1")), (.42f, Sit), (.9f, Doze),
            (1.2f, Doze.With(Bones, "chest 24 0 8; head 6 0 16")), (1.5f, Doze), (2, Doze.With(Bones, "hips@ 0 -2.2 0")))));

    /// <summary>
    /// The tip is measured from the hand along the club, .06 short of its end at 1.16. If the
    /// club's length or place changes, this must follow.
    /// </summary>
    public static readonly Figure Figure = new(Model, Motions) { Size = 1.4f, WeaponTip = new(0, 0, 1.1f) };

    private static void Limbs(Sculptor s)
    {
        // Shoulder, upper arm and forearm are all shifted .12 outward from their bones. This makes
        // room for the broad chest and keeps the arm's parts in line with each other; the hand is
        // shifted by half as much.
        s.On("armR").Ink(Hide, HideShade).At(.12f, .06f, 0).Ball(.26f, 13, 8).At(.12f, 0, 0).Limb(.19f, .16f, .24f);
        s.On("foreR").At(.12f, 0, 0).Limb(.17f, .2f, .2f).Ink(Leather, DarkLeather).At(.12f, -.12f, 0).Ring(.18f, .05f);
        s.On("handR").Ink(Hide, HideShade).At(.06f, -.02f, 0).Ball(.2f, 12, 7);
        // The thigh has the inks of the hips, so both look like one garment, while the shin
        // returns to the hide.
        s.On("legR").Ink(0x6E5138, 0x47342A).Limb(.2f, .18f, .18f);
        s.On("shinR").Ink(Hide, HideShade).Limb(.18f, .17f, .12f).At(.02f, -.17f, .08f).Box(.32f, .2f, .44f, .09f);
    }

    private static void Head(Sculptor s)
    {
        // The ball is the skull and the box below it, .2 further forward, the heavy jaw.
        s.On("head").Ink(Hide, HideShade).At(0, .14f, .06f).Size(1, .9f, 1).Ball(.31f, 16, 10)
            .At(0, .02f, .2f).Box(.44f, .24f, .26f, .1f, 1, 2);
        s.Ink(0xC99A78, 0x9A6A58).At(0, .14f, .36f).Ball(.085f, 9, 6);
        // The glowing ball reaches z .372 and the dark one .36, so a small spark shows in front of
        // the socket. The brow comes after Painted has closed and is therefore sculpted like the
        // tusk, not painted.
        s.Both(side => side.Ink(Cream, 0xC9AE7C).At(.14f, .1f, .33f).Spike(.045f, .14f)
            .Painted(eye => eye.Ink(Socket, Socket).At(.12f, .23f, .3f).Ball(.06f, 8, 5).Glow(0xFFF08A)
            .At(.12f, .235f, .34f).Ball(.032f, 7, 5))
            .Ink(0x6E5138, 0x47342A).At(.13f, .32f, .28f).Turn(-20, 16, -10).Box(.22f, .08f, .12f, .035f));
    }
}
