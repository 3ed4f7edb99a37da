using Cairnfall.App.Shell;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Sounds;

namespace Cairnfall.App.Presentation;

/// <summary>The sounds of traps, powder and goals.</summary>
public static class ThingSounds
{
    public static readonly AudioClipData
        // Powder spits while it burns.
        Fuse = Loop(0.3f, [new() { Noise = 1, Filter = (7000, 6000), Floor = 3600 }], Ticks(1, 1, 23)),
        Whistle = Sound(0.3f,
            new SoundLayer { Seconds = 1.5f, Tone = 0.3f, Pitch = (940, 330), Noise = 0.8f, Filter = (300, 800), Attack = 1, Fall = 0.2f },
            new SoundLayer
            {
                Seconds = 1.5f, Wave = Wave.Throat, Tone = 0.6f, Pitch = (40, 75), Mouth = (620, 260), Attack = 1.3f, Fall = 0,
            }),
        Latch = Sound(0.6f, [Click(0.6f), .. Timbre.Iron.Struck(290, 0.12f), .. Timbre.Wood.Struck(205, 0.14f, 1.2f, at: 0.09f)]),

        // Four blades come out of the stone and ring.
        Sting = Sound(0.55f, [Thump(190), Air(0.8f, 0.14f) with { Attack = 0.003f }, .. new[] { 3136, 3520, 3300, 3951 }
            .SelectMany((pitch, i) => Timbre.Iron.Struck(pitch, 0.34f, 0.2f - 0.03f * i, at: 0.012f * i))]),
        Roar = Loop(0.4f,
            [new() { Noise = 1.6f, Filter = (380, 300), Floor = 60 },
            new() { Wave = Wave.Throat, Tone = 0.8f, Pitch = (38, 31), Mouth = (210, 260) }], []),

        // The belt hums, and four times a second the uneven edge of the blade sings past.
        Whirr = Loop(0.22f, [new() { Tone = 0.25f, Pitch = (100, 100) }, new() { Tone = 0.2f, Pitch = (196, 196) }],
        [
            .. Enumerable.Range(0, 4).SelectMany(turn => new SoundLayer[]
            {
                new() { At = 0.25f * turn, Seconds = 0.4f, Tone = 0.3f, Pitch = (404, 380), Attack = 0.16f, Fall = 1 },
                new() { At = 0.25f * turn, Seconds = 0.4f, Tone = 0.14f, Pitch = (648, 606), Attack = 0.16f, Fall = 1 },
                new() { At = 0.25f * turn, Seconds = 0.4f, Noise = 4, Filter = (7000, 9000), Floor = 4500, Attack = 0.16f, Fall = 1 },
            }),
        ]),

        // Teeth run through something soft, and the blade complains.
        Bite = Sound(0.55f, [Thump(170), Air(0.7f, 0.25f), .. Timbre.Iron.Struck(392, 0.25f, 0.3f),
            new() { Seconds = 0.3f, Wave = Wave.Throat, Tone = 1.4f, Pitch = (120, 62), Mouth = (820, 480), Attack = 0.01f, Fall = 2 }]),
        Zap = Sound(0.35f, [Air(1, 0.14f) with { Attack = 0.002f }, .. Ticks(0.5f, 0.2f, 11),
            new() { Seconds = 0.22f, Wave = Wave.Throat, Tone = 1.3f, Pitch = (170, 70), Mouth = (900, 640), Attack = 0.001f, Fall = 3 }]),

        // Straw in a sack.
        Rustle = Sound(0.4f, Air(0.6f, 0.14f), Thump(200), Air(0.4f, 0.16f) with { At = 0.07f, Attack = 0.05f }),
        Riches = Sound(0.55f,
            [.. Timbre.Wood.Struck(210, 0.14f), .. Timbre.Chime.Run(0.06f, 0.5f, 3, 5, 7, 8), .. Ticks(0.25f, 0.3f, 8)]),
        Captured = Ringing(0.7f, [.. Hum(0, 1.8f, -5, -2, 0), .. Timbre.Chime.Run(0.11f, 1.2f, 0, 2, 3, 5, 7, 8)]);

    /// <summary>
    /// A loop of one second. The layers of `even` begin four times, a quarter of a second apart, and overlap to a steady sound.
    /// A pure tone among them has a multiple of 4 hertz, which keeps the four in step.
    /// </summary>
    private static AudioClipData Loop(float volume, SoundLayer[] even, SoundLayer[] once) => new(new SoundClip(1,
    [
        .. Enumerable.Range(0, 4).SelectMany(i => even, (i, layer) => layer with { At = i * 0.25f, Seconds = 1, Attack = 0.3f, Fall = 0 }),
        .. once,
    ]), volume);
}
