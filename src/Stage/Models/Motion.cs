namespace Cairnfall.Stage;

/// One thing that a figure can do, and what makes it do so. Without a trigger or a condition it is what it does otherwise.
public sealed record Motion(string Name, PoseClip Clip)
{
    /// Begins when this is triggered; ends by itself, or stays in its last pose.
    public string? Trigger { get; init; }

    /// Goes on while this boolean is set and no trigger holds the figure.
    public string? While { get; init; }

    /// The float that the clip's speed is multiplied with; 0 counts as 1. At which value it plays as it was made.
    public string? Speed { get; init; }
    public float Pace { get; init; } = 1;

    /// The clip runs backwards while this boolean is set.
    public string? Reverse { get; init; }

    /// Seconds in which it takes over from the pose before.
    public float Fade { get; init; } = 0.1f;

    /// Share of the clip before which only urgent motions may cut in. Other triggers wait.
    public float Busy { get; init; }
    public bool IsUrgent { get; init; }

    /// Keeps its last pose until something else is triggered.
    public bool Stays { get; init; }

    /// Only motions that wake may follow: death, sleep.
    public bool IsFinal { get; init; }
    public bool Wakes { get; init; }
}
