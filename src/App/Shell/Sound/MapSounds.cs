using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

public sealed partial class AudioConfig
{
    /// <summary>Three stones are set on each other, and hum a chord.</summary>
    public AudioClipData CairnRaisedSound { get; init; } = new(new SoundClip(
        [.. MapSounds.Stone(0, 147), .. MapSounds.Stone(0.1f, 196), .. MapSounds.Stone(0.19f, 262),
        .. MapSounds.Hum(0.2f, 0, 3, 7, 10)]), 0.6f);

    /// <summary>A lock springs open, and two notes lead on.</summary>
    public AudioClipData IslandOpenedSound { get; init; } = new(new SoundClip(
        [.. Timbre.Iron.Struck(392, 0.09f), .. Timbre.Iron.Struck(587, 0.1f, at: 0.07f),
        .. Timbre.Chime.Struck(Pentatonic.Pitch(8), 0.9f, at: 0.14f),
        .. Timbre.Chime.Struck(Pentatonic.Pitch(11), 1.1f, at: 0.26f)]), 0.45f);
}

file static class MapSounds
{
    public static SoundLayer[] Stone(float at, float pitch) =>
    [
        new() { At = at, Seconds = 0.12f, Tone = 1, Pitch = (pitch, pitch * 0.5f), Noise = 0.3f, Filter = (900, 300), Attack = 0.001f },
        .. Timbre.Stone.Struck(pitch * 2, 0.14f, 0.5f, at),
    ];

    public static IEnumerable<SoundLayer> Hum(float at, params int[] steps) => steps.Select((step, i) => new SoundLayer
    {
        At = at + 0.05f * i, Seconds = 1.2f, Pitch = (Pentatonic.Pitch(step), Pentatonic.Pitch(step)), Tone = 0.3f, Wave = Wave.Triangle,
        Attack = 0.03f,
    });
}
