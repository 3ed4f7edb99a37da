namespace Cairnfall.Stage;

/// A sound, synthesised from a few layers on first use.
public sealed class SoundClip
{
    /// The mixer's samples a second.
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

    /// A seamless loop of this length: what still rings at its end wraps to the beginning.
    public SoundClip(float loopSeconds, params SoundLayer[] layers) : this(layers)
    {
        playedSeconds = loopSeconds;
        IsLoop = true;
    }

    public float Seconds => playedSeconds + (Echo > 0 && !IsLoop ? Reverb.Seconds : 0);

    public bool IsLoop { get; }

    /// Samples a second. Half of them are enough for a long clip without treble, and take half the memory.
    public int Rate { get; init; } = FullRate;

    /// True for a clip that counts the game's time, such as a countdown: a pause holds it, and afterwards it goes on from there.
    public bool RestsInPause { get; init; }

    /// The loudness of the reverb, from 0 to 1.
    public float Echo { get; init; }

    /// Above 1, amplifies quiet samples by about this factor and saturates loud ones; 0 leaves all as they are. A heavy blow gains
    /// body, and overtones that small loudspeakers can play.
    public float Drive { get; init; }

    /// One channel, in 16 bits, which take half the memory of floats. Safe to ask for on any thread.
    internal short[] Data => samples.Value;
    internal bool IsMade => samples.IsValueCreated;

    /// For measuring: one channel, -1 to 1.
    public float[] CopySamples() => Array.ConvertAll(Data, static sample => sample / (float)short.MaxValue);

    /// The layers' sum, scaled so that every clip has the same peak.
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
