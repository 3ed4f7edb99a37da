namespace Cairnfall.Stage;

public enum Wave { Sine, Triangle, Square }

/// One layer of a sound: a tone that glides from one pitch to another, and noise through a gliding low-pass filter.
/// Pitches in hertz, times in seconds.
public sealed record SoundLayer
{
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

    /// Keeps a blown or bowed note at full volume until its last quarter; Fall does not count.
    public bool Held { get; init; }

    /// How far the pitch of a long note sways, as a share of it.
    public float Vibrato { get; init; }

    /// 69 is the concert pitch, 12 an octave.
    public static float Note(int number) => 440 * MathF.Pow(2, (number - 69) / 12f);

    /// Adds this layer to the samples. In a loop, what rings beyond the end wraps to the beginning.
    internal void AddTo(float[] samples, int rate, bool loop)
    {
        var start = (int)(At * rate);
        var count = (int)(Seconds * rate);
        var tone = Plucked ? Pluck(count, rate) : Sing(count, rate);
        var noise = Noise > 0 ? Hiss(count, rate) : null;
        for (var i = 0; i < count && (loop || start + i < samples.Length); i++)
        {
            var share = i / (float)count;
            var loudness = Math.Min(1, i / (Attack * rate)) * Fade(share);
            samples[(start + i) % samples.Length] += loudness * (Tone * tone[i] + Noise * (noise?[i] ?? 0));
        }
    }

    /// `share` is how much of the layer has passed.
    private float Fade(float share)
        => Held ? Math.Min(1, 4 * (1 - share)) : MathF.Exp(-(Plucked ? 0 : Fall) * share) * (1 - share);

    private float[] Sing(int count, int rate)
    {
        var samples = new float[count];
        if (Tone <= 0)
            return samples;
        var phase = 0f;
        for (var i = 0; i < count; i++)
        {
            phase += Glide(Pitch, i, count) * Sway(i / (float)rate) / rate;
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

    /// A plucked string: noise in a delay line that is low-pass filtered on each round. The filter and the line's whole length put it
    /// out of tune, so it is read a little slower or faster.
    private float[] Pluck(int count, int rate)
    {
        const float kept = 0.996f, filterDelay = 0.5f;
        var random = new Random(3);
        var period = rate / Pitch.From;
        var round = new float[Math.Max(2, (int)period)];
        for (var i = 0; i < round.Length; i++)
            round[i] = random.NextSingle() * 2 - 1;
        // Remove the mean, or the string keeps a constant offset.
        var middle = round.Average();
        for (var i = 0; i < round.Length; i++)
            round[i] -= middle;

        var samples = new float[count];
        var speed = (round.Length + filterDelay) / period;
        var (at, passed) = (0, 0f);
        var (here, next) = (Swing(), Swing());
        for (var i = 0; i < count; i++)
        {
            samples[i] = float.Lerp(here, next, passed);
            for (passed += speed; passed >= 1; passed--)
                (here, next) = (next, Swing());
        }
        return samples;

        float Swing()
        {
            var sample = round[at];
            var after = (at + 1) % round.Length;
            round[at] = kept * (sample + round[after]) / 2;
            at = after;
            return sample;
        }
    }

    /// Noise that is filtered twice and amplified to make up for the loss.
    private float[] Hiss(int count, int rate)
    {
        const float louder = 2.2f;
        // Layers with equal noise would add up to a metallic ring, and the versions of a step would sound alike.
        var random = new Random(BitConverter.SingleToInt32Bits(At + Seconds + Filter.From));
        var samples = new float[count];
        var (once, twice) = (0f, 0f);
        var (low, lower) = (0f, 0f);
        var closed = 1 - MathF.Exp(-MathF.Tau * Floor / rate);
        for (var i = 0; i < count; i++)
        {
            var open = 1 - MathF.Exp(-MathF.Tau * Glide(Filter, i, count) / rate);
            once += open * (random.NextSingle() * 2 - 1 - once);
            twice += open * (once - twice);
            low += closed * (twice - low);
            lower += closed * (twice - low - lower);
            samples[i] = (twice - low - lower) * louder;
        }
        return samples;
    }

    /// A player lets a note stand before he lets it sway.
    private float Sway(float seconds)
        => Vibrato == 0 ? 1 : 1 + Vibrato * Math.Clamp(4 * seconds - 0.6f, 0, 1) * MathF.Sin(seconds * 5.5f * MathF.Tau);

    private static float Glide((float From, float To) way, int at, int count)
        => way.From == way.To ? way.From : way.From * MathF.Pow(way.To / way.From, at / (float)count);
}
