namespace Cairnfall.App.Tests.Presentation;

/// <summary>Measures how loud samples are to the ear, in decibels below full scale.</summary>
internal static class Loudness
{
    public const int Rate = 44100;

    /// <summary>The ear sums over about a fifth of a second, so a shorter sound seems softer.</summary>
    private const int Window = Rate / 5;

    /// <summary>The loudest fifth of a second. Bass counts less and treble more, as in broadcast meters.</summary>
    public static double Of(ReadOnlySpan<float> samples, float volume = 1)
    {
        var heard = Filter(Filter(samples, [1.53084, -2.65098, 1.16908], [-1.66366, 0.71260]), [1, -2, 1], [-1.98917, 0.98920]);
        var (energy, most) = (0.0, 0.0);
        for (var i = 0; i < heard.Length; i++)
        {
            energy += heard[i] * heard[i] - (i < Window ? 0 : heard[i - Window] * heard[i - Window]);
            most = Math.Max(most, energy);
        }
        return 10 * Math.Log10(most / Window * volume * volume);
    }

    /// <summary>A second-order filter with the coefficients `b` of the input and `a` of the output.</summary>
    private static float[] Filter(ReadOnlySpan<float> samples, ReadOnlySpan<double> b, ReadOnlySpan<double> a)
    {
        var filtered = new float[samples.Length];
        var (first, second) = (0.0, 0.0);
        for (var i = 0; i < samples.Length; i++)
        {
            var output = b[0] * samples[i] + first;
            first = b[1] * samples[i] - a[0] * output + second;
            second = b[2] * samples[i] - a[1] * output;
            filtered[i] = (float)output;
        }
        return filtered;
    }
}
