/*
 * Builds a grave mound with its own small bone tree and its own motions, sharing neither with the
 * walking enemies. The soil is a turned shape, while the ellipsoid `earth` has nearly the same
 * surface and serves to place stones, heather and flowers on it. Light, eyes and flowers have
 * bones of their own, so poses hide or show them by scaling. Idle and Hit keep the lid moving,
 * Attack throws it open, and Death shuts it, lets the flowers grow and sinks the mound.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>A grave mound with a stone lid. The lid lifts to let a sleeper out; once it has slammed for good, flowers grow.</summary>
public static class Barrow
{
    /// <summary>
    /// Name, parent and place. The lid's bone lies at z -.6, at the back edge, because a bone turns
    /// about its own place and the slab has to hinge there.
    /// </summary>
    public static readonly BoneTree Bones = new("""
        mound    -      0 0 0
        lid      mound  0 .98 -.6
        light    mound  0 .9 0
        eyes     mound  0 .84 0
        flowers  mound  0 0 0
        """);

    /// <summary>
    /// Keep this in step with the soil's profile: at height .5 the ellipsoid is .93 wide and the
    /// soil .9. If they drift apart, plants and stones float or sink.
    /// </summary>
    private static readonly Dome earth = new(0, 0, 0, 1.08f, .98f, 1.08f);

    public static readonly Model Model = new("KurhanSpawnerNpc", s =>
    {
        s.On("mound").Ink(0x96684A, 0x5A3A34).Lathe(18, (1.2f, -.02f), (1.06f, .18f), (.9f, .5f), (.74f, .72f), (.6f, .82f));
        // Steps of 137.5 degrees, the golden angle, spread the tufts without visible rows, while
        // their heights go round 14, 25 and 36 degrees.
        for (var tuft = 0; tuft < 9; tuft++)
            Heather(s, tuft * 137.5f, 14 + tuft % 3 * 11);
        // A dark disc closes the open top. At height .8 the soil is about .63 wide, so a radius of
        // .64 reaches its wall.
        s.Ink(Socket, Socket).At(0, .8f, 0).Lathe(14, (.64f, 0), (0, .01f));
        Stones(s);
        Lid(s.On("lid"));
        s.On("light").Painted(light => light.Glow(0x8A48E0, .8f).Lathe(14, (.44f, -.08f), (.48f, .06f), (0, .07f))
            .Glow(0xF0E4FF).Lathe(10, (.26f, .06f), (0, .12f)));
        s.On("eyes").Both(eye => eye.Painted(glow => glow.Glow(DeadEye).At(.16f, .17f, .52f).Ball(.085f, 9, 6)));
        // Flower sets places but no bone, so the bone is chosen here, before the loop.
        s.On("flowers");
        for (var i = 0; i < 14; i++)
            Flower(s, i * 137.5f, 16 + i % 4 * 10, i % 3 == 0 ? 0xFF9AC0 : White);
    }, Bones);

    /// <summary>
    /// Negative angles raise the lid: its front edge is 1.3 from the hinge and rises by about .31
    /// at -14 degrees and .55 at -25. Poses made from Ajar inherit its hidden flowers; Shut is read
    /// afresh and hides light and eyes instead.
    /// </summary>
    private static readonly Pose
        Ajar = Pose.Read(Bones, "lid -14 0 0; flowers* .01 .01 .01"),
        Peek = Ajar.But("lid -25 0 3; mound* 1.02 1.02 1.02; eyes 0 16 0"),
        Rattled = Ajar.But("lid -36 0 7; lid@ 0 .08 0; mound* .97 1.06 .97; light* 1 2 1"),
        Pressed = Ajar.But("lid 0 0 0; mound* 1.12 .84 1.12"),
        Open = Ajar.But("lid -84 0 0; lid@ 0 .1 0; mound* .94 1.12 .94; light* 1.1 5 1.1; eyes* .01 .01 .01"),
        Shut = Pose.Read(Bones, "lid@ 0 -.06 0; light* .01 .01 .01; eyes* .01 .01 .01; flowers* .7 .5 .7"),
        Bloom = Shut.But("flowers* 1 1 1");

    /// <summary>
    /// Death slams the lid by .3, lets the flowers overshoot at .8 and ends 1.7 down, enough to
    /// bury the tallest stone, whose top is at 1.44. Attack and Hit end in Ajar, with which Idle
    /// begins.
    /// </summary>
    public static readonly MotionTable Motions = new(Bones, new MotionLayer("body", null,
        new Motion("Death", new(2, false, (0, Open), (.2f, Open.But("lid -100 0 0")), (.3f, Shut.But("mound* 1.16 .78 1.16")), (.45f, Shut),
            (.8f, Shut.But("flowers* 1.1 1.12 1.1")), (.95f, Bloom), (1.6f, Bloom), (2, Bloom.But("mound@ 0 -1.7 0"))))
        {
            Trigger = "Death", IsFinal = true, IsUrgent = true,
        },
        new Motion("Attack", new(1.5f, false, (0, Pressed), (.16f, Open), (.3f, Open.But("lid -70 0 0; mound* 1 1 1")), (1.1f, Open),
            (1.3f, Pressed), (1.5f, Ajar))) { Trigger = "Attack", Fade = .05f },
        new Motion("Hit", new(.36f, false, (0, Pressed), (.07f, Rattled), (.16f, Pressed.But("mound* 1.05 .94 1.05")),
            (.25f, Rattled.But("lid -20 0 -5")), (.36f, Ajar))) { Trigger = "Hit", Fade = .03f },
        new Motion("Idle",
            new(2.4f, true, (0, Ajar), (.8f, Peek), (1.4f, Peek.But("eyes 0 -16 0")), (1.7f, Ajar), (1.8f, Ajar.But("lid -19 0 -3")),
            (1.9f, Ajar)))));

    public static readonly Figure Figure = new(Model, Motions) { WeaponBone = "light", WeaponTip = default, Height = 1.9f };

    private static void Stones(Sculptor s) => s.Ink(Rock, RockShade).Carved(stones =>
    {
        for (var i = 0; i < 10; i++)
        {
            // At 54 degrees up the surface is .79 high and .63 wide, so the ten stones ring the
            // pit.
            var rim = earth.Point(i * 36 + 18, 54);
            stones.At(rim.X, rim.Y, rim.Z).Turn(6, i * 36 + 18, 0).Box(.36f, .2f, .2f, .06f);
        }
        for (var i = 0; i < 7; i++)
        {
            // Stones 2, 3 and 4 stand at about 129, 180 and 232 degrees, behind the mound, and are
            // 1.1, 1.5 and 1.1 tall; the others are .46.
            var (foot, tall) = (earth.Point(i * 51.4f + 26, 0), i is 2 or 3 or 4 ? 1.1f + i % 2 * .4f : .46f);
            // A box is placed by its middle, so half the height less .06 sinks the foot .06 into
            // the ground.
            stones.At(foot.X, tall / 2 - .06f, foot.Z).Turn(6, i * 51.4f + 26, i % 2 * 12 - 6).Box(.52f, tall, .3f, .1f, .66f);
        }
    });

    /// <summary>A slab with a skull carved on it; it hinges at the back.</summary>
    private static void Lid(Sculptor s)
    {
        // The shift of .6 undoes the bone's -.6 and centres the slab over the mound.
        s.Ink(0xC9CCDA, RockShade)
            .Carved(slab => slab.At(0, 0, .6f).Lathe(9, (0, -.06f), (.7f, -.06f), (.72f, .08f), (.6f, .17f), (0, .19f)));
        s.Ink(Bone, BoneShade).At(0, .18f, .52f).Size(1, .42f, .9f).Ball(.33f, 14, 8).At(0, .2f, .84f).Box(.32f, .14f, .22f, .06f);
        s.Both(side =>
            side.Ink(Bone, BoneShade).At(0, 0, 0).Tube(7, (.24f, .22f, .4f, .09f), (.44f, .3f, .32f, .07f), (.5f, .56f, .2f, .005f))
            .Painted(eye => eye.Ink(Socket, Socket).At(.135f, .29f, .6f).Size(1, .4f, 1.1f).Ball(.1f, 10, 6)
                .At(.05f, .27f, .88f).Box(.02f, .02f, .12f)));
    }

    private static void Heather(Sculptor s, float around, float up)
    {
        s.Painted(moss => earth.On(moss.Ink(0x5E8A4A, 0x4A6A44), around, up, -.06f).Size(1.4f, .36f, 1).Ball(.26f, 9, 5));
        // Three stems fan out from one tuft: the middle one is .3 tall and upright, the outer two
        // are .22 and lean 24 degrees to either side.
        for (var stem = -1; stem <= 1; stem++)
        {
            var foot = earth.Point(around + stem * 6, up);
            s.Ink(0xC89AF0, DeadCloth).At(foot.X, foot.Y, foot.Z).Turn(16, around, -stem * 24).Spike(.055f, .3f - stem * stem * .08f, 5);
        }
    }

    private static void Flower(Sculptor s, float around, float up, uint color)
    {
        // Leaves, petals and heart are stacked along the surface's normal by lifts of 0, .17 and
        // .2, so a flower stands square to the slope wherever it grows.
        earth.On(s.Ink(0x7CC24A, DeepLeaf), around, up).Size(1, .45f, 1).Ball(.22f, 8, 5);
        earth.On(s.Ink(color, color), around, up, .17f).Size(1, .3f, 1).Ball(.14f, 7, 4);
        s.Painted(heart => earth.On(heart.Ink(Gold, Gold), around, up, .2f).Ball(.055f, 6, 4));
    }
}
