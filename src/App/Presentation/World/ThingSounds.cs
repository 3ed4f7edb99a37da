using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The sounds of traps, powder and goals.
public static class ThingSounds
{
    public static readonly AudioClipData
        Fuse = Loop(0.35f, new SoundLayer { Noise = 1, Filter = (7000, 6000), Floor = 3400, Tone = 0.06f, Pitch = (620, 620) }),
        Boom = Sounds.Sound(0.85f, Sounds.Click(0.6f),
            new SoundLayer { Seconds = 0.9f, Tone = 1, Pitch = (130, 32), Noise = 1.5f, Filter = (900, 70), Attack = 0.002f, Fall = 4 },
            new SoundLayer { At = 0.32f, Seconds = 0.1f, Tone = 0.2f, Pitch = (380, 220) },
            new SoundLayer { At = 0.47f, Seconds = 0.1f, Tone = 0.14f, Pitch = (300, 190) }),
        Whistle = Sounds.Sound(0.3f, new SoundLayer
        {
            Seconds = 1.5f, Tone = 0.35f, Pitch = (940, 330), Noise = 0.8f, Filter = (300, 800), Attack = 1, Fall = 0.2f,
        }),
        Latch = Sounds.Sound(0.6f,
            [Sounds.Click(0.6f), .. Timbre.Iron.Struck(290, 0.12f), .. Timbre.Wood.Struck(205, 0.14f, 1.2f, at: 0.09f)]),
        Sting = Sounds.Sound(0.55f, Sounds.Air(1, 0.2f) with { Attack = 0.003f },
            new SoundLayer { Seconds = 0.12f, Tone = 0.9f, Pitch = (190, 70) },
            new SoundLayer { At = 0.03f, Seconds = 0.4f, Tone = 0.2f, Pitch = (3400, 4300) }),
        Roar = Loop(0.4f, new SoundLayer { Noise = 1.6f, Filter = (380, 300), Floor = 60 }),
        Whirr = Loop(0.16f,
            new SoundLayer { Tone = 0.5f, Wave = Wave.Square, Pitch = (120, 120), Noise = 0.4f, Filter = (8000, 8000), Floor = 4500 }),
        Bite = Sounds.Sound(0.5f, Sounds.Air(0.8f, 0.25f),
            new SoundLayer { Seconds = 0.28f, Tone = 0.7f, Wave = Wave.Square, Pitch = (310, 170), Fall = 2 }),
        Zap = Sounds.Sound(0.35f, [Sounds.Air(1, 0.18f) with { Attack = 0.002f }, .. Sounds.Ticks(0.5f, 0.16f, 9),
            new SoundLayer { Seconds = 0.16f, Tone = 0.5f, Wave = Wave.Square, Pitch = (95, 240), Fall = 3 }]),
        Rustle = Sounds.Sound(0.4f, Sounds.Air(0.6f, 0.14f), new SoundLayer { Seconds = 0.12f, Tone = 1, Pitch = (210, 110) }),
        Riches = Sounds.Sound(0.55f,
            [.. Timbre.Wood.Struck(210, 0.14f), .. Timbre.Chime.Run(0.06f, 0.5f, 3, 5, 7, 8), .. Sounds.Ticks(0.25f, 0.3f, 8)]),
        Captured = Sounds.Ringing(0.7f, [.. Sounds.Hum(0, 1.8f, -5, -2, 0), .. Timbre.Chime.Run(0.11f, 1.2f, 0, 2, 3, 5, 7, 8)]);

    /// A layer swells and fades, so four of them overlap to make an even loop of one second.
    private static AudioClipData Loop(float volume, SoundLayer layer) => new(
        new SoundClip(1, [.. Enumerable.Range(0, 4).Select(i => layer with { At = i * 0.25f, Seconds = 1, Attack = 0.3f, Fall = 0 })]),
        volume);
}
