using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// The game's music: hand drum, lute, fiddle, wooden flute, and low brass for bosses. It leaves 1 to 3 kHz nearly free for attack warnings.
internal static class Music
{
    private static readonly SoundLayer lute = new() { Tone = 0.3f, Plucked = true };
    private static readonly SoundLayer flute = new() { Tone = 0.34f, Noise = 0.02f, Filter = (900, 700), Attack = 0.06f, Fall = 1.2f };
    private static readonly SoundLayer fiddle = new() { Tone = 0.3f, Wave = Wave.Triangle, Attack = 0.08f, Fall = 0.9f };
    private static readonly SoundLayer brass = new() { Tone = 0.24f, Wave = Wave.Square, Attack = 0.05f, Fall = 1.6f };
    private static readonly SoundLayer drum = new()
        { Seconds = 0.3f, Tone = 0.8f, Pitch = (120, 58), Noise = 0.15f, Filter = (1500, 200), Fall = 6 };
    private static readonly SoundLayer rattle = new() { Seconds = 0.09f, Noise = 0.16f, Filter = (900, 600), Fall = 4 };

    /// Calm: lute and flute.
    public static SoundClip Menu() => new Tune(84)
        .Play(lute, "D3 A3 D4 F4 A4 F4 D4 A3 | C3 G3 C4 E4 G4 E4 C4 G3 | D3 A3 D4 F4 A4 F4 D4 A3 | F3 C4 F4 A4 C5 A4 F4 C4 | "
            + "D3 A3 D4 F4 A4 F4 D4 A3 | C3 G3 C4 E4 G4 E4 C4 G3 | A#2 F3 A#3 D4 F4 D4 A#3 F3 | C3 G3 C4 E4 G4 E4 C4 G3")
        .Play(flute, "A4 - D5 - F5 - E5 D5 | E5 - - C5 G4 - - - | F5 - E5 - D5 - A4 - | C5 - - - A4 - C5 - | "
            + "D5 - F5 - A5 - G5 F5 | G5 - E5 - C5 - - - | D5 - F5 - D5 - A#4 - | C5 - D5 - E5 - - -")
        .Play(drum, "x . . . . . x . | x . . . x . . .", times: 4)
        .ToClip();

    /// A brisk march.
    public static SoundClip Meadow() => new Tune(112)
        .Play(lute with { Tone = 0.15f }, "D3 D4 A3 D4 D3 D4 A3 D4 | C3 C4 G3 C4 C3 C4 G3 C4 | "
            + "A#2 A#3 F3 A#3 A#2 A#3 F3 A#3 | A2 A3 E3 A3 A2 A3 C#4 E4", times: 2)
        .Play(fiddle, "D4 - F4 G4 A4 - - G4 | E4 - G4 - C5 - A4 G4 | F4 - D4 - F4 - A#4 - | A4 - - - E4 - G4 - | "
            + "D5 - C5 A4 F4 - A4 - | G4 - E4 G4 C5 - - - | A#4 - A4 F4 D4 - F4 - | E4 - F4 - E4 - C#4 -")
        .Play(drum, "x . . x x . . . | x . . x x . x .", times: 4)
        .Play(rattle, ". . x . . . x x", times: 8)
        .ToClip();

    /// Low brass and drums.
    public static SoundClip Boss() => new Tune(126)
        .Play(brass, "D2 - - D2 F2 - E2 - | D2 - - D2 A#2 - A2 - | D2 - - D2 F2 - G2 - | G#2 - - - A2 - C#3 -", times: 2)
        .Play(fiddle, "D4 . D4 . F4 . E4 D4 | D4 . D4 . A#4 - A4 - | D4 . D4 . F4 . G4 F4 | G#4 - - - A4 - - - | "
            + "D5 - C5 A#4 A4 - F4 - | A#4 - A4 G4 F4 - D4 - | F4 - G4 - G#4 - G4 F4 | E4 - - - C#4 - E4 -")
        .Play(drum, "x . x x . x x .", times: 8)
        .Play(rattle, "x x . x x . x x", times: 8)
        .ToClip();
}
