using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Biped;

namespace Cairnfall.App.Presentation;

/// <summary>How the Shaman moves. "top" is the skull in her nest, "topEnd" its jaw, "back" her tail of feathers.</summary>
internal static class ShamanClips
{
    private const string Gapes = "topEnd@ 0 -.05 .02; top@ 0 .1 0; top -16 0 0";

    private static readonly Pose
        Stand = Rest.With(Bones, "armL 6 0 -30; foreL -30 0 0; armR -6 0 34; foreR -76 0 0; handR 0 66 0"),
        Breathes = Breath.With(Bones, "armL 4 0 -34; foreL -36 0 0; armR -8 0 37; foreR -82 0 0; handR 0 66 0; top 0 0 0"),
        // She skips: one knee high and a hop on the other foot, while the skull bounces a beat late.
        Lands = Stride.With(Bones, """
            hips@ 0 -.07 0; chest 12 12 4; armL 40 0 -36; foreL -30 0 0; armR -46 0 36; foreR -50 0 0; legL -34 0 -2; legR 30 0 2;
            top 8 0 0; top@ 0 .12 0; topEnd 0 0 0; topEnd@ 0 -.04 0; back 56 0 0
            """),
        Hops = Pass.With(Bones, """
            hips@ 0 .2 0; chest 6 0 -5; head -22 0 6; armL 0 0 -52; foreL -30 0 0; armR -10 0 52; foreR -50 0 0; legL 14 0 0;
            shinL 10 0 0; legR -74 0 0; shinR 92 0 0; top -6 0 0; topEnd 0 0 0; back 30 0 0
            """),
        Ready = Pose("chest 2 16 0; head -22 -14 0; armL -56 0 -26; foreL -34 0 0; armR -40 0 56; foreR -56 0 0; handR 30 50 0"),
        Cocked = Ready.With(Bones, "chest -4 30 0; head -18 -26 0; armR -100 0 56; foreR -70 0 0; handR -20 0 0"),
        Flicked = Pose("chest 14 -34 0; head -30 30 0; armL 20 0 -44; foreL -40 0 0; armR -84 26 0; foreR -6 0 0; handR 76 0 0"),
        Hurled = Flicked.With(Bones, "chest 28 -48 0; chest@ 0 -.03 .1; head -42 42 0; armL 50 0 -60; armR -104 40 0"),
        Raised = Pose("chest -16 0 0; chest@ 0 .06 0; head -20 0 0; armL -168 0 -30; armR -168 0 30; handR 50 0 0; top@ 0 .1 0"),
        Slapped = Pose("""
            hips@ 0 -.14 0; chest 38 0 0; head -44 0 0; eyes* 1 .5 1; armL -70 0 -40; armR -70 0 40; handR 20 0 0; top@ 0 .34 0;
            topEnd@ 0 -.06 0
            """),
        Sits = HeroMotions.Sitting.With(Bones, "head 4 6 4; eyes* 1 .1 1; top 0 0 0; back 70 0 0"),
        // The skull has hopped off and turns its back on her.
        Sulks = Sits.With(Bones, "top@ .72 -1.12 .62; top 2 50 -4"),
        DanceLeft = Pose("""
            hips@ -.1 .12 0; hips 0 -24 10; head -20 14 -10; armL -160 0 -40; armR -10 0 100; handR 70 0 0; legR -54 0 24;
            shinR 76 0 0; back 40 0 0; top@ -.46 .3 .2; top 0 40 24; topEnd@ 0 -.05 0
            """),
        DanceLow = HeroMotions.Crouch.With(Bones, "armL -40 0 -60; armR -40 0 60; top@ 0 .74 0");

    public static readonly HeroClips All = new()
    {
        Idle = new(4, true, (0, Stand), (0.5f, Looks(Stand, 0)), (0.7f, Looks(Breathes, 56)), (1.4f, Looks(Breathes, 60)),
            (1.65f, Looks(Stand, -58)), (2.3f, Looks(Stand, -52)), (2.55f, Breathes), (3, Breathes),
            (3.08f, Breathes.With(Bones, HeroFace.Blink)), (3.16f, Breathes)),
        Run = Walk(0.53f, Lands, Hops),
        Aim = PoseClip.Still(Ready),
        CastBones = ["top", "topEnd"],
        Casts =
        [
            ("Spell", new(0.55f, false, (0, Raised), (0.06f, Raised), (0.14f, Slapped), (0.38f, Slapped.With(Bones, "top@ 0 0 0")),
                (0.55f, Ready))),
            ("Special", Chatters(Hurled)),
            ("Cast", Chatters(Flicked)),
        ],
        Beaten = new(1.5f, false, (0, HeroMotions.Jolt), (0.3f, HeroMotions.Sway), (0.6f, Sits.With(Bones, "top@ .3 .4 .2")),
            (0.9f, Sulks.With(Bones, "top 0 -40 0")), (1.15f, Sulks.With(Bones, "top 0 -40 0")), (1.5f, Sulks)),
        // The skull hops from hand to hand while she dances under it.
        Win = new(2.4f, true, (0, DanceLow), (0.3f, DanceLeft), (0.6f, DanceLow), (0.9f, DanceLeft.Mirror(Bones)), (1.2f, DanceLow),
            (1.55f, HeroMotions.ArmsUp.With(Bones, "hips 0 180 0; hips@ 0 .3 0; top@ 0 .5 0; top 0 -360 0")),
            (1.9f, HeroMotions.ArmsUp.With(Bones, "hips 0 360 0; hips@ 0 0 0; top 0 -720 0")),
            (1.9f, HeroMotions.ArmsUp.With(Bones, "hips@ 0 0 0"))),
    };

    private static Pose Looks(Pose pose, int yaw) => pose.With(Bones, FormattableString.Invariant($"top 0 {yaw} {yaw / -6}"));

    /// <summary>A throw, during which the skull's jaw opens and shuts three times.</summary>
    private static PoseClip Chatters(Pose thrown) => new(0.4f, false, (0, Cocked), (0.05f, thrown.With(Bones, Gapes)), (0.1f, thrown),
        (0.15f, thrown.With(Bones, Gapes)), (0.2f, thrown), (0.3f, Ready.With(Bones, Gapes)), (0.4f, Ready));
}
