using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>The quiet sounds of finding one's way through the menu: wood, paper and leather.</summary>
internal static class ScreenSounds
{
    public static readonly AudioClipData FocusMove
        = new(new SoundClip(Timbre.Wood.Struck(620, 0.045f)), 0.2f);

    /// <summary>A sheet is unrolled, and two notes look into the distance.</summary>
    public static readonly AudioClipData Map = new(new SoundClip(
        [Rustle(0, 0.16f, 1800, 5200), Rustle(0.11f, 0.26f, 4200, 1500), .. Timbre.Gut.Struck(Pentatonic.Pitch(3), 0.4f, 0.5f, 0.16f),
        .. Timbre.Gut.Struck(Pentatonic.Pitch(6), 0.5f, 0.5f, 0.27f)]), 0.5f);

    public static readonly AudioClipData[] Tabs = [Flap(190), Flap(215), Flap(240)];

    /// <summary>The flap of a bag, and a buckle.</summary>
    private static AudioClipData Flap(float pitch) => new(new SoundClip(
        Rustle(0, 0.12f, 900, 2600),
        new SoundLayer { At = 0.07f, Seconds = 0.1f, Pitch = (pitch, pitch * 0.6f), Tone = 0.9f },
        new SoundLayer { At = 0.09f, Seconds = 0.12f, Pitch = (pitch * 13, pitch * 13), Tone = 0.14f, Wave = Wave.Triangle }), 0.45f);

    private static SoundLayer Rustle(float at, float seconds, float from, float to)
        => new() { At = at, Seconds = seconds, Noise = 0.7f, Filter = (from, to), Floor = 500, Attack = 0.03f, Fall = 2 };
}
