namespace Cairnfall.Stage;

/// <summary>A sound, synthesised from a few layers on first use.</summary>
public sealed class SoundClip
{
    /// <summary>The mixer's samples a second.</summary>
    public const int FullRate = 44100;

    private readonly SoundLayer[] layers;
    private readonly float playedSeconds;
    private readonly Lazy<short[]> samples;

    public SoundClip(params SoundLayer[] layers)
    {
        this.layers = layers;
        samples = new Lazy<short[]>(Make);
        playedSeconds = layers.Length == 0 ? 0 : layers.Max(layer => layer.At + layer.Seconds);
    }

    /// <summary>A seamless loop of this length: what still rings at its end wraps to the beginning.</summary>
    public SoundClip(float loopSeconds, params SoundLayer[] layers) : this(layers)
    {
        playedSeconds = loopSeconds;
        IsLoop = true;
    }

    public float Seconds => playedSeconds + (Echo > 0 && !IsLoop ? Reverb.Seconds : 0);

    public bool IsLoop { get; }

    /// <summary>Samples a second. Half of them are enough for a long clip without treble, and take half the memory.</summary>
    public int Rate { get; init; } = FullRate;

    /// <summary>For a clip that counts the game's time, such as a countdown: a pause holds it, and it goes on afterwards.</summary>
    public bool RestsInPause { get; init; }

    /// <summary>The loudness of the reverb, from 0 to 1.</summary>
    public float Echo { get; init; }

    /// <summary>
    /// Above 1, amplifies quiet samples by about this factor and saturates loud ones; 0 leaves all as they are. A heavy blow gains
    /// body, and overtones that small loudspeakers can play.
    /// </summary>
    public float Drive { get; init; }

    /// <summary>One channel, in 16 bits, which take half the memory of floats. Safe to ask for on any thread.</summary>
    internal short[] Data => samples.Value;
    internal bool IsMade => samples.IsValueCreated;

    /// <summary>For measuring: one channel, -1 to 1.</summary>
    public float[] CopySamples() => Array.ConvertAll(Data, static sample => sample / (float)short.MaxValue);

    /// <summary>The layers' sum, scaled so that every clip has the same peak.</summary>
    private short[] Make()
    {
        const float loudest = 0.9f;
        var made = new float[(int)(Seconds * Rate)];
        foreach (var layer in layers)
            layer.AddTo(made, Rate, IsLoop);
        if (Echo > 0)
            Reverb.AddTo(made, Rate, IsLoop, Echo);
        var peak = made.Aggregate(0f, (most, sample) => Math.Max(most, Math.Abs(sample)));
        if (peak == 0)
            peak = 1;
        return Array.ConvertAll(made, sample => (short)MathF.Round(short.MaxValue * loudest * Press(sample / peak)));
    }

    private float Press(float sample) => Drive > 0 ? MathF.Tanh(Drive * sample) / MathF.Tanh(Drive) : sample;
}
