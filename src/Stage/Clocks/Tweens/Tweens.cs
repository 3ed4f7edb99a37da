using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>Runs all tweens. A tween ends with its owner, usually the object that it changes; Kill(owner) ends it earlier.</summary>
public sealed class Tweens(Clock clock, Log log)
{
    /// <summary>Caps a new tween's first step, so that an animation that starts after a stall is still seen.</summary>
    private const float LongestFirstStep = 1 / 60f;

    private readonly List<Tween> running = [];
    private readonly Random random = new();

    public Tween Value(object? owner, Func<float> get, Action<float> set, float to, float seconds)
        => Value(owner, get, set, to, seconds, float.Lerp);

    public Tween Value(object? owner, Func<Vector2> get, Action<Vector2> set, Vector2 to, float seconds)
        => Value(owner, get, set, to, seconds, Vector2.Lerp);

    public Tween Value(object? owner, Func<Vector3> get, Action<Vector3> set, Vector3 to, float seconds)
        => Value(owner, get, set, to, seconds, Vector3.Lerp);

    /// <summary>Takes the shortest arc.</summary>
    public Tween Value(object? owner, Func<Quaternion> get, Action<Quaternion> set, Quaternion to, float seconds)
        => Value(owner, get, set, to, seconds, Quaternion.Slerp);

    /// <summary>Tweens any type, given its interpolation: Value(image, …, Color.Lerp).</summary>
    public Tween Value<T>(object? owner, Func<T> get, Action<T> set, T to, float seconds, Func<T, T, float, T> mix)
        => Run(new ValueTween<T>(owner, log, get, set, to, seconds, mix));

    /// <summary>Calls once, in a later frame even with 0 seconds. It has no owner, so it runs unless it is killed.</summary>
    public Tween After(float seconds, Action action, bool unscaled = false)
    {
        var call = Run(new DelayedCall(log, seconds)).OnDone(action);
        return unscaled ? call.Unscaled() : call;
    }

    /// <summary>An empty sequence to append tweens to.</summary>
    public Sequence Sequence(object? owner = null) => Run(new Sequence(owner, log));

    /// <summary>Shakes around the start value and ends on it. `vibrato`: swings per second; `randomness`: spread in degrees.</summary>
    public Tween Shake(object? owner, Func<Vector3> get, Action<Vector3> set, float seconds, Vector3 strength,
        int vibrato = 10, float randomness = 90, bool fadeOut = true)
        => Run(new SwingTween(owner, log, get, set, seconds,
            SwingTween.Shaking(seconds, strength, vibrato, randomness, fadeOut, random)));

    /// <summary>Jumps by the amount and swings back. `elasticity` is the share of the amount swung beyond the start.</summary>
    public Tween Punch(object? owner, Func<Vector3> get, Action<Vector3> set, Vector3 amount, float seconds,
        int vibrato = 10, float elasticity = 1)
        => Run(new SwingTween(owner, log, get, set, seconds, SwingTween.Punching(seconds, amount, vibrato, elasticity)));

    /// <summary>Kills the owner's tweens, except parts of sequences, which end with their sequence.</summary>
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
        // Tweens created by the callbacks above show their start in this frame and end in a later one.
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
