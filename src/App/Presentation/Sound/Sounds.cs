using Cairnfall.Stage;

namespace Cairnfall.App;

/// Sounds that several figures make. All but warnings stay below 1 kHz or above 3 kHz: between them warnings are heard.
public static class Sounds
{
    public static readonly AudioClipData
        Knock = Sound(0.55f, new SoundLayer { Seconds = 0.13f, Tone = 1, Pitch = (260, 95), Noise = 0.35f, Filter = (700, 200), Fall = 6 }),
        KnockLow = Sound(0.55f, new SoundLayer { Seconds = 0.14f, Tone = 1, Pitch = (225, 80), Noise = 0.35f, Filter = (650, 180), Fall = 6 }),
        Bell = Sound(0.5f,
            new SoundLayer { Seconds = 0.12f, Tone = 1, Pitch = (240, 85), Fall = 6 },
            new SoundLayer { At = 0.02f, Seconds = 0.5f, Tone = 0.5f, Pitch = Note(81) },
            new SoundLayer { At = 0.02f, Seconds = 0.35f, Tone = 0.12f, Pitch = Note(105), Fall = 8 }),
        Drum = Sound(0.8f, new SoundLayer { Seconds = 0.3f, Tone = 1, Pitch = (120, 48), Noise = 0.3f, Filter = (400, 90) }),
        Roll = Sound(0.5f, new SoundLayer { Seconds = 0.32f, Tone = 0.15f, Pitch = (170, 90), Noise = 1, Filter = (250, 620), Attack = 0.06f, Fall = 3 }),
        Crackle = Sound(0.45f,
            new SoundLayer { Seconds = 0.5f, Tone = 0.2f, Pitch = Note(105), Noise = 0.2f, Filter = (500, 200), Fall = 7 },
            new SoundLayer { At = 0.05f, Seconds = 0.4f, Tone = 0.4f, Pitch = (740, 720) }),
        Return = Sound(0.6f, Chord(0.09f, 1.1f, 55, 62, 67, 74)),
        Stones = Sound(0.6f, Chord(0.02f, 1.8f, 43, 50, 55, 62, 67)),
        Murmur = Sound(0.35f, new SoundLayer { Seconds = 1.4f, Tone = 0.5f, Pitch = (62, 118), Noise = 0.8f, Filter = (140, 480), Attack = 0.9f, Fall = 1 }),
        Heart = Sound(0.5f, Chord(0.06f, 0.5f, 60, 67, 72)),
        Coin = Sound(0.4f, new SoundLayer { Seconds = 0.08f, Tone = 1, Pitch = Note(79) },
            new SoundLayer { At = 0.06f, Seconds = 0.3f, Tone = 1, Pitch = Note(83) },
            new SoundLayer { At = 0.06f, Seconds = 0.2f, Tone = 0.2f, Pitch = Note(107), Fall = 7 }),
        Spark = Sound(0.4f, new SoundLayer { Seconds = 0.25f, Tone = 1, Pitch = (440, 880) }),
        Treasure = Sound(0.55f, Chord(0.08f, 0.7f, 62, 66, 69, 74, 78));

    /// Grass under boots, each step a little different.
    public static readonly AudioClipData[] Steps = [Step(330), Step(390), Step(290), Step(360)];

    public static AudioClipData Sound(float volume, params SoundLayer[] layers) => new(new SoundClip(layers), volume);

    /// Plain tones one after the other, each ringing on. Notes as numbers: 69 is the concert pitch.
    public static SoundLayer[] Chord(float between, float seconds, params int[] notes)
        => [.. notes.Select((note, i) => new SoundLayer { At = i * between, Seconds = seconds, Tone = 0.6f, Pitch = Note(note), Attack = 0.015f })];

    public static (float, float) Note(int number) => (SoundLayer.Note(number), SoundLayer.Note(number));

    private static AudioClipData Step(float filter)
        => Sound(0.16f, new SoundLayer { Seconds = 0.09f, Tone = 0.4f, Pitch = (filter / 4, 50), Noise = 1, Filter = (filter, 120), Fall = 5 });
}
