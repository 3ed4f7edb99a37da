using System.Buffers.Binary;

namespace Cairnfall.Stage;

/// A sound, synthesised from a few layers on first use.
public sealed class SoundClip(params SoundLayer[] layers)
{
    /// Samples a second.
    internal const int Rate = 44100;

    private const int HeaderLength = 44;

    private readonly Lazy<float[]> samples = new(() => Make(layers, 0));

    /// A seamless loop of this length: what still rings at its end wraps to the beginning.
    public SoundClip(float loopSeconds, params SoundLayer[] layers) : this(layers)
    {
        Seconds = loopSeconds;
        IsLoop = true;
        samples = new Lazy<float[]>(() => Make(layers, loopSeconds));
    }

    public float Seconds { get; } = layers.Length == 0 ? 0 : layers.Max(layer => layer.At + layer.Seconds);

    public bool IsLoop { get; }

    /// One channel, -1 to 1. Safe to ask for on any thread.
    public ReadOnlySpan<float> Samples => samples.Value;

    internal float[] Data => samples.Value;
    internal bool IsMade => samples.IsValueCreated;

    /// As a .wav file, to look at or listen to outside the game.
    public byte[] ToWav()
    {
        var file = new byte[HeaderLength + Data.Length * 2];
        var header = file.AsSpan();
        "RIFF"u8.CopyTo(header);
        BinaryPrimitives.WriteInt32LittleEndian(header[4..], file.Length - 8);
        "WAVEfmt "u8.CopyTo(header[8..]);
        BinaryPrimitives.WriteInt32LittleEndian(header[16..], 16);
        BinaryPrimitives.WriteInt16LittleEndian(header[20..], 1);
        BinaryPrimitives.WriteInt16LittleEndian(header[22..], 1);
        BinaryPrimitives.WriteInt32LittleEndian(header[24..], Rate);
        BinaryPrimitives.WriteInt32LittleEndian(header[28..], Rate * 2);
        BinaryPrimitives.WriteInt16LittleEndian(header[32..], 2);
        BinaryPrimitives.WriteInt16LittleEndian(header[34..], 16);
        "data"u8.CopyTo(header[36..]);
        BinaryPrimitives.WriteInt32LittleEndian(header[40..], Data.Length * 2);
        for (var i = 0; i < Data.Length; i++)
            BinaryPrimitives.WriteInt16LittleEndian(header[(HeaderLength + i * 2)..], (short)(Data[i] * short.MaxValue));
        return file;
    }

    /// The layers' sum, scaled so that every clip has the same peak.
    private static float[] Make(SoundLayer[] layers, float loopSeconds)
    {
        const float loudest = 0.9f;
        var isLoop = loopSeconds > 0;
        var seconds = isLoop || layers.Length == 0 ? loopSeconds : layers.Max(layer => layer.At + layer.Seconds);
        var made = new float[(int)(seconds * Rate)];
        foreach (var layer in layers)
            layer.AddTo(made, isLoop);
        var peak = made.Aggregate(0f, (most, sample) => Math.Max(most, Math.Abs(sample)));
        for (var i = 0; i < made.Length && peak > 0; i++)
            made[i] *= loudest / peak;
        return made;
    }
}
