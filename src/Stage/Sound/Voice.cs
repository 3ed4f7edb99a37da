namespace Cairnfall.Stage;

/// <summary>
/// One clip in the mixer. Set from the main thread, mixed on the sound card's; single numbers need no lock.
/// `rate` is the clip's own, as a share of the mixer's.
/// </summary>
internal sealed class Voice(short[] samples, float rate)
{
    private double at;
    private float left = -1, right;
    private volatile float wantedLeft, wantedRight, pitch = 1;
    private volatile bool loop, ending;

    public bool IsOver { get; private set; }
    public bool Loops => loop;

    public void Set(float newLeft, float newRight, float newPitch, bool isLoop)
    {
        wantedLeft = newLeft;
        wantedRight = newRight;
        pitch = newPitch;
        loop = isLoop;
    }

    /// <summary>Fades out within a few milliseconds; a hard cut would click.</summary>
    public void FadeOut() => ending = true;

    /// <summary>Adds to interleaved stereo samples. Volume changes ramp over the whole buffer.</summary>
    public void AddTo(Span<float> stereo)
    {
        var (toLeft, toRight) = ending ? (0, 0) : (wantedLeft, wantedRight);
        if (left < 0)
            (left, right) = (toLeft, toRight);
        var frames = stereo.Length / 2;
        var (stepLeft, stepRight) = ((toLeft - left) / frames, (toRight - right) / frames);
        for (var i = 0; i < frames && Next(out var sample); i++)
        {
            stereo[2 * i] += sample * left;
            stereo[2 * i + 1] += sample * right;
            left += stepLeft;
            right += stepRight;
        }
        (left, right) = (toLeft, toRight);
        IsOver |= ending;
    }

    private bool Next(out float sample)
    {
        if (at >= samples.Length && loop && samples.Length > 0)
            at %= samples.Length;
        var here = (int)at;
        if (here >= samples.Length)
        {
            IsOver = true;
            sample = 0;
            return false;
        }
        var after = here + 1 < samples.Length ? samples[here + 1] : loop ? samples[0] : 0;
        sample = float.Lerp(samples[here], after, (float)(at - here)) / short.MaxValue;
        at += Math.Max(0, pitch) * rate;
        return true;
    }
}
