using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The clips of every ordinary enemy. The warning lasts a second and is scaled; the attack lands its blow at 0.5 s.</summary>
public sealed record EnemyClips(PoseClip Idle, PoseClip Walk, PoseClip Warning, PoseClip Attack, PoseClip Hit, PoseClip Fall)
{
    /// <summary>Motions that only this kind has. Those that play while a condition holds (`While`) have priority over walking.</summary>
    public Motion[] Own { get; init; } = [];

    /// <summary>Units a second at which the walk plays as it was made.</summary>
    public float Pace { get; init; } = 3;

    /// <summary>`upperBody` names the bones that reel under a hit while the legs walk on.</summary>
    public MotionTable ToTable(BoneTree bones, params string[] upperBody) => new(bones,
        new MotionLayer("body", null,
        [
            new Motion("Death", Fall) { Trigger = "Death", IsFinal = true, IsUrgent = true, Fade = 0.05f },
            new Motion("Interrupt", Hit) { Trigger = "Interrupt", IsUrgent = true, Fade = 0.05f },
            new Motion("Attack", Attack) { Trigger = "Attack", Fade = 0.06f, Busy = 0.9f },
            new Motion("Warning", Warning) { Trigger = "Warning", Speed = "WarningSpeed", Stays = true },
            .. Own,
            new Motion("Walk", Walk) { While = "Moving", Speed = "Velocity", Pace = Pace },
            new Motion("Idle", Idle) { Fade = 0.16f },
        ]),
        new MotionLayer("stagger", upperBody,
            new Motion("Stagger", Hit) { Trigger = "Stagger", Fade = 0.04f },
            new Motion("Calm", Idle)));

    /// <summary>A hit as every kind takes it: thrown into one pose, then back to its rest.</summary>
    public static PoseClip Reel(Pose thrown, Pose rest) => new(0.33f, false, (0, thrown), (0.14f, thrown), (0.33f, rest));
}
