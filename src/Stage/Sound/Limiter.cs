namespace Cairnfall.Stage;

/// <summary>
/// Keeps a stereo mix below full scale without distortion, by turning it down just before a peak and slowly up again.
/// To see the peak coming, it delays the mix by two blocks, about 6 ms.
/// </summary>
internal sealed class Limiter
{
    private const float Ceiling = 0.85f;

    /// <summary>In samples: 128 for each channel.</summary>
    private const int Block = 256;

    /// <summary>The share of the way back to full volume in one block; most of it takes a quarter of a second.</summary>
    private const float Recovery = 0.012f;

    private readonly float[] delayed = new float[2 * Block];
    private int at;
    private float gain = 1, step;

    /// <summary>The peaks of the block that is being filled and of the one before it.</summary>
    private float peak, lastPeak;

    /// <summary>Works in place, on interleaved samples.</summary>
    public void Apply(Span<float> stereo)
    {
        foreach (ref var sample in stereo)
        {
            peak = Math.Max(peak, Math.Abs(sample));
            (sample, delayed[at]) = (delayed[at] * gain, sample);
            gain += step;
            at = (at + 1) % delayed.Length;
            if (at % Block == 0)
                BeginBlock();
        }
    }

    /// <summary>The older block leaves next. By its end the gain must also suit the newer one.</summary>
    private void BeginBlock()
    {
        var allowed = Ceiling / Math.Max(Ceiling, Math.Max(peak, lastPeak));
        step = (Math.Min(allowed, float.Lerp(gain, 1, Recovery)) - gain) / Block;
        lastPeak = peak;
        peak = 0;
    }
}
