using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Biped;

namespace Cairnfall.App.Presentation;

/// <summary>The poses and clips that all heroes share, and the table that joins them with a hero's own `HeroClips`.</summary>
public static class HeroMotions
{
    internal static readonly Pose
        // A dive close above the ground: head, hands and feet can be told apart in every picture of it, unlike in a somersault.
        Dive = Pose("""
            hips@ 0 -.04 .1; hips 26 0 0; chest 6 0 0; head -34 0 0; armL 52 0 -52; foreL -8 0 0; armR 52 0 52; foreR -8 0 0;
            legL -78 0 -10; shinL 50 0 0; legR 46 0 8; shinR 14 0 0; back 44 0 0; backEnd 16 0 0
            """),
        Glide = Dive.With(Bones, "hips 32 0 0; hips* .94 1.1 .94; legL -66 0 -10; legR 52 0 8; back 56 0 0"),
        Crouch = Pose("""
            hips@ 0 -.2 0; chest 30 0 0; head -34 0 0; armL 60 0 -20; armR 60 0 20; legL -60 0 -8; shinL 84 0 0; legR -60 0 8;
            shinR 84 0 0
            """),
        Soar = Pose("""
            hips* .94 1.1 .94; chest -16 0 0; head -8 0 0; armL -150 0 -24; armR -160 0 24; foreL -20 0 0; foreR -50 0 0; legL -50 0 -6;
            shinL 80 0 0; legR -20 0 6; shinR 60 0 0; back -6 0 0; backEnd -10 0 0
            """),
        HeelsFirst = Pose("""
            hips -20 0 0; chest 16 0 0; head -10 0 0; armL -110 0 -64; armR -165 0 34; foreR -50 0 0; legL -56 0 -16; legR -36 0 16;
            back 120 0 0; backEnd 30 0 0
            """),
        Stamp = Pose("""
            hips@ 0 -.2 0; hips* 1.08 .92 1.08; chest 20 0 0; head -30 0 0; armL -60 0 -40; armR -60 0 40; legL -66 0 -18;
            shinL 84 0 0; legR -66 0 18; shinR 84 0 0; back 60 0 0
            """),
        Sway = Pose("hips@ 0 -.04 0; chest -10 20 8; head -8 -10 -10; armL 20 0 -50; armR 16 0 52; legL 4 0 -8; legR -12 0 8"),
        Sitting = Pose("""
            hips@ 0 -.42 -.06; chest 16 0 0; head 18 6 4; armL -14 0 -26; foreL -20 0 0; armR -14 0 26; foreR -20 0 0;
            legL -82 0 -16; shinL 6 0 0; legR -82 0 16; shinR 6 0 0; back 10 0 0; top 30 0 0
            """),
        ArmsUp = Pose("""
            hips@ 0 .16 0; chest -8 0 0; head -24 0 0; armL -165 0 -18; armR -165 0 18; foreL -14 0 0; foreR -14 0 0; legL 8 0 -10;
            shinL 30 0 0; legR 8 0 10; shinR 30 0 0; back 30 0 0
            """),
        // Getting up: gathers on the ground, jumps to both feet, and lands softly.
        Gathered = Sitting.With(Bones, "hips@ 0 -.46 0; hips* 1.14 .82 1.14; chest 44 0 0; head -20 0 0; armL 40 0 -40; armR 40 0 40"),
        Upright = ArmsUp.With(Bones, "hips@ 0 .5 0; hips* .92 1.14 .92; legL -30 0 -8; shinL 70 0 0; legR -10 0 8; shinR 50 0 0"),
        Landed = Crouch.With(Bones, "hips* 1.1 .88 1.1; armL -20 0 -50; armR -20 0 50"),
        Jolt = Pose("""
            chest* 1.1 .86 1.1; chest -16 -10 0; head -34 10 0; armL -20 0 -50; armR -20 0 50; legL -14 0 -8; legR 14 0 8;
            hips@ 0 -.04 -.06
            """);

    /// <summary>Heels and toes, which press a little into the ground, and the head in a roll.</summary>
    internal static readonly Footing[] Footings =
    [
        Ball("shinL", -.21f, -.03f, .045f), Ball("shinL", -.21f, .19f, .045f), Ball("shinR", -.21f, -.03f, .045f),
        Ball("shinR", -.21f, .19f, .045f), Ball("head", .3f, 0, .36f),
    ];

    public static readonly PoseClip
        Dash = DashWith(""),
        // The match moves the hero along the arc and lands it after 0.5 s.
        Leap = new(0.78f, false, (0, Crouch), (0.12f, Soar), (0.34f, HeelsFirst), (0.47f, HeelsFirst), (0.54f, Stamp), (0.66f, Stamp),
            (0.78f, Rest)),
        Rise = new(0.6f, false, (0, Sitting), (0.1f, Gathered), (0.15f, Gathered), (0.3f, Upright), (0.36f, Upright), (0.46f, Landed),
            (0.6f, Rest)),
        Cheer = new(1, false, (0, Rest), (0.2f, Crouch), (0.45f, ArmsUp), (0.7f, ArmsUp), (1, Rest));

    private static readonly string[] Upper = ["chest", "head", "eyes", "armL", "foreL", "handL", "armR", "foreR", "handR", "string"];

    /// <summary>Four layers: the whole body, aiming, attacking, being hit.</summary>
    public static MotionTable Table(HeroClips own) => new(Bones,
        new MotionLayer("body", null,
            new Motion("Death", own.Beaten) { Trigger = "Death", IsFinal = true, IsUrgent = true },
            new Motion("Sulk", own.Sulk ?? own.Beaten) { Trigger = "Sulk", IsFinal = true },
            new Motion("Respawn", Rise) { Trigger = "Respawn", Wakes = true, IsUrgent = true, Fade = 0 },
            new Motion("Dash", Dash) { Trigger = "Dash", IsUrgent = true, Fade = 0.04f },
            new Motion("Jump", Leap) { Trigger = "Jump", IsUrgent = true, Fade = 0.04f },
            new Motion("CustomSpecial", Leap) { Trigger = "CustomSpecial", IsUrgent = true, Fade = 0.04f },
            new Motion("Unlock", Cheer) { Trigger = "Unlock" },
            new Motion("Win", own.Win) { Trigger = "Win", Stays = true },
            new Motion("Run", own.Run) { While = "Moving", Speed = "Velocity", Pace = 5, Reverse = "Backwards" },
            new Motion("Idle", own.Idle) { Fade = 0.14f }),
        new MotionLayer("aim", Upper,
            new Motion("Aim", own.Aim)),
        new MotionLayer("cast", [.. Upper, .. own.CastBones], [
            .. own.Casts.Select(cast => Cast(cast.Trigger, cast.Clip)),
            new Motion("Aim", own.Aim)]),
        // The layer's weight is the force of the blow, which fades: see HeroAnimationController.Flinch.
        new MotionLayer("hit", ["chest", "head", "armL", "armR"],
            new Motion("Hit", PoseClip.Still(Jolt))))
    {
        // The body looks where it aims while the legs run where they run.
        Twists = [new Twist("Angle", "hips", new(0, 90, 0)), new Twist("Angle", "chest", new(0, -90, 0))],
    };

    /// <summary>The dash of a hero whose weapon needs the arms as given.</summary>
    internal static PoseClip DashWith(string arms) => new(0.35f, false, (0, Crouch.With(Bones, arms)), (0.06f, Dive.With(Bones, arms)),
        (0.24f, Glide.With(Bones, arms)), (0.35f, Rest.With(Bones, arms)));

    /// <summary>The hero for close-ups from the front: it idles with the arms as given, and with its chin lower than in a match.</summary>
    public static Figure Posing(this Figure hero, string arms)
    {
        var stand = Rest.With(Bones, $"chest -2 -6 0; head -9 6 4; legL -4 -10 -10; legR 2 12 10; {arms}");
        var breath = stand.But("hips@ 0 -.045 0; chest 1 -6 0; head -8 6 1; shinL 16 0 0; shinR 12 0 0; back 11 0 0; topEnd 8 0 12");
        var idle = new PoseClip(2.4f, true, (0, stand), (1.1f, breath), (2, stand), (2.08f, stand.But(HeroFace.Blink)), (2.16f, stand));
        return hero with { Motions = hero.Motions.With(("Idle", idle)) };
    }

    private static Footing Ball(string bone, float y, float z, float radius) => new(Bones.Index(bone), new(0, y, z), radius);

    /// <summary>The next attack must not cut a spell's gesture short.</summary>
    private static Motion Cast(string trigger, PoseClip clip)
        => new(trigger, clip) { Trigger = trigger, Fade = 0.03f, Busy = trigger == "Spell" ? 0.75f : 0 };
}
