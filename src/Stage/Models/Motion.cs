namespace Cairnfall.Stage;

/// An animation state and its condition. A motion with neither Trigger nor While is the layer's default.
public sealed record Motion(string Name, PoseClip Clip)
{
    /// The trigger that starts it; it then ends by itself or stays in its last pose.
    public string? Trigger { get; init; }

    /// Plays while this boolean is set and no triggered motion is running.
    public string? While { get; init; }

    /// The float parameter that scales the clip's speed (0 counts as 1), and the value at which it plays at normal speed.
    public string? Speed { get; init; }
    public float Pace { get; init; } = 1;

    /// The clip runs backwards while this boolean is set.
    public string? Reverse { get; init; }

    /// Seconds of the crossfade from the previous pose.
    public float Fade { get; init; } = 0.1f;

    /// The share of the clip during which only urgent motions may interrupt; other triggers wait.
    public float Busy { get; init; }
    public bool IsUrgent { get; init; }

    /// Keeps its last pose until something else is triggered.
    public bool Stays { get; init; }

    /// Only a motion with Wakes may follow, as after death or sleep.
    public bool IsFinal { get; init; }
    public bool Wakes { get; init; }
}
