namespace Cairnfall.Stage;

/// <summary>An animation state and its condition. A motion with neither Trigger nor While is the layer's default.</summary>
public sealed record Motion(string Name, PoseClip Clip)
{
    /// <summary>The trigger that starts it; it then ends by itself or stays in its last pose.</summary>
    public string? Trigger { get; init; }

    /// <summary>Plays while this boolean is set and no triggered motion is running.</summary>
    public string? While { get; init; }

    /// <summary>The float parameter that scales the clip's speed; 0 counts as 1.</summary>
    public string? Speed { get; init; }

    /// <summary>The value of the Speed parameter at which the clip plays at normal speed.</summary>
    public float Pace { get; init; } = 1;

    /// <summary>The clip runs backwards while this boolean is set.</summary>
    public string? Reverse { get; init; }

    /// <summary>Seconds of the crossfade from the previous pose.</summary>
    public float Fade { get; init; } = 0.1f;

    /// <summary>The share of the clip during which only urgent motions may interrupt; other triggers wait.</summary>
    public float Busy { get; init; }
    public bool IsUrgent { get; init; }

    /// <summary>Keeps its last pose until something else is triggered.</summary>
    public bool Stays { get; init; }

    /// <summary>Only a motion with Wakes may follow, as after death or sleep.</summary>
    public bool IsFinal { get; init; }
    public bool Wakes { get; init; }
}
