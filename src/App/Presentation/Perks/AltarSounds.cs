using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The voice of an altar: a hum, a note for each row of stones, and the final sparks, all in the key of Sounds.Stones.</summary>
internal static class AltarSounds
{
    /// <summary>Overlapping swells of a low fifth, so that the loop has no seam.</summary>
    public static readonly AudioClipData Hum = new(new SoundClip(loopSeconds: 3,
        [.. Enumerable.Range(0, 3).SelectMany(second => new[] { Swell(-7, second, 1), Swell(-4, second, 0.6f), Swell(1, second, 0.2f) })]),
        0.16f);

    /// <summary>One note for each row of stones, from the feet to the keystone.</summary>
    public static readonly AudioClipData[] Steps
        = [.. new[] { -2, 0, 1, 3, 4, 6 }.Select(step => Sounds.Sound(0.25f,
            [.. Sounds.Hum(0, 0.8f, step, step - 5), .. Timbre.Stone.Struck(Pentatonic.Pitch(step), 0.12f, 0.5f)]))];

    public static readonly AudioClipData Burst = Sounds.Ringing(0.4f,
        [.. Timbre.Chime.Run(0.06f, 1, 8, 6, 4, 3), .. Sounds.Hum(0, 1, -2, 1), .. Sounds.Ticks(0.3f, 0.7f, 24), Sounds.Air(0.4f, 0.6f)]);

    private static SoundLayer Swell(int step, float at, float loudness) => new()
        { At = at, Seconds = 3, Tone = loudness, Pitch = (Pentatonic.Pitch(step), Pentatonic.Pitch(step)), Attack = 1.5f, Fall = 0 };
}
