using System.Numerics;

namespace Cairnfall.Stage;

/// Everything that changes over time by itself.
/// Owner: who a tween ends with, and by whom it can be killed; mostly the thing that changes.
public sealed class Tweens(Clock clock, Log log)
{
    /// What begins within a frame does not count the whole of it: an animation that follows a stall must still be seen.
    private const float LongestFirstStep = 1 / 60f;

    private readonly List<Tween> running = [];
    private readonly Random random = new();

    public Tween Value(object? owner, Func<float> get, Action<float> set, float to, float seconds)
        => Value(owner, get, set, to, seconds, float.Lerp, static (a, b) => a + b);

    public Tween Value(object? owner, Func<Vector2> get, Action<Vector2> set, Vector2 to, float seconds)
        => Value(owner, get, set, to, seconds, Vector2.Lerp, static (a, b) => a + b);

    public Tween Value(object? owner, Func<Vector3> get, Action<Vector3> set, Vector3 to, float seconds)
        => Value(owner, get, set, to, seconds, Vector3.Lerp, static (a, b) => a + b);

    /// The short way.
    public Tween Value(object? owner, Func<Quaternion> get, Action<Quaternion> set, Quaternion to, float seconds)
        => Value(owner, get, set, to, seconds, Quaternion.Slerp, static (a, b) => a * b);

    /// Of any kind, given how two of them mix: Value(image, …, Color.Lerp). Add is for relative targets.
    public Tween Value<T>(object? owner, Func<T> get, Action<T> set, T to, float seconds, Func<T, T, float, T> mix,
        Func<T, T, T>? add = null)
        => Run(new ValueTween<T>(owner, log, get, set, to, seconds, mix, add));

    /// Once, in a later frame, also with 0 seconds. Outlives its maker unless killed.
    public Tween After(float seconds, Action action, bool unscaled = false)
    {
        var call = Run(new DelayedCall(log, seconds)).OnDone(action);
        return unscaled ? call.Unscaled() : call;
    }

    /// Empty: append tweens to it.
    public Sequence Sequence(object? owner = null) => Run(new Sequence(owner, log));

    /// Swings about where it stood and ends there. Vibrato: swings a second. Randomness: degrees by which directions differ.
    public Tween Shake(object? owner, Func<Vector3> get, Action<Vector3> set, float seconds, Vector3 strength,
        int vibrato = 10, float randomness = 90, bool fadeOut = true)
        => Run(new SwingTween(owner, log, get, set, seconds,
            SwingTween.Shaking(seconds, strength, vibrato, randomness, fadeOut, random)));

    /// Leaps by the amount and swings back. Elasticity: share of the amount swung beyond the start.
    public Tween Punch(object? owner, Func<Vector3> get, Action<Vector3> set, Vector3 amount, float seconds,
        int vibrato = 10, float elasticity = 1)
        => Run(new SwingTween(owner, log, get, set, seconds, SwingTween.Punching(seconds, amount, vibrato, elasticity)));

    /// All of an owner, except parts of sequences: those go with their sequence.
    public void Kill(object owner, bool complete = false)
    {
        for (int i = 0, count = running.Count; i < count; i++)
        {
            if (running[i].Owner == owner && !running[i].IsPart)
                running[i].Kill(complete);
        }
    }

    internal void Step()
    {
        var known = running.Count;
        for (var i = 0; i < known; i++)
            Advance(running[i]);
        // Made by the callbacks above: seen before the frame is drawn, over in a later one.
        for (int i = known, made = running.Count; i < made; i++)
        {
            if (!running[i].IsPart)
                running[i].GoTo(0, mayEnd: false);
        }
        running.RemoveAll(static tween => !tween.IsRunning || tween.IsPart || tween.IsOrphan);
    }

    private T Run<T>(T tween) where T : Tween
    {
        tween.MadeIn = clock.FrameCount;
        running.Add(tween);
        return tween;
    }

    private void Advance(Tween tween)
    {
        if (tween.IsPart)
            return;
        var step = tween.IsUnscaled ? clock.UnscaledDelta : clock.Delta;
        if (tween.MadeIn == clock.FrameCount)
        {
            if (tween is DelayedCall)
                return;
            step = Math.Min(step, LongestFirstStep);
        }
        tween.Elapsed += step;
        tween.GoTo(tween.Elapsed);
    }
}
