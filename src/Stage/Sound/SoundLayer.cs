namespace Cairnfall.Stage;

public enum Wave { Sine, Triangle, Square }

/// One layer of a sound: a tone that glides from one pitch to another, and noise through a gliding low-pass filter.
/// Pitches in hertz, times in seconds.
public sealed record SoundLayer
{
    private const int Rate = SoundClip.Rate;

    public float At { get; init; }
    public float Seconds { get; init; } = 0.2f;

    /// How loud the tone is beside the other layers and the noise.
    public float Tone { get; init; }
    public Wave Wave { get; init; }
    public (float From, float To) Pitch { get; init; } = (440, 440);

    public float Noise { get; init; }
    public (float From, float To) Filter { get; init; } = (4000, 1000);

    /// A high-pass cutoff for the noise, for steel and snapping strings. The default only removes what is too low to hear.
    public float Floor { get; init; } = 20;

    public float Attack { get; init; } = 0.004f;

    /// How quickly it fades: 2 is slow, 8 is quick.
    public float Fall { get; init; } = 5;

    /// Uses a plucked string, which fades by itself, instead of the wave.
    public bool Plucked { get; init; }

    /// 69 is the concert pitch, 12 an octave.
    public static float Note(int number) => 440 * MathF.Pow(2, (number - 69) / 12f);

    /// Adds this layer to the samples. In a loop, what rings beyond the end wraps to the beginning.
    internal void AddTo(float[] samples, bool loop)
    {
        var start = (int)(At * Rate);
        var count = (int)(Seconds * Rate);
        var tone = Plucked ? Pluck(count) : Sing(count);
        var noise = Noise > 0 ? Hiss(count) : null;
        for (var i = 0; i < count && (loop || start + i < samples.Length); i++)
        {
            var share = i / (float)count;
            var loudness = Math.Min(1, i / (Attack * Rate)) * MathF.Exp(-(Plucked ? 0 : Fall) * share) * (1 - share);
            samples[(start + i) % samples.Length] += loudness * (Tone * tone[i] + Noise * (noise?[i] ?? 0));
        }
    }

    private float[] Sing(int count)
    {
        var samples = new float[count];
        if (Tone <= 0)
            return samples;
        var phase = 0f;
        for (var i = 0; i < count; i++)
        {
            phase += Glide(Pitch, i, count) / Rate;
            phase -= MathF.Floor(phase);
            samples[i] = Wave switch
            {
                Wave.Triangle => 4 * MathF.Abs(phase - 0.5f) - 1,
                Wave.Square => MathF.Tanh(MathF.Sin(phase * MathF.Tau) * 4),
                _ => MathF.Sin(phase * MathF.Tau),
            };
        }
        return samples;
    }

    /// A plucked string: noise in a delay line that is low-pass filtered on each round.
    private float[] Pluck(int count)
    {
        const float kept = 0.996f;
        var random = new Random(3);
        var round = new float[Math.Max(2, (int)(Rate / Pitch.From))];
        for (var i = 0; i < round.Length; i++)
            round[i] = random.NextSingle() * 2 - 1;
        // Remove the mean, or the string keeps a constant offset.
        var middle = round.Average();
        for (var i = 0; i < round.Length; i++)
            round[i] -= middle;
        var samples = new float[count];
        for (var i = 0; i < count; i++)
        {
            var at = i % round.Length;
            samples[i] = round[at];
            round[at] = kept * (round[at] + round[(at + 1) % round.Length]) / 2;
        }
        return samples;
    }

    /// Noise that is filtered twice and amplified to make up for the loss.
    private float[] Hiss(int count)
    {
        const float louder = 2.2f;
        var random = new Random(7);
        var samples = new float[count];
        var (once, twice) = (0f, 0f);
        var (low, lower) = (0f, 0f);
        var closed = 1 - MathF.Exp(-MathF.Tau * Floor / Rate);
        for (var i = 0; i < count; i++)
        {
            var open = 1 - MathF.Exp(-MathF.Tau * Glide(Filter, i, count) / Rate);
            once += open * (random.NextSingle() * 2 - 1 - once);
            twice += open * (once - twice);
            low += closed * (twice - low);
            lower += closed * (twice - low - lower);
            samples[i] = (twice - low - lower) * louder;
        }
        return samples;
    }

    private static float Glide((float From, float To) way, int at, int count)
        => way.From == way.To ? way.From : way.From * MathF.Pow(way.To / way.From, at / (float)count);
}
