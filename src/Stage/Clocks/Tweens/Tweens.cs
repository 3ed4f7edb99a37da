using System.Numerics;

namespace Cairnfall.Stage;

/// Everything that changes over time by itself.
public sealed class Tweens
{
    /// Owner: who it ends with, and by whom it can be killed; mostly the thing that changes.
    public Tween Value(object? owner, Func<float> get, Action<float> set, float to, float seconds) => throw new NotImplementedException();
    public Tween Value(object? owner, Func<Vector2> get, Action<Vector2> set, Vector2 to, float seconds) => throw new NotImplementedException();
    public Tween Value(object? owner, Func<Vector3> get, Action<Vector3> set, Vector3 to, float seconds) => throw new NotImplementedException();
    public Tween Value(object? owner, Func<Vector4> get, Action<Vector4> set, Vector4 to, float seconds) => throw new NotImplementedException();

    /// The short way.
    public Tween Value(object? owner, Func<Quaternion> get, Action<Quaternion> set, Quaternion to, float seconds) => throw new NotImplementedException();

    /// Once, in a later frame, also with 0 seconds. Outlives its maker unless killed.
    public Tween After(float seconds, Action action, bool unscaled = false) => throw new NotImplementedException();

    public Sequence Sequence(object? owner = null) => throw new NotImplementedException();

    /// Swings about where it stood and ends there. Vibrato: swings a second. Randomness: degrees by which directions differ.
    public Tween Shake(object? owner, Func<Vector3> get, Action<Vector3> set, float seconds, Vector3 strength,
        int vibrato = 10, float randomness = 90, bool fadeOut = true) => throw new NotImplementedException();

    /// Leaps by the amount and swings back. Elasticity: share of the amount swung beyond the start.
    public Tween Punch(object? owner, Func<Vector3> get, Action<Vector3> set, Vector3 amount, float seconds,
        int vibrato = 10, float elasticity = 1) => throw new NotImplementedException();

    public void Kill(object owner, bool complete = false) => throw new NotImplementedException();
}
