using Cairnfall.App.Shell;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.EnemyVoice;
using static Cairnfall.App.Presentation.Sounds;
using static Cairnfall.App.Presentation.Throats;

namespace Cairnfall.App.Presentation;

/// <summary>What Old Mossjaw sounds like. Warnings lie between 1 and 3 kHz; an attack's sound begins 0.53 s before its blow.</summary>
internal static class TrollSounds
{
    private const float Blow = 0.53f;

    public static readonly AudioClipData
        ClubWarning = Creak(0.45f, 0.93f, 1000, 1380, breath: 0.25f),
        AxeWarning = Rattle(0.5f, 0.93f, knocks: 8, 1700, 2500, hurry: 0.75f, ring: 0.12f),
        PileWarning = Rattle(0.85f, 0.8f, knocks: 7, 1250, 1050, hurry: 1, ring: 0.1f),
        ChargeWarning = Snorts(0.55f, 1.07f, 1150),
        TurnWarning = Creak(0.42f, 0.8f, 1200, 1750, breath: 0.4f),

        Club = Sound(0.7f, [.. Growl(0.15f, 0.42f, (88, 66), (420, 560), 0.8f), .. Swing(Blow, 0.3f), .. Swing(Blow + 0.85f, 0.45f)]),
        Heave = Sound(0.6f, Growl(0, Blow + 0.1f, (62, 104), (330, 640))),
        Hurl = Sound(0.6f, [.. Growl(0.2f, 0.38f, (74, 108), (360, 620)), .. Swing(Blow, 0.35f)]),
        Charge = Sound(0.7f,
            [.. Growl(Blow - 0.15f, 1.15f, (66, 98), (380, 720)), .. Growl(Blow + 0.1f, 0.9f, (79, 112), (520, 640), 0.4f)]),
        Stamp = Heavy(0.6f, [.. Weight(0), .. Grit(0.05f)]),

        // He runs into a pillar, and sees stars.
        Bump = Heavy(0.6f, [.. Weight(0), .. Timbre.Stone.Struck(196, 0.3f, 0.5f), .. Growl(0.12f, 0.3f, (96, 62), (600, 330), 0.9f),
            .. Timbre.Chime.Run(0.11f, 0.25f, 8, 10, 8, 11).Select(star => star with { At = star.At + 0.3f, Tone = star.Tone * 0.16f })]),

        // The jaw opens, stands open and falls shut; then he gets up.
        Yawn = Heavy(0.55f, [.. Growl(0, 0.6f, (58, 92), (260, 700), 1.2f), .. Growl(0.4f, 0.7f, (94, 56), (740, 300), 1.6f),
            .. Weight(1), .. Grit(1.05f), .. Growl(1.05f, 0.8f, (84, 58), (560, 360), 1.4f)]),

        Fall = Heavy(0.6f, [.. Growl(0, 0.5f, (104, 80), (700, 520), 1.5f), .. Growl(0.5f, 0.65f, (110, 50), (760, 280), 1.6f),
            .. Weight(TrollMotions.FallsAt, 1.3f), .. Grit(TrollMotions.FallsAt + 0.06f), .. Weight(TrollMotions.FallsAt + 0.38f, 0.35f)]),

        // The palate flaps while he draws in the air; he blows it out through his lips.
        Snore = Sound(0.4f,
        [
            .. Growl(0.1f, 1.3f, (34, 27), (300, 480)),
            new() { At = 1.6f, Seconds = 0.9f, Noise = 0.9f, Filter = (420, 260), Floor = 140, Attack = 0.25f, Fall = 1.5f },
        ]);

    public static readonly AudioClipData[] Steps = [Step(136), Step(120), Step(128)];

    private static AudioClipData Step(float pitch) => Sound(0.3f,
        new SoundLayer { Seconds = 0.28f, Tone = 1, Pitch = (pitch, pitch * 0.45f), Noise = 1.2f, Filter = (480, 120), Attack = 0.003f },
        new SoundLayer { At = 0.07f, Seconds = 0.16f, Noise = 0.35f, Filter = (700, 300), Floor = 180, Attack = 0.02f });

    private static SoundLayer[] Swing(float at, float seconds) =>
    [
        new() { At = at - seconds / 3, Seconds = seconds, Noise = 2.4f, Filter = (220, 620), Attack = seconds / 3, Fall = 2 },
        Air(0.25f, seconds) with { At = at },
    ];
}
