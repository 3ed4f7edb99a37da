using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Sounds that several figures share. They stay below 1 kHz or above 3 kHz: the band between is for attack warnings.</summary>
public static class Sounds
{
    /// <summary>Hits: wood on wood, over a blow that is felt more than heard. Several play a second, so each is cut differently.</summary>
    public static readonly AudioClipData[] Knocks = [Knock(232, 385), Knock(208, 352), Knock(245, 330), Knock(220, 415)];

    /// <summary>A roll: the push of a foot, then cloth that rushes past.</summary>
    public static readonly AudioClipData[] Rolls = [Roll(360, 860), Roll(310, 760)];

    public static readonly AudioClipData
        Bell = Sound(0.5f, [Thump(205), Click(0.4f),
            .. Timbre.Chime.Struck(Pentatonic.Pitch(9), 0.6f, 0.6f, at: 0.015f),
            .. Timbre.Chime.Struck(Pentatonic.Pitch(4), 0.4f, 0.3f, at: 0.015f)]),
        Drum = Sound(0.75f, Click(0.06f),
            new SoundLayer { Seconds = 0.32f, Tone = 1, Pitch = (168, 78), Noise = 0.5f, Filter = (420, 110), Attack = 0.002f },
            new SoundLayer { Seconds = 0.16f, Tone = 0.4f, Pitch = (262, 150), Attack = 0.002f, Fall = 6 }),
        Crackle = Sound(0.45f, [.. Ticks(0.3f, 0.34f, 15), Air(0.35f, 0.45f),
            .. Timbre.Glass.Struck(700, 0.3f, 0.5f, at: 0.02f), .. Timbre.Glass.Struck(830, 0.35f, 0.6f, at: 0.3f)]),

        // Teeth chatter in a cold breath.
        Shiver = Sound(0.3f, [Air(0.5f, 0.55f) with { Attack = 0.2f }, .. Enumerable.Range(0, 9)
            .SelectMany(i => Timbre.Bone.Struck(i % 2 == 0 ? 560 : 505, 0.05f, 1 - 0.07f * i, at: 0.055f * i))]),
        Return = Ringing(0.6f, [.. Hum(0, 1.4f, -5, 0), .. Timbre.Chime.Run(0.09f, 1, 0, 3, 5, 8)]),
        Stones = Ringing(0.6f, [Thump(120), .. Hum(0.02f, 1.8f, -7, -4, -2, 1, 3)]),

        // Many low voices, each a little louder than the one before.
        Murmur = Sound(0.3f, [.. Enumerable.Range(0, 13).Select(i => new SoundLayer
        {
            At = i * 0.1f, Seconds = 0.24f, Tone = 0.15f + 0.05f * i, Wave = Wave.Triangle,
            Pitch = (112 + i * 29 % 50 + 4 * i, 104 + i * 17 % 40 + 5 * i), Noise = 0.03f * i, Filter = (420, 560), Floor = 150,
            Attack = 0.07f, Fall = 1,
        })]),
        Heart = Sound(0.5f, [Thump(110) with { Tone = 0.7f }, .. Hum(0, 0.75f, 0, 2, 3), .. Hum(0.1f, 0.65f, 5)]),
        Spark = Sound(0.4f, [.. Ticks(0.3f, 0.12f, 5), .. Timbre.Chime.Run(0.035f, 0.22f, 3, 5, 8)]),
        Treasure = Ringing(0.55f, [Thump(150), .. Hum(0, 0.9f, -5, 0), .. Timbre.Chime.Run(0.075f, 0.8f, 0, 2, 3, 5, 8)]);

    /// <summary>Grass under boots, heel and toe, each step a little different.</summary>
    public static readonly AudioClipData[] Steps = [Step(300, 0.05f), Step(350, 0.042f), Step(270, 0.055f), Step(325, 0.047f)];

    public static AudioClipData Sound(float volume, params SoundLayer[] layers) => new(new SoundClip(layers), volume);

    /// <summary>A heavy blow that small loudspeakers can play, too.</summary>
    public static AudioClipData Heavy(float volume, params SoundLayer[] layers) => new(new SoundClip(layers) { Drive = 2.5f }, volume);

    /// <summary>A sound with an echo, for the few great moments.</summary>
    public static AudioClipData Ringing(float volume, params SoundLayer[] layers) => new(new SoundClip(layers) { Echo = 0.35f }, volume);

    /// <summary>Soft voices that swell together. Notes are steps of the Pentatonic.</summary>
    public static SoundLayer[] Hum(float at, float seconds, params int[] steps) => [.. steps.Select(step => new SoundLayer
    {
        At = at, Seconds = seconds, Tone = 0.45f, Wave = Wave.Triangle, Pitch = (Pentatonic.Pitch(step), Pentatonic.Pitch(step)),
        Attack = seconds * 0.12f, Fall = 3, Vibrato = 0.004f,
    })];

    /// <summary>Tiny hard bits that burst at uneven moments: ice, embers, sparks.</summary>
    public static SoundLayer[] Ticks(float loudness, float seconds, int count) => [.. Enumerable.Range(0, count).Select(i => new SoundLayer
    {
        At = seconds * (i + 0.9f * (i * 0.618f % 1)) / count, Seconds = 0.03f, Tone = loudness * (0.4f + i * 0.382f % 0.6f),
        Pitch = (3300 + i * 1237 % 2900, 3200 + i * 1237 % 2900), Attack = 0.001f, Fall = 6,
    })];

    /// <summary>High-frequency noise, for steel, leaves and cloth.</summary>
    public static SoundLayer Air(float loudness, float seconds)
        => new() { Seconds = seconds, Noise = loudness, Filter = (9000, 7000), Floor = 4500, Attack = 0.02f, Fall = 4 };

    /// <summary>The short transient of a hard impact.</summary>
    public static SoundLayer Click(float loudness) => Air(loudness, 0.03f) with { Attack = 0.001f, Fall = 6 };

    /// <summary>A short, low blow that is felt more than heard, as on a drum's skin or the ground.</summary>
    public static SoundLayer Thump(float pitch) => new()
        { Seconds = 0.13f, Tone = 1, Pitch = (pitch, pitch * 0.45f), Noise = 0.35f, Filter = (600, 200), Attack = 0.002f, Fall = 6 };

    /// <summary>Something heavy meets the ground: a crack, the blow, the body that gives way, and the earth that answers.</summary>
    public static SoundLayer[] Weight(float at, float loudness = 1) =>
    [
        Click(0.35f * loudness) with { At = at },
        new() { At = at, Seconds = 0.13f, Tone = 1.1f * loudness, Pitch = (320, 105), Attack = 0.001f, Fall = 3 },
        new() { At = at, Seconds = 0.5f, Tone = loudness, Pitch = (116, 56), Attack = 0.008f, Fall = 4 },
        new() { At = at, Seconds = 0.4f, Noise = 1.6f * loudness, Filter = (760, 90), Attack = 0.002f },
    ];

    /// <summary>Earth and pebbles that come down again.</summary>
    public static SoundLayer[] Grit(float at, float loudness = 1) =>
    [
        new() { At = at, Seconds = 0.5f, Noise = 0.35f * loudness, Filter = (800, 400), Floor = 250, Attack = 0.05f, Fall = 4 },
        .. new[] { 523, 392, 587, 440, 330 }.SelectMany((pitch, i)
            => Timbre.Stone.Struck(pitch, 0.06f, (0.2f - 0.025f * i) * loudness, at + 0.09f + 0.06f * i + 0.012f * i * i)),
    ];

    /// <summary>Water that falls back: each drop closes over a bubble, whose note rises.</summary>
    public static SoundLayer[] Drops(float at, float seconds, int count, float loudness = 0.3f)
        => [.. Enumerable.Range(0, count).Select(i =>
    {
        var pitch = 430 + 470 * (i * 0.618f % 1);
        return new SoundLayer
        {
            At = at + seconds * (i + i * 0.382f % 1) / count, Seconds = 0.04f + 0.03f * (i * 0.618f % 1),
            Tone = loudness * (1 - 0.6f * i / count), Pitch = (pitch, pitch * 1.5f),
            Attack = 0.002f, Fall = 3,
        };
    })];

    private static AudioClipData Knock(float body, float wood)
        => Sound(0.65f, [Thump(body), Click(0.4f), .. Timbre.Wood.Struck(wood, 0.11f, 0.75f)]);

    private static AudioClipData Roll(float from, float to) => Sound(0.45f,
        Thump(125) with { Tone = 0.5f },
        new SoundLayer { Seconds = 0.2f, Noise = 1, Filter = (from, to), Floor = 170, Attack = 0.1f, Fall = 1 },
        new SoundLayer { At = 0.12f, Seconds = 0.26f, Noise = 1, Filter = (to, from * 0.7f), Floor = 150, Attack = 0.05f, Fall = 3 },
        Air(0.28f, 0.3f) with { At = 0.03f, Attack = 0.1f });

    private static AudioClipData Step(float heel, float toe) => Sound(0.3f,
        new SoundLayer { Seconds = 0.07f, Noise = 1, Filter = (heel, heel * 0.7f), Floor = 90, Attack = 0.003f },
        new SoundLayer { At = toe, Seconds = 0.06f, Noise = 0.6f, Filter = (heel * 2.2f, heel * 1.6f), Floor = 250, Attack = 0.008f },
        Air(0.22f, 0.1f) with { At = toe / 2, Attack = 0.03f });
}
