using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The clips in which one hero differs from the others. `HeroMotions.Table` turns them into a motion table.</summary>
public sealed record HeroClips
{
    public required PoseClip Idle { get; init; }
    public required PoseClip Run { get; init; }

    /// <summary>The upper body with the weapon held ready.</summary>
    public required PoseClip Aim { get; init; }

    /// <summary>Clips of attacks and the spell gesture, by trigger, on the upper body. Of two at once, the one listed first wins.</summary>
    public required (string Trigger, PoseClip Clip)[] Casts { get; init; }

    /// <summary>Bones outside the upper body that the casts move too.</summary>
    public string[] CastBones { get; init; } = [];

    public required PoseClip Beaten { get; init; }

    /// <summary>Replaces Beaten on the stone of the result window, for a hero whose fall needs more room.</summary>
    public PoseClip? Sulk { get; init; }

    public required PoseClip Win { get; init; }
}
