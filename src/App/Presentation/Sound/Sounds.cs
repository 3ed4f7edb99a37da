using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Sounds shared by several figures. They stay below 1 kHz or above 3 kHz, which leaves the band between to attack warnings.
public static class Sounds
{
    public static readonly AudioClipData
        Knock = Sound(0.55f, Thump(260), Click(0.35f)),
        KnockLow = Sound(0.55f, Thump(225), Click(0.3f)),
        Bell = Sound(0.5f,
            Thump(240), Click(0.5f),
            new SoundLayer { At = 0.02f, Seconds = 0.5f, Tone = 0.5f, Pitch = Note(81) },
            new SoundLayer { At = 0.02f, Seconds = 0.35f, Tone = 0.12f, Pitch = Note(105), Fall = 8 }),
        Drum = Sound(0.75f, Click(0.12f),
            new SoundLayer { Seconds = 0.3f, Tone = 1, Wave = Wave.Triangle, Pitch = (235, 84), Noise = 0.3f, Filter = (500, 150) }),
        Roll = Sound(0.45f,
            new SoundLayer { Seconds = 0.32f, Noise = 1, Filter = (380, 720), Floor = 160, Attack = 0.06f, Fall = 3 },
            Air(0.25f, 0.3f) with { Attack = 0.08f }),
        Crackle = Sound(0.45f,
            new SoundLayer { Seconds = 0.5f, Tone = 0.2f, Pitch = Note(105), Noise = 0.2f, Filter = (500, 200), Fall = 7 },
            new SoundLayer { At = 0.05f, Seconds = 0.4f, Tone = 0.4f, Pitch = (740, 720) }),
        Shiver = Sound(0.3f, Chord(0.055f, 0.07f, 64, 63, 64, 62, 63, 61)),
        Return = Sound(0.6f, Chord(0.09f, 1.1f, 55, 62, 67, 74)),
        Stones = Sound(0.6f, Chord(0.02f, 1.8f, 43, 50, 55, 62, 67)),
        Murmur = Sound(0.3f, new SoundLayer
        {
            Seconds = 1.4f, Tone = 0.5f, Wave = Wave.Triangle, Pitch = (118, 205), Attack = 0.9f, Fall = 1,
            Noise = 1.4f, Filter = (200, 560), Floor = 150,
        }),
        Heart = Sound(0.5f, Chord(0.06f, 0.5f, 60, 67, 72)),
        Spark = Sound(0.4f, new SoundLayer { Seconds = 0.25f, Tone = 1, Pitch = (440, 880) }),
        Treasure = Sound(0.55f, Chord(0.08f, 0.7f, 62, 66, 69, 74, 78));

    /// Grass under boots, each step a little different.
    public static readonly AudioClipData[] Steps = [Step(330), Step(390), Step(290), Step(360)];

    public static AudioClipData Sound(float volume, params SoundLayer[] layers) => new(new SoundClip(layers), volume);

    /// An arpeggio of plain tones that ring on. Notes are numbered in semitones; 69 is the concert pitch.
    public static SoundLayer[] Chord(float between, float seconds, params int[] notes)
        => [.. notes.Select((note, i) => new SoundLayer
        {
            At = i * between, Seconds = seconds, Tone = 0.6f, Pitch = Note(note), Attack = 0.015f,
        })];

    public static (float, float) Note(int number) => (SoundLayer.Note(number), SoundLayer.Note(number));

    /// High-frequency noise, for steel, leaves and cloth.
    public static SoundLayer Air(float loudness, float seconds)
        => new() { Seconds = seconds, Noise = loudness, Filter = (9000, 7000), Floor = 4500, Attack = 0.02f, Fall = 4 };

    /// The short transient of a hard impact.
    public static SoundLayer Click(float loudness) => Air(loudness, 0.03f) with { Attack = 0.001f, Fall = 6 };

    private static SoundLayer Thump(float pitch)
        => new() { Seconds = 0.13f, Tone = 1, Pitch = (pitch, pitch * 0.37f), Noise = 0.35f, Filter = (700, 200), Fall = 6 };

    private static AudioClipData Step(float filter) => Sound(0.16f,
        new SoundLayer { Seconds = 0.09f, Noise = 1, Filter = (filter * 1.35f, filter), Floor = 170, Fall = 5 }, Air(0.3f, 0.05f));
}
