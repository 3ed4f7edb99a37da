using Cairnfall.App.Shell;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Sounds;

namespace Cairnfall.App.Presentation;

/// <summary>What spells and the heroes' heavier shots sound like. Like all that heroes do, they leave 1 to 3 kHz to the warnings.</summary>
public static class SpellSounds
{
    public static readonly AudioClipData
        // One arrow climbs away; then each volley hisses down and patters into the ground.
        ArrowUp = Sound(0.5f, [.. Timbre.Gut.Struck(165, 0.3f), Click(0.5f),
            new SoundLayer { Seconds = 0.6f, Tone = 0.12f, Pitch = (420, 940), Noise = 0.8f, Filter = (420, 900), Floor = 300,
                Attack = 0.1f, Fall = 2 }]),
        ArrowsDown = Sound(0.22f, Air(1, 0.6f) with { Attack = 0.45f, Fall = 0.5f, Filter = (12000, 6000) }),
        Patter = Sound(0.45f,
            [.. new[] { 230f, 190, 260, 170, 215, 150 }.Select((pitch, i) => Knock(i * 0.022f, pitch, 0.08f)), Click(0.3f)]),

        Spring = Sound(0.5f, new SoundLayer
        {
            Seconds = 0.4f, Tone = 0.4f, Pitch = (130, 360), Noise = 1.2f, Filter = (260, 760), Floor = 150, Attack = 0.05f, Fall = 2,
        }),
        Landing = Heavy(0.6f, [.. Weight(0), .. Grit(0.08f)]),

        // Glass bells that fall, over a cold breath.
        Frost = Sound(0.5f,
            [.. Timbre.Chime.Run(0.07f, 0.8f, 9, 8, 6, 4), .. Ticks(0.3f, 0.6f, 18), Air(0.4f, 1.2f) with { Attack = 0.3f, Fall = 2 }]),
        Thaw = Sound(0.25f, [.. Timbre.Glass.Run(0.06f, 0.25f, 6, 4), .. Ticks(0.25f, 0.25f, 8), Air(0.3f, 0.3f)]),

        // The slap on the ground, then three stones that drop onto each other.
        Stones = Heavy(0.55f, [.. Weight(0), .. Rock(0.24f, 170), .. Rock(0.32f, 230), .. Rock(0.39f, 305)]),

        Flare = Sound(0.55f, Air(0.2f, 0.4f), new SoundLayer
        {
            Seconds = 0.5f, Tone = 0.3f, Pitch = (110, 220), Noise = 1.5f, Filter = (250, 720), Attack = 0.07f, Fall = 2.5f,
        }),

        Lob = Sound(0.5f, Thump(140), Air(0.25f, 0.3f), new SoundLayer
        {
            Seconds = 0.35f, Tone = 0.3f, Pitch = (300, 700), Noise = 1.2f, Filter = (320, 850), Floor = 170, Attack = 0.08f, Fall = 2,
        }),
        Shatter = Sound(0.7f,
            [Boom(190, 0.35f), .. Timbre.Glass.Run(0.015f, 0.45f, 9, 7, 4), .. Ticks(0.4f, 0.35f, 14), Click(0.9f), Air(0.6f, 0.6f)]);

    private static SoundLayer Boom(float pitch, float seconds) => new()
    {
        Seconds = seconds, Tone = 1.2f, Wave = Wave.Triangle, Pitch = (pitch, pitch * 0.3f), Noise = 1.3f, Filter = (650, 110), Fall = 4,
    };

    private static SoundLayer Knock(float at, float pitch, float seconds)
        => new() { At = at, Seconds = seconds, Tone = 0.8f, Pitch = (pitch, pitch * 0.6f), Noise = 0.35f, Filter = (700, 250), Fall = 6 };

    private static SoundLayer[] Rock(float at, float pitch)
        => [.. Timbre.Stone.Struck(pitch, 0.17f, 0.9f, at), Thump(pitch * 0.7f) with { At = at }, Click(0.25f) with { At = at }];
}
