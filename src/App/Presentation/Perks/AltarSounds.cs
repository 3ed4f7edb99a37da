using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The voice of an altar: a hum, a note for each row of stones, and the sparks at the end. All of it is in the key of Sounds.Stones.
internal static class AltarSounds
{
    /// Overlapping swells of a low fifth, so that the loop has no seam.
    public static readonly AudioClipData Hum = new(new SoundClip(loopSeconds: 3,
        [.. Enumerable.Range(0, 3).SelectMany(second => new[] { Swell(43, second, 1), Swell(50, second, 0.6f), Swell(62, second, 0.2f) })]),
        0.3f);

    /// From the feet to the keystone.
    public static readonly AudioClipData[] Steps
        = [.. new[] { 55, 59, 62, 67, 71, 74 }.Select(note => Sounds.Sound(0.25f, Sounds.Chord(0, 0.7f, note, note - 12)))];

    public static readonly AudioClipData Burst = Sounds.Sound(0.4f,
        [.. Sounds.Chord(0.05f, 0.5f, 110, 107, 105, 103, 107).Select(note => note with { Tone = 0.15f }),
        .. Sounds.Chord(0.05f, 0.9f, 79, 74, 71, 67), Sounds.Air(0.5f, 0.7f)]);

    private static SoundLayer Swell(int note, float at, float loudness)
        => new() { At = at, Seconds = 3, Tone = loudness, Pitch = Sounds.Note(note), Attack = 1.5f, Fall = 0 };
}
