using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The sounds of an enemy kind. The warning uses 1 to 3 kHz, a band that other sounds leave free, and ends with the attack.
/// Null is silence.
public sealed record EnemyVoice(AudioClipData? Warning, AudioClipData? Blow)
{
    // Keeps many enemies that act at once from adding up in volume.
    private static readonly SfxLockOptions once = new(0.06f);

    private static readonly AudioClipData[]
        bones = [Bones(3), Bones(5), Bones(8)],
        grumbles = [Grumble(118), Grumble(104), Grumble(131)];

    private static readonly AudioClipData
        armorBreak = Sounds.Sound(0.5f, [.. Sounds.Chord(0.035f, 0.3f, 78, 71, 65), Sounds.Click(0.8f), Sounds.Air(0.4f, 0.3f)]);

    public AudioClipData[] Death { get; init; } = bones;
    public AudioClipData[] Offence { get; init; } = grumbles;

    /// The warning goes on until its controller stops it.
    public bool IsFuse { get; init; }

    /// Further sounds of this kind, by key.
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

    /// Three snorts through a nose, the last one the longest. Seconds and hertz.
    public static AudioClipData Snorts(float volume, float seconds, float pitch) => Sounds.Sound(volume,
    [
        .. new[] { (0f, 0.2f), (0.3f, 0.2f), (0.6f, 0.4f) }.Select(snort => new SoundLayer
        {
            At = snort.Item1 * seconds, Seconds = snort.Item2 * seconds, Tone = 0.6f, Wave = Wave.Triangle, Attack = 0.03f, Fall = 1,
            Pitch = (pitch, pitch * (1.15f + snort.Item1 / 2)), Noise = 0.9f, Filter = (pitch * 1.3f, pitch * 1.5f), Floor = pitch,
        }),
    ]);

    /// Short knocks, quicker and higher until the blow: joints, a ratchet, a knocker. Seconds and hertz.
    public static AudioClipData Rattle(
        float volume, float seconds, int knocks, float from, float to, float hurry = 0.6f, float ring = 0.05f)
        => Sounds.Sound(volume, [.. Enumerable.Range(0, knocks).Select(knock =>
        {
            var share = knock / (float)knocks;
            var pitch = float.Lerp(from, to, share);
            return new SoundLayer
            {
                At = seconds * MathF.Pow(share, hurry), Seconds = ring, Tone = 0.5f + 0.5f * share, Wave = Wave.Triangle,
                Pitch = (pitch * 1.1f, pitch), Attack = 0.001f, Fall = 4,
            };
        })]);

    /// One long rising tone with breath noise.
    public static AudioClipData Creak(float volume, float seconds, float from, float to, float breath = 0.5f) => Sounds.Sound(volume,
        new SoundLayer { Seconds = seconds, Tone = 0.8f, Wave = Wave.Triangle, Pitch = (from, to), Attack = seconds * 0.7f, Fall = 0.4f },
        new SoundLayer
        {
            Seconds = seconds, Noise = breath, Filter = (from * 1.2f, to * 1.2f), Floor = from, Attack = seconds * 0.8f, Fall = 0.4f,
        });

    /// A swing through the air.
    public static AudioClipData Whoosh(float volume, float seconds, float from, float to)
        => Sounds.Sound(volume, new SoundLayer { Seconds = seconds, Noise = 1, Filter = (from, to), Attack = seconds * 0.3f, Fall = 3 });

    /// A heavy impact.
    public static AudioClipData Thud(float volume, float seconds, float from, float to) => Sounds.Sound(volume,
        new SoundLayer { Seconds = seconds, Tone = 1, Wave = Wave.Triangle, Pitch = (from, to), Noise = 0.6f, Filter = (700, 150) },
        Sounds.Click(0.3f));

    /// Falling bones, the skull last.
    private static AudioClipData Bones(int seed)
    {
        var random = new Random(seed);
        var knocks = Enumerable.Range(0, 9).Select(bone => new SoundLayer
        {
            At = 0.24f + 0.42f * random.NextSingle(), Seconds = 0.07f, Tone = 0.7f, Wave = Wave.Triangle, Attack = 0.001f, Fall = 6,
            Pitch = (380 + 420 * random.NextSingle(), 300),
        });
        return Sounds.Sound(0.5f,
        [
            new SoundLayer { Seconds = 0.3f, Noise = 0.9f, Filter = (700, 160), Attack = 0.01f, Fall = 4 },
            .. knocks,
            new SoundLayer { At = 0.74f, Seconds = 0.16f, Tone = 1, Pitch = (300, 170), Fall = 5 },
        ]);
    }

    /// A short, low growl.
    private static AudioClipData Grumble(float pitch) => Sounds.Sound(0.3f, new SoundLayer
    {
        Seconds = 0.34f, Tone = 0.7f, Wave = Wave.Square, Pitch = (pitch, pitch * 1.35f), Noise = 0.25f, Filter = (420, 700),
        Attack = 0.06f, Fall = 2.4f,
    });
}
