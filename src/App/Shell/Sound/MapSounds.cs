using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

public sealed partial class AudioConfig
{
    /// Three stones are set on each other, and hum a chord.
    public AudioClipData CairnRaisedSound { get; init; } = new(new SoundClip(
        MapSounds.Knock(0, 150), MapSounds.Knock(0.08f, 200), MapSounds.Knock(0.16f, 270),
        MapSounds.Hum(60, 0.18f), MapSounds.Hum(67, 0.22f), MapSounds.Hum(76, 0.26f), MapSounds.Hum(84, 0.32f)), 0.7f);

    /// A lock springs open, and two notes lead on.
    public AudioClipData IslandOpenedSound { get; init; } = new(new SoundClip(
        MapSounds.Knock(0, 900), MapSounds.Knock(0.07f, 1300), MapSounds.Hum(79, 0.14f), MapSounds.Hum(86, 0.26f)), 0.5f);
}

file static class MapSounds
{
    public static SoundLayer Knock(float at, float pitch)
        => new() { At = at, Seconds = 0.09f, Pitch = (pitch, pitch * 0.6f), Tone = 0.8f, Noise = 0.25f, Attack = 0.001f };

    public static SoundLayer Hum(int note, float at) => new()
    {
        At = at, Seconds = 1.1f, Pitch = (SoundLayer.Note(note), SoundLayer.Note(note)), Tone = 0.3f, Wave = Wave.Triangle, Attack = 0.02f,
    };
}
