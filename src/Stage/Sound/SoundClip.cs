namespace Cairnfall.Stage;

public enum Wave { Sine, Triangle, Square }

/// One layer of a sound: a tone that glides from one pitch to another, and noise through a gliding low-pass filter.
/// Pitches in hertz, times in seconds.
public sealed record SoundLayer
{
    public float At { get; init; }
    public float Seconds { get; init; } = 0.2f;
    public Wave Wave { get; init; }
    public float Tone { get; init; }
    public (float From, float To) Pitch { get; init; } = (440, 440);
    public float Noise { get; init; }
    public (float From, float To) Filter { get; init; } = (4000, 1000);
    public float Attack { get; init; } = 0.004f;

    /// How quickly it fades: 2 is slow, 8 is quick.
    public float Fall { get; init; } = 5;

    /// A plucked string in place of the wave.
    public bool Plucked { get; init; }
}

/// Samples, made in code from a few layers.
public sealed class SoundClip
{
    public SoundClip(params SoundLayer[] layers) => Seconds = layers.Max(layer => layer.At + layer.Seconds);

    public float Seconds { get; }

    /// As a .wav file, to look at or listen to outside the game.
    public byte[] ToWav() => throw new NotImplementedException();
}
