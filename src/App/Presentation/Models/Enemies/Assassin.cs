/*
 * Dresses the shared undead body in a veil and a torn cloak, puts a sickle in both hands and gives
 * the figure its own way of moving. Idle, Walk, Warning and Attack clips are laid over
 * DeadMotions.Table, and its other motions stay as they are there. Static fields are set in the
 * order they are written, so the poses must stand above Motions, and Model and Motions above
 * Figure.
 */
using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Biped;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The Assassin's figure: a torn veil and two sickles that cross before they cut.</summary>
public static class Assassin
{
    private const uint Veil = 0x4A3A78, VeilShade = 0x271E48;

    public static readonly Model Model = new("Assassin", s =>
    {
        // The body comes first and selects its own bones and inks. After it, bone and ink carry
        // over from statement to statement: the spike below names neither and still belongs to the
        // veiled head.
        DeadBody.Sculpt(s);
        s.On("head").Ink(Veil, VeilShade).At(0, .33f, -.05f).Turn(-30, 0, 0).Ball(.395f, 17, 9, .4f).At(0, .2f, -.1f).Ball(.345f, 14, 8);
        s.At(0, .62f, -.26f).Turn(-64, 0, 0).Spike(.18f, .42f, 8);
        s.Ink(0x8A5FD0, Veil).At(0, .3f, .09f).Turn(62, 0, 0).Ring(.355f, .045f, 17);
        s.Ink(Veil, VeilShade).At(0, .08f, .18f).Turn(-8, 0, 0).Box(.42f, .24f, .26f, .09f, 1.1f, 2);
        // The function gives the share of the backEnd bone in moving the cloak: 0 at y -.18, .5 at
        // -.43 and 1 at -.68, so the hem trails behind the shoulders.
        s.On("back").Ink(Veil, VeilShade)
            .Between("backEnd", at => (-at.Y - .18f) / .5f, cloth => Cloth.Hang(cloth, .24f, .4f, .95f, torn: .16f));
        s.Both(Sickle);
    }, Bones);

    /// <summary>
    /// In a pose text, a bare bone name takes angles and "hips@" a shift. Poses made with With keep
    /// what they don't name: Cut still has Low's head at -40.
    /// </summary>
    private static readonly Pose
        Low = Pose("""
            hips@ 0 -.12 0; chest 30 0 0; head -40 0 0; armL 30 0 -34; foreL -60 0 0; armR 30 0 34; foreR -60 0 0; legL -40 0 -12;
            shinL 50 0 0; legR 10 0 12; shinR 30 0 0; back 30 0 0
            """),
        Lower = Low.With(Bones, "hips@ 0 -.17 0; chest 34 0 0; shinL 60 0 0; shinR 40 0 0; back 36 0 0"),
        Dart = Stride.With(Bones, """
            hips@ 0 -.1 0; chest 44 10 0; head -54 -8 0; armL 70 0 -20; foreL -20 0 0; armR 70 0 20; foreR -20 0 0; back 64 0 0
            """),
        Skim = Biped.Pass.With(Bones, """
            hips@ 0 .02 0; chest 42 0 0; head -52 0 0; armL 74 0 -22; foreL -16 0 0; armR 74 0 22; foreR -16 0 0; back 70 0 0
            """),
        Crossed = Low.With(Bones, "chest 10 0 0; head -26 0 0; armL -84 0 34; foreL -60 0 0; armR -84 0 -34; foreR -60 0 0"),
        Cut = Low.With(Bones, """
            hips@ 0 -.14 .2; chest 34 0 0; armL -70 0 -70; foreL -10 0 0; armR -70 0 70; foreR -10 0 0; legL -60 0 -6; legR 40 0 8
            """);

    /// <summary>
    /// The crossed arms are held until .42 and the cut lands at .5, the moment at which the shared
    /// attack strikes too. Warning ends crossed and Attack begins crossed, so one runs into the
    /// other.
    /// </summary>
    public static readonly MotionTable Motions = DeadMotions.Table.With(
        ("Idle", new PoseClip(1.6f, true, (0, Low), (.8f, Lower))),
        ("Walk", Biped.Walk(.5f, Dart, Skim)),
        ("Warning", new PoseClip(1, false, (0, Low), (.3f, Crossed), (1, Crossed.With(Bones, "hips@ 0 -.2 -.08")))),
        ("Attack", new PoseClip(.67f, false, (0, Crossed), (.42f, Crossed), (.5f, Cut),
            (.6f, Crossed.With(Bones, "hips@ 0 -.14 .2")), (.67f, Low))));

    public static readonly Figure Figure = new(Model, Motions) { WeaponTip = new(0, 0, .4f) };

    private static void Sickle(Sculptor s)
    {
        // The handle is turned along y and then tipped by 90 degrees to lie along z, from -.16 to
        // .21. The blade starts at z .2, at its front end.
        s.On("handR").Ink(DarkLeather).Turn(90, 0, 0).Lathe(7, (0, -.16f), (.045f, -.15f), (.04f, .2f), (0, .21f));
        s.Ink(Steel, 0x8E9FC0).At(0, 0, .2f);
        const int steps = 7;
        for (var i = 0; i < steps; i++)
        {
            // Outer edge from a to b, inner edge from c back to d.
            var (a, b, c, d) = (Edge(i, 1), Edge(i + 1, 1), Edge(i + 1, 0), Edge(i, 0));
            // Sharp outside, thick inside: a blade with two faces.
            var thick = new Vector3(.03f, 0, 0);
            s.Triangle(a, b, c + thick).Triangle(a, c + thick, d + thick);
            // The corners run the other way round than in the first pair, so that this face looks
            // to the opposite side.
            s.Triangle(b, a, c - thick).Triangle(c - thick, a, d - thick);
        }

        static Vector3 Edge(int step, float outward)
        {
            // Without the cast this would be a division of integers, giving 0 for all steps but
            // the last.
            var share = step / (float)steps;
            var (sine, cosine) = MathF.SinCos(share * 3.3f);
            // The blade is .13 wide at step 0, with its edges at y .09 and -.04, and narrows to
            // nothing at step 7, where both radii are .2. The sweep of 3.3 radians is a little
            // over half a turn.
            var radius = .2f + .13f * outward * (1 - share);
            return new Vector3(0, cosine * radius - .24f, sine * radius);
        }
    }
}
