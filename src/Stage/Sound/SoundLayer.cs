namespace Cairnfall.Stage;

/// <summary>The shape of a tone. A throat gives single puffs, no two alike, for growls, croaks and snores.</summary>
public enum Wave { Sine, Triangle, Square, Throat }

/// <summary>
/// One layer of a sound: a tone that glides from one pitch to another, and noise through a gliding low-pass filter.
/// Pitches in hertz, times in seconds.
/// </summary>
public sealed partial record SoundLayer
{
    public float At { get; init; }
    public float Seconds { get; init; } = 0.2f;

    /// <summary>How loud the tone is beside the other layers and the noise.</summary>
    public float Tone { get; init; }
    public Wave Wave { get; init; }
    public (float From, float To) Pitch { get; init; } = (440, 440);

    /// <summary>The pitch at which each puff of a throat rings in the mouth; Pitch is then the number of puffs a second.</summary>
    public (float From, float To) Mouth { get; init; } = (500, 500);

    public float Noise { get; init; }
    public (float From, float To) Filter { get; init; } = (4000, 1000);

    /// <summary>The noise's high-pass cutoff, for steel and snapping strings. The default only removes what is too low to hear.</summary>
    public float Floor { get; init; } = 20;

    public float Attack { get; init; } = 0.004f;

    /// <summary>How quickly it fades: 2 is slow, 8 is quick.</summary>
    public float Fall { get; init; } = 5;

    /// <summary>Uses a plucked string, which fades by itself, instead of the wave.</summary>
    public bool Plucked { get; init; }

    /// <summary>Keeps a blown or bowed note at full volume until its last quarter; Fall does not count.</summary>
    public bool Held { get; init; }

    /// <summary>How far the pitch of a long note sways, as a share of it.</summary>
    public float Vibrato { get; init; }

    /// <summary>69 is the concert pitch, 12 an octave.</summary>
    public static float Note(int number) => 440 * MathF.Pow(2, (number - 69) / 12f);

    /// <summary>Adds this layer to the samples. In a loop, what rings beyond the end wraps to the beginning.</summary>
    internal void AddTo(float[] samples, int rate, bool loop)
    {
        var start = (int)(At * rate);
        var count = (int)(Seconds * rate);
        var tone = Tone > 0 ? Sing(count, rate) : null;
        var noise = Noise > 0 ? Hiss(count, rate) : null;
        for (var i = 0; i < count && (loop || start + i < samples.Length); i++)
        {
            var share = i / (float)count;
            var loudness = Math.Min(1, i / (Attack * rate)) * Fade(share);
            samples[(start + i) % samples.Length] += loudness * (Tone * (tone?[i] ?? 0) + Noise * (noise?[i] ?? 0));
        }
    }

    /// <summary>`share` is how much of the layer has passed.</summary>
    private float Fade(float share)
        => Held ? Math.Min(1, 4 * (1 - share)) : MathF.Exp(-(Plucked ? 0 : Fall) * share) * (1 - share);

    private static float Glide((float From, float To) way, int at, int count)
        => way.From == way.To ? way.From : way.From * MathF.Pow(way.To / way.From, at / (float)count);
}
