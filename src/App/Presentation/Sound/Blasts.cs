using Cairnfall.App.Shell;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Sounds;

namespace Cairnfall.App.Presentation;

/// <summary>Explosions: a crack, a blow, a body as low as the charge is large, and then whatever was thrown up comes down.</summary>
public static class Blasts
{
    public static readonly AudioClipData
        // Staves, and a hoop that rolls away.
        Barrel = Heavy(0.6f,
        [
            .. Blast(58, 1.1f), .. Grit(0.3f),
            .. new[] { 262, 196, 330, 220 }.SelectMany((pitch, i) => Timbre.Wood.Struck(pitch, 0.12f, 0.3f - 0.04f * i, 0.34f + 0.11f * i)),
            .. Enumerable.Range(0, 5).SelectMany(turn
                => Timbre.Iron.Struck(440 + 12 * turn, 0.14f, 0.11f - 0.017f * turn, 0.5f + 0.09f * turn)),
        ]),

        // The boots of the enemy, who is a keg on two legs, come down last.
        Keg = Heavy(0.6f,
            [.. Blast(70, 0.8f), .. Timbre.Wood.Struck(294, 0.12f, 0.3f, 0.3f), Boot(0.46f, 165), Boot(0.61f, 140)]),

        Meteor = Heavy(0.6f, [.. Blast(52, 1), .. Rocks(0.2f), .. Grit(0.4f)]),

        // The flames rush in behind the blow.
        Fire = Heavy(0.6f,
        [
            .. Blast(74, 0.8f),
            new() { At = 0.08f, Seconds = 0.7f, Noise = 1, Filter = (260, 820), Floor = 140, Attack = 0.16f, Fall = 3 },
            .. Ticks(0.12f, 0.7f, 14),
        ]),

        Corpse = Heavy(0.6f, [.. Blast(74, 0.7f), .. new[] { 494, 392, 587, 330, 440, 262 }
            .SelectMany((pitch, i) => Timbre.Bone.Struck(pitch, 0.08f, 0.35f - 0.03f * i, 0.24f + 0.065f * i))]);

    /// <summary>The heads of bursting arrows, heard many times in a row: short, and each a little different.</summary>
    public static readonly AudioClipData[] Arrow = [Pop(128), Pop(112), Pop(142)];

    private static AudioClipData Pop(float body) => Sound(0.45f,
        Click(0.6f),
        new SoundLayer { Seconds = 0.16f, Tone = 1, Pitch = (body * 2.6f, body * 0.6f), Attack = 0.001f, Fall = 4 },
        new SoundLayer { Seconds = 0.2f, Noise = 1.5f, Filter = (850, 160), Floor = 60, Attack = 0.001f });

    /// <summary>`body` is the lowest pitch in hertz.</summary>
    private static SoundLayer[] Blast(float body, float seconds) =>
    [
        Click(0.9f),
        new() { Seconds = 0.14f, Tone = 1.1f, Pitch = (body * 6, body * 2), Attack = 0.001f, Fall = 2.5f },
        new() { Seconds = seconds, Tone = 0.85f, Pitch = (body * 2.1f, body), Attack = 0.01f, Fall = 4.5f },
        new() { Seconds = seconds * 0.6f, Noise = 2.2f, Filter = (950, 130), Attack = 0.001f, Fall = 4.5f },
        // A tearing roar, and its late echo from the hills.
        new() { Seconds = seconds, Wave = Wave.Throat, Tone = 1.1f, Pitch = (85, 30), Mouth = (420, 190), Attack = 0.03f, Fall = 4 },
        new() { At = 0.13f, Seconds = seconds, Noise = 1.5f, Filter = (400, 110), Attack = 0.1f, Fall = 4 },
    ];

    private static IEnumerable<SoundLayer> Rocks(float at) => new[] { 147, 196, 123 }
        .SelectMany((pitch, i) => Timbre.Stone.Struck(pitch, 0.2f, 0.45f - 0.08f * i, at + 0.12f * i));

    private static SoundLayer Boot(float at, float pitch) => Thump(pitch) with { At = at, Tone = 0.4f, Noise = 0.2f };
}
