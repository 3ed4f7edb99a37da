using Cairnfall.Stage;
using static Cairnfall.App.Shell.Band;

namespace Cairnfall.App.Shell;

/// <summary>Calm pieces for the camp, of a minute each.</summary>
internal static class MenuMusic
{
    private const int BeatsPerMinute = 84;

    private const string Rocking = "0 1 2 3 4 3 2 1", Heartbeat = "x . . . . . x . | x . . . x . . .";

    public static SoundClip EmberSong()
    {
        const string chords = "D3m C3 D3m F3 | D3m C3 A#2 C3";
        const string song = "A4 - D5 - F5 - E5 D5 | E5 - - C5 G4 - - - | F5 - E5 - D5 - A4 - | C5 - - - A4 - C5 - | "
            + "D5 - F5 - A5 - G5 F5 | G5 - E5 - C5 - - - | D5 - F5 - D5 - A#4 - | C5 - D5 - E5 - - -";

        return new Tune(BeatsPerMinute)
            .Chords(Lute, chords, Rocking)
            .Play(Flute, song)
            .Play(Drum, Heartbeat, times: 4)
            .Then()
            .Chords(Lute, "F3 C3 G2m D3m | A#2 F3 C3 A2", Rocking)
            .Play(Fiddle, "F4 - A4 - C5 - A4 - | G4 - - E4 C4 - - - | G4 - A#4 - D5 - C5 A#4 | A4 - - F4 D4 - - - | "
                + "D4 - F4 - A#4 - A4 G4 | A4 - C5 - F4 - - - | E4 - G4 - C5 - D5 C5 | C#5 - - - A4 - - -")
            .Then()
            .Chords(Lute, chords, Rocking)
            .Play(Flute, song)
            .Play(Softly(Fiddle), "F4 - - - - - A4 - | E4 - - - - - - - | D4 - - - F4 - - - | A4 - - - - - - - | "
                + "F4 - - - D4 - - - | E4 - - - - - - - | F4 - - - A#4 - - - | E4 - - - - - - -")
            .Play(Drum, Heartbeat, times: 4)
            .ToClip();
    }

    public static SoundClip SparksAtDusk()
    {
        const string chords = "G2 D3 E3m C3 | G2 D3 C3 D3";
        const string song = "B4 - D5 - G4 - - A4 | A4 - F#4 - D4 - - - | E4 - G4 - B4 - A4 G4 | G4 - E4 - C5 - B4 A4 | "
            + "B4 - D5 - E5 - D5 B4 | A4 - - B4 A4 F#4 - - | E4 - G4 - A4 - G4 E4 | F#4 - - - A4 - - -";

        return new Tune(BeatsPerMinute)
            .Chords(Lute, chords, "0 . 2 3 4 3 2 3")
            .Play(Flute, song)
            .Then()
            .Chords(Lute, "E3m B2m C3 G2 | A2m E3m C3 D3", Rocking)
            .Play(Fiddle, "G4 - - A4 B4 - - - | B4 - A4 F#4 D4 - - - | E4 - - F#4 G4 - - - | G4 - A4 B4 D5 - - - | "
                + "C5 - - B4 A4 - - - | B4 - - A4 G4 - - - | G4 - E4 - G4 - A4 - | A4 - - - F#4 - - -")
            .Play(Drum, Heartbeat, times: 4)
            .Then()
            .Chords(Lute, chords, Rocking)
            .Play(Flute, song)
            .Play(Softly(Fiddle), "D4 - - - - - - - | D4 - - - F#4 - - - | G4 - - - E4 - - - | E4 - - - G4 - - - | "
                + "G4 - - - B4 - - - | F#4 - - - D4 - - - | C4 - - - E4 - - - | D4 - - - F#4 - - -")
            .Play(Drum, Heartbeat, times: 4)
            .ToClip();
    }
}
