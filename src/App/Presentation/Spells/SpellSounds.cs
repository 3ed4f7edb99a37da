using Cairnfall.App.Shell;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Sounds;

namespace Cairnfall.App.Presentation;

/// What spells and the heroes' heavier shots sound like. Like all that heroes do, they leave 1 to 3 kHz to the warnings.
public static class SpellSounds
{
    public static readonly AudioClipData
        // One arrow climbs away; then each volley hisses down and patters into the ground.
        ArrowUp = Sound(0.5f,
            new SoundLayer { Seconds = 0.16f, Tone = 1, Wave = Wave.Triangle, Pitch = (300, 180), Attack = 0.001f, Fall = 6 }, Click(0.5f),
            new SoundLayer { Seconds = 0.55f, Tone = 0.35f, Pitch = (420, 940), Attack = 0.06f, Fall = 2 }),
        ArrowsDown = Sound(0.22f, Air(1, 0.6f) with { Attack = 0.45f, Fall = 0.5f, Filter = (12000, 6000) }),
        Patter = Sound(0.45f,
            [.. new[] { 230f, 190, 260, 170, 215, 150 }.Select((pitch, i) => Knock(i * 0.022f, pitch, 0.08f)), Click(0.3f)]),

        Spring = Sound(0.5f, new SoundLayer
        {
            Seconds = 0.4f, Tone = 0.4f, Pitch = (130, 360), Noise = 1.2f, Filter = (260, 760), Floor = 150, Attack = 0.05f, Fall = 2,
        }),
        Landing = Sound(0.9f, [Boom(130, 0.6f), Knock(0, 280, 0.12f), Click(0.5f), .. Pebbles(0.16f)]),

        // Glass bells that fall, over a cold breath.
        Frost = Sound(0.5f, [.. Chord(0.07f, 0.7f, 81, 78, 74, 69), .. Glitter(0.05f), Air(0.4f, 1.2f) with { Attack = 0.3f, Fall = 2 }]),
        Thaw = Sound(0.25f, [.. Chord(0.06f, 0.22f, 74, 69), Air(0.4f, 0.3f)]),

        // The slap on the ground, then three stones that drop onto each other.
        Stones = Sound(0.8f, Boom(105, 0.7f), Click(0.3f), Knock(0.24f, 200, 0.16f), Knock(0.32f, 270, 0.14f), Knock(0.39f, 360, 0.14f)),

        Flare = Sound(0.55f, Air(0.2f, 0.4f), new SoundLayer
        {
            Seconds = 0.5f, Tone = 0.3f, Pitch = (110, 220), Noise = 1.5f, Filter = (250, 720), Attack = 0.07f, Fall = 2.5f,
        }),
        Blast = Sound(0.85f, Boom(150, 0.75f), Click(0.6f), Air(0.25f, 0.5f)),
        Pop = Sound(0.5f, Boom(220, 0.3f), Click(0.6f)),

        Lob = Sound(0.4f, new SoundLayer { Seconds = 0.3f, Tone = 1, Pitch = (300, 760), Attack = 0.02f, Fall = 3 }, Air(0.25f, 0.3f)),
        Shatter = Sound(0.7f, [Boom(190, 0.35f), .. Chord(0.015f, 0.5f, 81, 76, 71), .. Glitter(0.03f), Click(0.9f), Air(0.6f, 0.6f)]);

    private static SoundLayer Boom(float pitch, float seconds) => new()
    {
        Seconds = seconds, Tone = 1.2f, Wave = Wave.Triangle, Pitch = (pitch, pitch * 0.3f), Noise = 1.3f, Filter = (650, 110), Fall = 4,
    };

    private static SoundLayer Knock(float at, float pitch, float seconds)
        => new() { At = at, Seconds = seconds, Tone = 0.8f, Pitch = (pitch, pitch * 0.6f), Noise = 0.35f, Filter = (700, 250), Fall = 6 };

    private static IEnumerable<SoundLayer> Pebbles(float at)
        => new[] { 520f, 430, 610, 380, 470 }.Select((pitch, i) => Knock(at + i * 0.075f, pitch, 0.05f) with { Tone = 0.2f, Noise = 0.1f });

    private static IEnumerable<SoundLayer> Glitter(float gap) => new[] { 110, 105, 112, 107, 114, 109 }
        .Select((note, i) => new SoundLayer { At = i * gap, Seconds = 0.25f, Tone = 0.1f, Pitch = Note(note), Attack = 0.001f });
}
