/*
 * Describes an enemy whose body swells, bursts and leaves its boots standing. Bones hangs fuse,
 * spark and arms from the keg but the legs from the hips, and the death clip depends on that
 * split. Model shapes the keg and calls Grin and Side, which place the face by angles on the
 * staves dome. Motions times the poses into clips, and Figure joins them to the model. The order
 * of the fields matters, because each initializer reads fields above it.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>A powder keg on two boots, with a fuse for hair. When it has blown up, only the boots are left.</summary>
public static class Kamikaze
{
    public static readonly BoneTree Bones = new("""
        hips   -     0 .42 0
        keg    hips  0 .02 0
        fuse   keg   0 .84 0
        spark  fuse  0 .42 -.24
        armL   keg   -.46 .42 0
        armR   keg   .46 .42 0
        legL   hips  -.18 0 0
        legR   hips  .18 0 0
        bootL  legL  0 -.22 0
        bootR  legR  0 -.22 0
        """);

    /// <summary>
    /// This dome is not sculpted; it only follows the keg's outline so that paint lands on the
    /// wood. At height .2 it gives a radius of about .457 where the lathe has .455. Change the
    /// lathe's profile and this must change too, or the face sinks in or floats.
    /// </summary>
    private static readonly Dome staves = new(0, .42f, 0, .48f, .72f, .48f);

    public static readonly Model Model = new("Kamikaze", s =>
    {
        s.On("keg").Ink(0xD9583C, 0x8E3030).Lathe(16, (0, 0), (.38f, 0), (.455f, .2f), (.48f, .42f), (.455f, .64f), (.38f, .84f));
        s.Ink(Wood, WoodShade).Lathe(16, (.38f, .82f), (0, .83f));
        s.Ink(0x6A6488, Socket).At(0, .06f, 0).Ring(.4f, .05f, 16).At(0, .81f, 0).Ring(.385f, .05f, 16);
        s.On("fuse").Ink(0x6A6488, Socket).Lathe(10, (.12f, 0), (.11f, .08f), (0, .09f));
        s.Ink(Cream, 0xC9A060).Tube(7, (0, 0, 0, .055f), (0, .22f, .05f, .05f), (0, .38f, -.06f, .05f), (0, .42f, -.24f, .045f));
        s.On("spark").Glow(FlameCore).Ball(.09f, 9, 6);
        // The rays stand 60 degrees apart and their tilt alternates: even ones get 50, odd ones 50
        // + 70 = 120, so the star points both up and down.
        for (var ray = 0; ray < 6; ray++)
            s.Painted(flame => flame.Glow(0xFF9A2E).Turn(50 + ray % 2 * 70, ray * 60, 0).Spike(.05f, .22f, 4));
        s.On("keg").Painted(Grin).Both(Side);
    }, Bones);

    /// <summary>
    /// Scales multiply down the tree, so the spark takes on those of keg and fuse. In Bursting its
    /// height is 1.3 * .2 * 7 = 1.82, which is why it needs a 7 to look about twice as big while
    /// the fuse burns down. For the same reason Boots only has to shrink the keg to .01 for fuse,
    /// spark and arms to vanish too.
    /// </summary>
    private static readonly Pose
        Fidget = Pose.Read(Bones, "keg -16 0 5; armL -20 0 -40; armR -20 0 50; legL 0 -14 -4; legR 0 14 4"),
        Hop = Fidget.But("hips@ 0 .07 0; keg -18 0 -5; armL -20 0 -80; armR -20 0 70; fuse 0 30 14; spark* 1.3 1.3 1.3; legL -30 -14 -4"),
        Sprint = Pose.Read(Bones, """
            keg -8 12 7; armL -20 0 -150; armR 20 0 110; legL -70 0 0; bootL 10 0 0; legR 64 0 0; bootR 30 0 0; fuse -30 0 0
            """),
        Air = Sprint.But("""
            hips@ 0 .14 0; keg -12 0 0; armL 0 0 -130; armR 0 0 130; legL 0 0 0; legR -10 0 0; bootR 70 0 0; spark* 1.4 1.4 1.4
            """),
        Braced = Pose.Read(Bones,
            "hips@ 0 -.06 0; keg -18 0 0; keg* 1.14 .94 1.14; armL 0 0 -160; armR 0 0 160; legL 0 -20 -20; legR 0 20 20"),
        Swollen = Braced.But("keg -18 0 5; keg* 1.3 1.12 1.3; fuse* .8 .55 .6; spark* 1.8 2.4 2.4"),
        Bursting = Swollen.But("keg -18 0 -5; keg* 1.56 1.3 1.56; fuse* .6 .2 .2; spark* 2.4 7 7"),
        Thrown = Fidget.But("keg -40 0 14; keg* 1.1 .88 1.1; armL -60 0 -100; armR -60 0 100"),
        Boots = Pose.Read(Bones, "keg* .01 .01 .01; legL 0 -20 -6; legR 0 20 6"),
        Toppled = Boots.But("legR 0 20 84; legR@ 0 -.3 0");

    /// <summary>
    /// The attack shakes between swollen poses until .5 and then stays on Bursting to its end. The
    /// fall starts on Boots with no blend from the keg, keeps them standing for .9 seconds, tips
    /// the right one over by 1.15 and sinks both at the end.
    /// </summary>
    public static readonly MotionTable Motions = new EnemyClips(
        Idle: new(.5f, true, (0, Fidget), (.25f, Hop)),
        Walk: new(.36f, true, (0, Sprint), (.09f, Air), (.18f, Sprint.Mirror(Bones)), (.27f, Air.Mirror(Bones))),
        Warning: new(1, false, (0, Fidget), (.15f, Braced), (.6f, Swollen), (1, Bursting)),
        Attack: new(.9f, false, (0, Swollen), (.1f, Swollen.But("keg -18 0 -6")), (.2f, Swollen.But("keg* 1.4 1.2 1.4")), (.3f, Bursting),
            (.4f, Bursting.But("keg -18 0 6")), (.5f, Bursting)),
        Hit: EnemyClips.Reel(Thrown, Fidget),
        Fall: new(1.9f, false, (0, Boots), (.9f, Boots), (1.15f, Toppled), (1.7f, Toppled), (1.9f, Toppled.But("hips@ 0 -.1 0"))))
    {
        // The initializer runs before ToTable, so Pace is already set when the table is built.
        Pace = 4.6f,
    }.ToTable(Bones, "keg", "armL", "armR");

    public static readonly Figure Figure = new(Model, Motions) { WeaponBone = "keg", WeaponTip = new(0, .9f, 0), Height = 2.15f };

    private static void Grin(Sculptor s)
    {
        staves.Line(s.Ink(Socket, Socket), .075f, (-44, -4), (-24, -13), (0, -16), (24, -13), (44, -4));
        // The square makes the row of teeth follow the curve of the mouth: heights are -13.5 in
        // the middle, -12.2 beside it and -8.3 at the ends. Grin selects no bone, so the caller
        // must have chosen the keg.
        for (var tooth = -2; tooth <= 2; tooth++)
            staves.On(s.Ink(White, Bone), tooth * 14, tooth * tooth * 1.3f - 13.5f, .05f).Box(.085f, .05f, .09f, .015f);
    }

    private static void Side(Sculptor s)
    {
        s.On("keg").Painted(eye =>
        {
            staves.On(eye.Ink(Socket, Socket), 23, 12).Size(1, .4f, 1.1f).Ball(.14f, 12, 7);
            staves.On(eye.Glow(0xFFC23E), 22, 12, .04f).Size(1, .5f, 1).Ball(.08f, 10, 6);
            // The seams start at 62 degrees to keep clear of the mouth, which reaches 44.
            // Mirroring turns these four into eight.
            foreach (var around in new[] { 62, 96, 130, 163 })
                staves.Line(eye.Ink(0x7A2A2E, 0x7A2A2E), .012f, (around, -30), (around, 0), (around, 30));
        });
        s.On("armR").Ink(Bone, BoneShade).Limb(.06f, .045f, .24f).At(0, -.29f, 0).Ball(.09f, 9, 6);
        s.On("legR").Limb(.05f, .05f, .2f);
        s.On("bootR").Ink(DeadCloth, DeadClothShade).Lathe(10, (.1f, -.14f), (.1f, -.02f), (.135f, .07f), (0, .05f));
        s.At(0, -.125f, .08f).Box(.23f, .15f, .38f, .07f, .9f, 2);
    }
}
