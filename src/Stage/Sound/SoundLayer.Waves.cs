namespace Cairnfall.Stage;

// The tones and the noise of a layer, before they swell and fade.
public sealed partial record SoundLayer
{
    private float[] Sing(int count, int rate)
        => Plucked ? Pluck(count, rate) : Wave == Wave.Throat ? Growl(count, rate) : Oscillate(count, rate);

    private float[] Oscillate(int count, int rate)
    {
        var samples = new float[count];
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

    /// <summary>Each puff rings for a few waves of the mouth's pitch. Every other one is weaker, which makes a voice rough.</summary>
    private float[] Growl(int count, int rate)
    {
        const float uneven = 0.06f, weaker = 0.55f, damping = 0.45f, opening = 0.0015f;
        // The fixed seed makes all layers of one voice puff at the same moments.
        var random = new Random(7);
        var samples = new float[count];
        var start = 0f;
        for (var puff = 0; start < count; puff++)
        {
            var mouth = Glide(Mouth, (int)start, count);
            var loudness = (puff % 2 == 0 ? 1 : weaker) * (0.8f + 0.4f * random.NextSingle());
            var end = Math.Min(count, (int)(start + 6 * rate / (mouth * damping)));
            for (var i = (int)start; i < end; i++)
            {
                var time = (i - start) / rate;
                samples[i] += loudness * Math.Min(1, time / opening)
                    * MathF.Exp(-damping * mouth * time) * MathF.Sin(MathF.Tau * mouth * time);
            }
            start += rate / Glide(Pitch, (int)start, count) * (1 + uneven * (random.NextSingle() - 0.5f));
        }
        RemoveOffset(samples, rate);
        return samples;
    }

    /// <summary>Removes what is too low to hear: the puffs are not symmetric about 0, which adds up to an offset.</summary>
    private static void RemoveOffset(float[] samples, int rate)
    {
        var offset = 0f;
        foreach (ref var sample in samples.AsSpan())
        {
            offset += 20 * MathF.Tau / rate * (sample - offset);
            sample -= offset;
        }
    }

    /// <summary>
    /// A plucked string: noise in a delay line that is low-pass filtered on each round. The filter's delay and the rounded length of the
    /// line would put the string out of tune, so the line is read a little slower or faster.
    /// </summary>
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

    /// <summary>Noise that is filtered twice and amplified to make up for the loss.</summary>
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

    /// <summary>The vibrato's factor on the pitch. Like a player's, it begins only when the note has stood for a moment.</summary>
    private float Sway(float seconds)
        => Vibrato == 0 ? 1 : 1 + Vibrato * Math.Clamp(4 * seconds - 0.6f, 0, 1) * MathF.Sin(seconds * 5.5f * MathF.Tau);
}
