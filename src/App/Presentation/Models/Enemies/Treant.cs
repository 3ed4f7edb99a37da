/*
 * Defines one enemy as static data: a bone tree, a sculpted model, poses and clips, all joined in
 * `Figure`. The sculpting lambda of `Model` passes one `Sculptor` through `Side`, `Bush` and
 * `Sapling`; bone and ink stay selected until replaced, so the order of calls matters. Static
 * fields are initialized from top to bottom: `Bones` must stay above the poses, the poses above
 * `Motions`, and `Figure` last.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>A thorn bush on two roots, wine-red so that no hedge hides it. When it dies, a small tree in blossom is left.</summary>
public static class Treant
{
    internal const uint Bark = 0xAE7A4E, BarkShade = 0x64402E, Thorn = 0xFBE6B8;
    private const uint Foliage = 0xC4465A, FoliageShade = 0x5E2448;

    /// <summary>
    /// Each row is bone, parent and offset. "sapling" has a root of its own, so `Tree` can shrink
    /// "ground", and the whole body with it, to .01 while the sapling grows to 1.
    /// </summary>
    public static readonly BoneTree Bones = new("""
        ground   -       0 0 0
        hips     ground  0 .62 0
        trunk    hips    0 .04 0
        bush     trunk   0 .86 -.1
        armL     trunk   -.4 .62 0
        foreL    armL    -.2 -.4 0
        armR     trunk   .4 .62 0
        foreR    armR    .2 -.4 0
        legL     hips    -.22 0 0
        legR     hips    .22 0 0
        sapling  -       0 0 0
        """);

    /// <summary>
    /// Places the features of the face by angles. Its radius of .43 at height .44 repeats a point
    /// of the trunk's lathe, so change the two together.
    /// </summary>
    private static readonly Dome face = new(0, .44f, 0, .43f, .8f, .43f);

    public static readonly Model Model = new("Treant", s =>
    {
        s.On("trunk").Ink(Bark, BarkShade).Lathe(12, (0, -.16f), (.34f, -.1f), (.4f, .14f), (.43f, .44f), (.44f, .9f));
        s.Painted(mouth => face.Line(mouth.Ink(Socket, Socket), .05f, (-40, -22), (-22, -14), (-8, -21), (8, -14), (22, -21), (40, -15)));
        // Starts at z .36, inside the trunk's radius of .43, so no gap shows at the base.
        s.Ink(0xD8A46C, Bark).At(0, 0, 0).Tube(7, (0, .44f, .36f, .08f), (0, .44f, .56f, .055f), (.03f, .52f, .68f, .02f));
        s.Both(Side);
        s.Bent(bush => Bush(bush.On("bush")), at => at * .86f);
        Sapling(s.On("sapling"));
    }, Bones);

    /// <summary>
    /// Poses derive from `Rooted`, which keeps the sapling at .01 until `Tree` sets it to 1. Each
    /// must stand below the one it derives from.
    /// </summary>
    private static readonly Pose
        Rooted = Pose.Read(Bones,
            "sapling* .01 .01 .01; trunk -14 0 3; bush -8 0 0; armL -14 0 -14; foreL -30 0 0; armR -14 0 14; foreR -30 0 0"),
        Rustle = Rooted.But("hips@ 0 -.05 0; trunk -12 0 -3; bush -6 8 -5; bush* 1.04 .96 1.04; armL -20 0 -20; armR -8 0 20"),
        Stalk = Rooted.But("hips 0 14 7; trunk -10 -18 -3; bush -8 0 -8; legL -36 0 0; legR 28 0 0; armL 24 0 -14; armR -44 0 14"),
        Lift = Rooted.But("hips@ 0 .08 0; legR -20 0 14"),
        Raised = Rooted.But("""
            hips@ 0 .05 -.08; trunk -24 26 0; bush* 1.16 1.16 1.16; armR -150 0 24; foreR -20 0 0; foreR* 1.3 1.3 1.3; armL -40 0 -40
            """),
        Plunged = Rooted.But("""
            hips@ 0 -.2 .16; trunk 22 -30 -10; bush -16 0 0; armR -56 10 -10; foreR 20 0 0; foreR* 1.3 1.6 1.3; armL 20 0 -60;
            legL -30 0 -16; legR 26 0 16
            """),
        Thrown = Rooted.But("trunk -28 -14 -8; bush -20 0 10; bush* 1.1 .9 1.1; armL -50 0 -50; armR -40 0 54"),
        Tall = Rooted.But("ground* .8 1.2 .8; armL 0 0 -140; armR 0 0 140"),
        Sunk = Tall.But("ground@ 0 -2.8 0; ground 0 200 0; ground* .4 1 .4"),
        Tree = Thrown.But("ground* .01 .01 .01; ground 0 300 0; sapling* 1 1 1");

    /// <summary>
    /// Clips meet in shared poses: Warning ends in `Raised`, where Attack begins, and Hide ends in
    /// `Sunk`, where Spawn begins. In Fall the body shrinks away by .45 s while the sapling grows,
    /// overshoots to 1.2 in height at .7, settles at .9 and shrinks again from 1.7.
    /// </summary>
    public static readonly MotionTable Motions = new EnemyClips(
        Idle: new(2.4f, true, (0, Rooted), (1.2f, Rustle)),
        Walk: new(1, true, (0, Stalk), (.25f, Lift), (.5f, Stalk.Mirror(Bones)), (.75f, Lift.Mirror(Bones))),
        Warning: new(1, false, (0, Rooted), (.3f, Raised), (1, Raised)),
        Attack: new(1.3f, false, (0, Raised), (.42f, Raised.But("trunk -30 32 0")), (.52f, Plunged), (1.05f, Plunged), (1.3f, Rooted)),
        Hit: EnemyClips.Reel(Thrown, Rooted),
        Fall: new(2, false, (0, Thrown), (.15f, Tall), (.45f, Tree.But("sapling* .2 .3 .2")),
            (.7f, Tree.But("sapling* 1.1 1.2 1.1")), (.9f, Tree),
            (1.7f, Tree), (2, Tree.But("sapling* .01 .01 .01"))))
    {
        Pace = 2.5f,
        Own =
        [
            new("Hide", new(.3f, false, (0, Tall), (.3f, Sunk))) { Trigger = "Hide", Stays = true, IsUrgent = true, Fade = .05f },
            new("Spawn", new(.55f, false, (0, Sunk), (.3f, Tall), (.55f, Rooted))) { Trigger = "Spawn", IsUrgent = true, Fade = 0 },
        ],
    }.ToTable(Bones, "trunk", "bush", "armL", "armR");

    /// <summary>
    /// The tip lies among the claws of "foreR". `Height` is scaled by `Size`: 2.8 * 1.1 puts
    /// "Overhead" at 3.08.
    /// </summary>
    public static readonly Figure Figure =
        new(Model, Motions) { Size = 1.1f, WeaponBone = "foreR", WeaponTip = new(0, -.6f, .1f), Height = 2.8f };

    /// <summary>
    /// Sculpts the right limbs only; `Both` supplies the left ones.
    /// </summary>
    private static void Side(Sculptor s)
    {
        s.On("trunk").Painted(eye =>
        {
            face.On(eye.Ink(Socket, Socket), 27, 12).Size(1.1f, .4f, 1).Ball(.13f, 11, 6);
            face.On(eye.Glow(0xFFF08A), 26, 11, .04f).Ball(.06f, 8, 5);
        });
        face.Line(s.Ink(0xD8A46C, Bark), .06f, (6, 16), (28, 24), (54, 28));
        s.On("armR").Ink(Bark, BarkShade).Tube(8, (-.06f, 0, 0, .15f), (.18f, -.1f, 0, .12f), (.2f, -.4f, 0, .11f));
        s.Ink(Thorn, Bark).At(.22f, -.06f, 0).Turn(0, 0, -50).Spike(.06f, .26f, 5);
        s.On("foreR").Ink(Bark, BarkShade).Tube(8, (0, 0, 0, .115f), (.02f, -.2f, .02f, .1f), (0, -.36f, .04f, .13f));
        for (var claw = 0; claw < 3; claw++)
        {
            s.Ink(Thorn, Bark).At(0, -.36f, .04f).Turn(0, claw * 120, 0)
                .Tube(6, (0, 0, .04f, .07f), (0, -.14f, .16f, .055f), (0, -.36f, .12f, .005f));
        }
        s.On("legR").Ink(BarkShade, Bark).Tube(8, (-.04f, .06f, 0, .19f), (.1f, -.24f, .04f, .14f), (.1f, -.52f, 0, .14f));
        // The root tips end at -.5 - .1 = -.6 below hips that stand at .62, so they just about
        // touch the ground.
        foreach (var turn in new[] { -10, 60, 170 })
            s.At(.1f, -.5f, 0).Turn(0, turn, 0).Tube(6, (0, .04f, 0, .1f), (0, -.04f, .2f, .075f), (.04f, -.1f, .42f, .01f));
    }

    private static void Bush(Sculptor s)
    {
        foreach (var (x, y, z, size) in new[]
        {
            (0f, .3f, -.06f, .5f), (.46f, .12f, 0, .36f), (-.46f, .14f, 0, .37f), (.26f, .1f, -.42f, .36f), (-.26f, .08f, -.42f, .35f),
            (.18f, .14f, .3f, .26f), (-.2f, .15f, .3f, .25f),
        })
        {
            var tuft = new Dome(x, y, z, size, size * .9f, size);
            tuft.Sculpt(s.Ink(Foliage, FoliageShade), 12);
            // Steps of 137 degrees, close to the golden angle, keep leaves from lining up as they
            // climb from 14 to 74 degrees. The lambda captures `leaf`, so it must run within its
            // own pass.
            for (var leaf = 0; leaf < 6; leaf++)
                s.Painted(patch =>
                    tuft.On(patch.Ink(0xE8707A, 0xE8707A), leaf * 137 + x * 300, 14 + leaf * 12).Size(.6f, .2f, 1).Ball(.08f, 6, 4));
            // Heading of the tuft from the middle, with 0 at +z: x .46, z 0 gives 90.
            var outward = Angles.Degrees(MathF.Atan2(x, z));
            tuft.On(s.Ink(Thorn, Bark), outward + 26, 44).Spike(.06f, size * .8f, 5);
            // Still in the thorn ink of the line above. The two small front tufts, .26 and .25,
            // carry this thorn at 70 degrees, nearly upright, instead of 16.
            tuft.On(s, outward - 34, size > .3f ? 16 : 70).Spike(.055f, size * .7f, 5);
            tuft.On(s.Ink(0xFFB53A, 0xE8702E), outward - 50, 54).Ball(.07f, 8, 5);
        }
    }

    private static void Sapling(Sculptor s)
    {
        // The stem ends at .9, inside the top tuft, which begins at 1.2 - .36 = .84.
        s.Ink(Wood, WoodShade).Tube(8, (0, 0, 0, .12f), (.04f, .4f, 0, .07f), (0, .9f, 0, .06f));
        foreach (var (x, y, z, size) in new[]
        {
            (0f, 1.2f, 0f, .36f), (.3f, 1, .08f, .26f), (-.3f, 1.02f, .04f, .27f), (0, .98f, -.26f, .26f),
        })
        {
            var tuft = new Dome(x, y, z, size, size, size);
            tuft.Sculpt(s.Ink(0xFFD8E8, 0xF07CA8), 12);
            for (var blossom = 0; blossom < 3; blossom++)
                s.Painted(dot => tuft.Spot(dot.Ink(White, White), blossom * 120 + x * 200, 44, .06f));
        }
    }
}
