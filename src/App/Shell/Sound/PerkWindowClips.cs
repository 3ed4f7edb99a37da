using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>The clips of the perk windows, in the key of the altar's hum. Notes are steps of the Pentatonic.</summary>
internal static class PerkWindowClips
{
    public static PerkWindowSounds Create() => new()
    {
        RandomizationSound = new(Roll(), 0.45f),
        HeroPerkSounds = [Choir(-2, 1, 3, 6), Choir(-2, 1, 4, 6), Choir(-2, 0, 2, 5)],
        WorldPerkSounds = [Choir(-7, -4, -1, 1), Choir(-7, -2, 0, 1)],
        HeroPerkHurryUpSounds = [Nudge(6, 8), Nudge(4, 7)],
    };

    /// <summary>Pebbles that climb a scale for as long as the pictures roll, and a bell when they settle.</summary>
    private static SoundClip Roll()
    {
        const float pace = 0.055f;
        const int pebbles = 10, lowest = -2;
        return new(
        [
            .. Enumerable.Range(0, pebbles).SelectMany(i
                => Timbre.Stone.Struck(Pentatonic.Pitch(lowest + i), 0.13f, 0.6f + 0.04f * i, i * pace)),
            .. Timbre.Chime.Struck(Pentatonic.Pitch(8), 1, at: pebbles * pace),
            .. Timbre.Chime.Struck(Pentatonic.Pitch(3), 1.2f, at: pebbles * pace),
        ]);
    }

    /// <summary>Voices that swell softly, one after the other.</summary>
    private static AudioClipData Choir(params int[] steps) => new(new SoundClip([.. steps.Select((step, i) => new SoundLayer
    {
        At = i * 0.08f, Seconds = 2, Tone = 0.6f, Wave = Wave.Triangle, Pitch = (Pentatonic.Pitch(step), Pentatonic.Pitch(step)),
        Attack = 0.4f, Fall = 2, Vibrato = 0.004f,
    })]) { Echo = 0.4f }, 0.3f);

    private static AudioClipData Nudge(int first, int second) => new(new SoundClip(Timbre.Wood.Run(0.12f, 0.25f, first, second)), 0.5f);
}
