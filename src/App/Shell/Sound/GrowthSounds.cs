using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>The sounds of wearing and merging items and of heroes that arrive or grow. Notes are semitones; 69 is concert pitch.</summary>
internal static class GrowthSounds
{
    public static readonly EquipmentSounds Equipment = new()
    {
        WeaponClips = [Draw(2100), Draw(2350), Draw(2640)],
        ArmorClips = [Buckle(150), Buckle(170), Buckle(135)],
        UnequipClips = [PutAway(260), PutAway(310)],
        MergeClips = [Stack(300), Stack(340)],
    };

    /// <summary>A run of notes that quickens for 1.2 seconds, and a chord in the moment in which the new level or rarity shows.</summary>
    public static readonly AudioClipData Upgrade = new(new SoundClip(
    [
        .. Enumerable.Range(0, 10).SelectMany(step
            => Timbre.Gut.Struck(Pentatonic.Pitch(step), 0.5f, 0.3f + 0.02f * step, 0.2f + 0.15f * step - 0.005f * step * step)),
        new SoundLayer { At = 0.2f, Seconds = 1.3f, Noise = 0.5f, Filter = (600, 7000), Floor = 500, Attack = 1, Fall = 0 },
        Thud(1.2f, 170), .. Chord(1.2f, 5, 8, 12),
    ]), 0.6f);

    public static readonly AudioClipData[] LevelUps
        = [Call(0.1f, 67, 72, 76) with { Volume = 0.3f }, Call(0.1f, 72, 76, 79) with { Volume = 0.3f }];

    /// <summary>Leaves whirl up over a wide chord.</summary>
    public static readonly AudioClipData Unlock = new(new SoundClip(
    [
        Thud(0, 170), Rustle(0, 0.8f, 5200, 1400), Horn(55, 0, 0.9f), Horn(60, 0, 0.9f),
        .. Timbre.Chime.Run(0.055f, 0.9f, 5, 7, 8, 10, 12, 13).Select(bar => bar with { Tone = bar.Tone * 0.4f }),
    ]), 0.6f);

    /// <summary>Strings for the Hunter, a horn for the Warrior, glass for the Wizard and wood for the Shaman.</summary>
    public static readonly Dictionary<HeroId, AudioClipData> HeroThemes = new()
    {
        [HeroId.Hunter] = new(new SoundClip(Timbre.Gut.Run(0.11f, 0.6f, 3, 5, 7, 6, 8)) { Echo = 0.3f }, 0.5f),
        [HeroId.Warrior] = Call(0.16f, 48, 48, 55, 60) with { Volume = 0.32f },
        [HeroId.Wizard] = new(new SoundClip(Timbre.Glass.Run(0.08f, 0.9f, 5, 7, 8, 9, 7, 10)) { Echo = 0.4f }, 0.5f),
        [HeroId.Shaman] = new(new SoundClip(Timbre.Wood.Run(0.1f, 0.3f, 4, 5, 4, 6, 7, 9)) { Echo = 0.3f }, 0.6f),
    };

    /// <summary>Steel slides from its sheath and rings.</summary>
    private static AudioClipData Draw(float ring) => new(new SoundClip(
        new SoundLayer { Seconds = 0.16f, Noise = 0.8f, Filter = (3000, 9000), Floor = 2200, Attack = 0.06f, Fall = 1 },
        new SoundLayer { At = 0.09f, Seconds = 0.45f, Pitch = (ring, ring), Tone = 0.3f },
        new SoundLayer { At = 0.09f, Seconds = 0.3f, Pitch = (ring * 1.52f, ring * 1.52f), Tone = 0.18f },
        Thud(0.09f, 220) with { Tone = 0.4f }), 0.5f);

    /// <summary>Cloth settles, and a buckle closes.</summary>
    private static AudioClipData Buckle(float pitch) => new(new SoundClip(
        Rustle(0, 0.18f, 2400, 700), Thud(0.06f, pitch), Knock(0.16f, pitch * 12), Knock(0.21f, pitch * 15)), 0.5f);

    private static AudioClipData PutAway(float pitch)
        => new(new SoundClip(Rustle(0, 0.16f, 3600, 600), Thud(0.07f, pitch) with { Tone = 0.45f }), 0.45f);

    /// <summary>Three stones are set on each other.</summary>
    private static AudioClipData Stack(float pitch) => new(new SoundClip(
    [
        .. Enumerable.Range(0, 3)
            .SelectMany(i => (SoundLayer[])[Thud(i * 0.09f, pitch * (1 + i * 0.25f)), Knock(i * 0.09f, pitch * (4 + i))]),
    ]), 0.55f);

    /// <summary>The last note is held.</summary>
    private static AudioClipData Call(float between, params int[] notes)
        => new(new SoundClip([.. notes.Select((note, i) => Horn(note, i * between, i == notes.Length - 1 ? 0.9f : 0.26f))]), 0.55f);

    private static SoundLayer[] Chord(float at, params int[] steps)
        => [.. steps.SelectMany(step => Timbre.Chime.Struck(Pentatonic.Pitch(step), 1.2f, 0.4f, at))];

    private static SoundLayer Horn(int note, float at, float seconds) => new()
    {
        At = at, Seconds = seconds, Tone = 0.2f, Wave = Wave.Square, Pitch = (SoundLayer.Note(note), SoundLayer.Note(note)),
        Attack = 0.03f, Fall = 1.5f,
    };

    private static SoundLayer Thud(float at, float pitch) => new() { At = at, Seconds = 0.16f, Pitch = (pitch, pitch * 0.5f), Tone = 0.7f };

    private static SoundLayer Knock(float at, float pitch)
        => new() { At = at, Seconds = 0.05f, Pitch = (pitch, pitch * 0.9f), Tone = 0.25f, Noise = 0.3f, Floor = 1200, Attack = 0.001f };

    private static SoundLayer Rustle(float at, float seconds, float from, float to)
        => new() { At = at, Seconds = seconds, Noise = 0.6f, Filter = (from, to), Floor = 400, Attack = 0.03f, Fall = 2 };
}
