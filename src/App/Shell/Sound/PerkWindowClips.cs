using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// The clips of the perk windows, in the key of the altar's hum. Notes are numbered in semitones; 69 is the concert pitch.
internal static class PerkWindowClips
{
    public static PerkWindowSounds Create() => new()
    {
        RandomizationSound = new(Roll(), 0.45f),
        HeroPerkSounds = [Choir(55, 62, 67, 71), Choir(55, 62, 69, 74), Choir(55, 59, 66, 74)],
        WorldPerkSounds = [Choir(43, 50, 57, 62), Choir(43, 55, 60, 62)],
        HeroPerkHurryUpSounds = [Nudge(74, 79), Nudge(71, 76)],
    };

    /// Pebbles that climb a scale for as long as the pictures roll, and a bell when they settle.
    private static SoundClip Roll()
    {
        const float pace = 0.055f;
        int[] scale = [55, 57, 59, 62, 64, 67, 69, 71, 74, 76];
        return new([.. scale.Select((note, i) => Tone(note, i * pace, 0.09f) with { Wave = Wave.Triangle, Attack = 0.001f }),
            Tone(79, scale.Length * pace, 1), Tone(67, scale.Length * pace, 1.2f)]);
    }

    /// A chord that swells softly.
    private static AudioClipData Choir(params int[] notes)
        => new(new SoundClip([.. notes.Select((note, i) => Tone(note, i * 0.08f, 2) with { Attack = 0.4f, Fall = 2 })]), 0.3f);

    private static AudioClipData Nudge(int first, int second) => new(new SoundClip(Tone(first, 0, 0.2f), Tone(second, 0.12f, 0.4f)), 0.4f);

    private static SoundLayer Tone(int note, float at, float seconds)
        => new() { At = at, Seconds = seconds, Tone = 0.6f, Pitch = (SoundLayer.Note(note), SoundLayer.Note(note)) };
}
