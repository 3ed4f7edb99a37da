using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>
/// The sounds of an enemy kind. The warning uses 1 to 3 kHz, a band that other sounds leave free, and ends with the attack.
/// Null is silence.
/// </summary>
public sealed record EnemyVoice(AudioClipData? Warning, AudioClipData? Blow)
{
    /// <summary>Keeps many enemies that act at once from adding up in volume.</summary>
    private static readonly SfxLockOptions once = new(0.06f);

    private static readonly AudioClipData[]
        bones = [Bones(3), Bones(5), Bones(8), Bones(13)],
        grumbles = [Grumble(118), Grumble(104), Grumble(131)];

    private static readonly AudioClipData
        armorBreak = Sounds.Sound(0.5f, [Sounds.Thump(180), Sounds.Click(0.8f), Sounds.Air(0.3f, 0.3f),
            .. Timbre.Iron.Struck(415, 0.25f, 0.6f), .. Timbre.Iron.Struck(3200, 0.3f, 0.25f), .. Sounds.Ticks(0.3f, 0.3f, 8)]);

    public AudioClipData[] Death { get; init; } = bones;
    public AudioClipData[] Offence { get; init; } = grumbles;

    /// <summary>The warning goes on until its controller stops it.</summary>
    public bool IsFuse { get; init; }

    /// <summary>Further sounds of this kind, by key.</summary>
    public (SoundKey Event, AudioClipData Clip)[] Also { get; init; } = [];

    public EventSFXData[] ToEntries() =>
    [
        new(SoundKey.Of<EventNpcAttackWarning>(), Warning is null ? [] : [Warning])
        {
            PitchVariation = 0.04f, IsContinuous = IsFuse, LockOptions = IsFuse ? null : once,
        },
        new(SoundKey.Of<EventNpcPerformedAttack>(), Blow is null ? [] : [Blow]) { PitchVariation = 0.08f, LockOptions = once },
        new(SoundKey.Of<EventNpcFirstOffence>(), Offence) { PitchVariation = 0.1f, LockOptions = new(0.25f) },
        new(SoundKey.ControlledDestruction, Death) { PitchVariation = 0.08f, LockOptions = once },
        new(SoundKey.Of<EventArmorRemoved>(), armorBreak) { PitchVariation = 0.05f, LockOptions = once },
        .. Also.Select(entry => new EventSFXData(entry.Event, entry.Clip) { PitchVariation = 0.05f, LockOptions = once }),
    ];

    /// <summary>Three snorts through a nose, the last one the longest. Seconds and hertz.</summary>
    public static AudioClipData Snorts(float volume, float seconds, float pitch) => Sounds.Sound(volume,
    [
        .. new[] { (0f, 0.2f), (0.3f, 0.2f), (0.6f, 0.4f) }.Select(snort => new SoundLayer
        {
            At = snort.Item1 * seconds, Seconds = snort.Item2 * seconds, Tone = 0.6f, Wave = Wave.Triangle, Attack = 0.03f, Fall = 1,
            Pitch = (pitch, pitch * (1.15f + snort.Item1 / 2)), Noise = 0.9f, Filter = (pitch * 1.3f, pitch * 1.5f), Floor = pitch,
        }),
    ]);

    /// <summary>Short knocks, quicker and higher until the blow: joints, a ratchet, a knocker. Seconds and hertz.</summary>
    public static AudioClipData Rattle(
        float volume, float seconds, int knocks, float from, float to, float hurry = 0.6f, float ring = 0.05f, Timbre? of = null)
        => Sounds.Sound(volume, [.. Enumerable.Range(0, knocks).SelectMany(knock =>
        {
            var share = knock / (float)knocks;
            // No two knocks in a row have the same pitch, or they would sound like a machine.
            var pitch = float.Lerp(from, to, share) * (knock % 2 == 0 ? 1.03f : 0.97f);
            return (of ?? Timbre.Bone).Struck(pitch, ring, 0.5f + 0.5f * share, seconds * MathF.Pow(share, hurry));
        })]);

    /// <summary>Something strains until it gives: it sticks and slips `slips` times, ever quicker, over a rising tone and breath.</summary>
    public static AudioClipData Creak(float volume, float seconds, float from, float to, float breath = 0.5f, int slips = 24)
        => Sounds.Sound(volume,
    [
        new SoundLayer { Seconds = seconds, Tone = 0.35f, Wave = Wave.Triangle, Pitch = (from, to), Attack = seconds * 0.7f, Fall = 0.4f },
        new SoundLayer
        {
            Seconds = seconds, Noise = breath, Filter = (from * 1.2f, to * 1.2f), Floor = from, Attack = seconds * 0.8f, Fall = 0.4f,
        },
        .. Enumerable.Range(0, slips).Select(slip =>
        {
            var share = MathF.Pow(slip / (float)slips, 0.75f);
            var pitch = from * MathF.Pow(to / from, share) * (1 + 0.05f * (slip * 0.618f % 1));
            return new SoundLayer
            {
                At = share * (seconds - 0.07f), Seconds = 0.07f, Tone = 0.3f + 0.7f * share, Pitch = (pitch, pitch * 0.97f),
                Attack = 0.002f, Fall = 4,
            };
        }),
    ]);

    /// <summary>A swing through the air. `from` and `to` are in hertz.</summary>
    public static AudioClipData Whoosh(float volume, float seconds, float from, float to)
        => Sounds.Sound(volume, new SoundLayer { Seconds = seconds, Noise = 1, Filter = (from, to), Attack = seconds * 0.3f, Fall = 3 });

    /// <summary>A heavy impact. `from` and `to` are in hertz.</summary>
    public static AudioClipData Thud(float volume, float seconds, float from, float to) => Sounds.Sound(volume,
        new SoundLayer { Seconds = seconds, Tone = 1, Wave = Wave.Triangle, Pitch = (from, to), Noise = 0.6f, Filter = (700, 150) },
        Sounds.Click(0.3f));

    /// <summary>Bones that fall in a heap, the skull last, and then whatever the kind leaves behind.</summary>
    public static AudioClipData Bones(int seed, params SoundLayer[] last)
    {
        var random = new Random(seed);
        return Sounds.Sound(0.5f,
        [
            new SoundLayer { Seconds = 0.3f, Noise = 0.9f, Filter = (700, 160), Attack = 0.01f, Fall = 4 },
            .. Enumerable.Range(0, 10).SelectMany(bone => Timbre.Bone.Struck(
                330 + 330 * random.NextSingle(), 0.06f + 0.04f * random.NextSingle(), 0.8f - 0.04f * bone, 0.24f + 0.045f * bone)),
            .. Timbre.Bone.Struck(235, 0.14f, 1, at: 0.74f), .. Timbre.Bone.Struck(250, 0.1f, 0.4f, at: 0.84f),
            .. last,
        ]);
    }

    private static AudioClipData Grumble(float pitch)
        => Sounds.Sound(0.3f, Throats.Growl(0, 0.36f, (pitch * 0.8f, pitch), (420, 640)));
}
