namespace Cairnfall.Stage;

/// <summary>Key poses at their seconds. A loop returns to its first pose at its end, any other clip stays in its last one.</summary>
public sealed class PoseClip(float length, bool loops, params (float Time, Pose Pose)[] keys)
{
    public float Length => length;
    public bool Loops => loops;

    /// <summary>A clip that is only one pose.</summary>
    public static PoseClip Still(Pose pose) => new(1, true, (0, pose));

    internal void Sample(float time, Pose into)
    {
        time = loops ? Repeat(time) : Math.Clamp(time, 0, length);
        var at = 0;
        while (at + 1 < keys.Length && keys[at + 1].Time <= time)
            at++;
        var from = keys[at];
        var to = at + 1 < keys.Length ? keys[at + 1] : loops ? (length, keys[0].Pose) : from;
        var share = to.Item1 > from.Time ? (time - from.Time) / (to.Item1 - from.Time) : 0;
        into.Mix(from.Pose, to.Item2, share * share * (3 - 2 * share));
    }

    /// <summary>Wraps the time into the clip, also when it is negative.</summary>
    private float Repeat(float time) => time - MathF.Floor(time / length) * length;
}
