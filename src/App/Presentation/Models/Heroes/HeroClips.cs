using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The clips in which one hero differs from the others. `HeroMotions.Table` turns them into a motion table.
public sealed record HeroClips
{
    public required PoseClip Idle { get; init; }
    public required PoseClip Run { get; init; }

    /// The upper body with the weapon held ready.
    public required PoseClip Aim { get; init; }

    /// Attacks and the spell gesture by their triggers, on the upper body. An earlier one wins when two are triggered at once.
    public required (string Trigger, PoseClip Clip)[] Casts { get; init; }

    /// Bones outside the upper body that the casts move too.
    public string[] CastBones { get; init; } = [];

    public required PoseClip Beaten { get; init; }

    /// Replaces Beaten on the stone of the result window, for a hero whose fall needs more room.
    public PoseClip? Sulk { get; init; }

    public required PoseClip Win { get; init; }
}
