namespace Cairnfall.Stage;

/// <summary>The echo of a small hall: reflections that return at four intervals, each duller than the one before.</summary>
internal static class Reverb
{
    /// <summary>How long it rings on.</summary>
    public const float Seconds = 1;

    /// <summary>In seconds. None is a multiple of another, or a tone would ring.</summary>
    private static readonly float[] intervals = [0.0297f, 0.0371f, 0.0411f, 0.0437f];

    /// <summary>The share that a wall gives back, and how much of its treble it swallows.</summary>
    private const float Returned = 0.78f, Dullness = 0.35f;

    /// <summary>A loop begins with the echo of its end.</summary>
    public static void AddTo(float[] samples, int rate, bool isLoop, float loudness)
    {
        var dry = samples.ToArray();
        foreach (var interval in intervals)
            AddReflections(samples, dry, (int)(interval * rate), isLoop, loudness / intervals.Length);
    }

    private static void AddReflections(float[] samples, float[] dry, int interval, bool isLoop, float loudness)
    {
        var air = new float[interval];
        var dull = 0f;
        // The first round of a loop is not heard: it only fills the air.
        for (var i = isLoop ? -dry.Length : 0; i < dry.Length; i++)
        {
            ref var returning = ref air[(i + dry.Length) % interval];
            dull = float.Lerp(returning, dull, Dullness);
            returning = dry[i < 0 ? i + dry.Length : i] + dull * Returned;
            if (i >= 0)
                samples[i] += dull * loudness;
        }
    }
}
