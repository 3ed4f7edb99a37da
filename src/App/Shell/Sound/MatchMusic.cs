using Cairnfall.Stage;
using static Cairnfall.App.Shell.Band;

namespace Cairnfall.App.Shell;

/// <summary>The pieces of a match, of about a minute each, and the two fanfares at its end.</summary>
internal static class MatchMusic
{
    private const int BeatsPerMinute = 112;

    private const string Stride = "0 2 1 2 0 2 1 2", Steps = "0 . . . 1 . . .";
    private const string March = "x . . x x . . . | x . . x x . x .", Clatter = ". . x . . . x x";

    public static SoundClip MarchOfTheCairns()
    {
        const string chords = "D3m C3 A#2 A2 | D3m C3 A#2 A2";
        const string song = "D4 - F4 G4 A4 - - G4 | E4 - G4 - C5 - A4 G4 | F4 - D4 - F4 - A#4 - | A4 - - - E4 - G4 - | "
            + "D5 - C5 A4 F4 - A4 - | G4 - E4 G4 C5 - - - | A#4 - A4 F4 D4 - F4 - | E4 - F4 - E4 - C#4 -";

        return new Tune(BeatsPerMinute)
            .Chords(Softly(Lute), chords, Stride)
            .Play(Fiddle, song)
            .Play(Drum, March, times: 4)
            .Play(Rattle, Clatter, times: 8)
            .Then()
            .Chords(Softly(Lute), "F3 C3 G2m D3m | A#2 C3 D3m A2", Stride)
            .Chords(Bass, "F2 C2 G2m D2m | A#2 C2 D2m A2", Steps)
            .Play(Flute, "C5 - A4 - F4 - A4 C5 | G4 - - - E4 - G4 - | D5 - A#4 - G4 - A#4 D5 | A4 - - - F4 - D4 - | "
                + "D5 - - C5 A#4 - F4 - | E5 - - D5 C5 - G4 - | F5 - E5 D5 A4 - D5 - | C#5 - - - A4 - E4 -")
            .Play(Drum, "x . . . x . . .", times: 8)
            .Then()
            .Chords(Softly(Lute), chords, Stride)
            .Chords(Bass, "D2m C2 A#2 A2 | D2m C2 A#2 A2", Steps)
            .Play(Fiddle, song)
            .Play(Softly(Flute), "F5 - - - D5 - - - | C5 - - - E5 - - - | F5 - - - D5 - - - | E5 - - - C#5 - - - | "
                + "F5 - - - D5 - - - | E5 - - - - - - - | D5 - - - A#4 - - - | A4 - - - C#5 - - -")
            .Play(Drum, March, times: 4)
            .Play(Rattle, Clatter, times: 8)
            .ToClip();
    }

    public static SoundClip WindmillReel()
    {
        const string chords = "G2 F2 C3 G2 | G2 F2 C3 G2";
        const string song = "G4 B4 D5 B4 G4 B4 D5 - | F4 A4 C5 A4 F4 A4 C5 - | E4 G4 C5 G4 E5 - C5 G4 | D5 B4 G4 B4 D5 - B4 - | "
            + "G4 B4 D5 B4 G5 - D5 B4 | A4 C5 F5 C5 A4 - F4 A4 | G4 C5 E5 C5 D5 - C5 A4 | B4 - G4 - G4 - D4 -";

        return new Tune(BeatsPerMinute)
            .Chords(Softly(Lute), chords, Stride)
            .Chords(Bass, chords, Steps)
            .Play(Fiddle, song)
            .Play(Drum, March, times: 4)
            .Then()
            .Chords(Softly(Lute), "E3m C3 G2 D3 | E3m C3 D3 G2", Stride)
            .Play(Flute, "E5 - - D5 B4 - G4 - | C5 - - B4 G4 - E4 - | D5 - B4 - G4 - B4 - | A4 - - - F#4 - A4 - | "
                + "E5 - G5 - E5 - D5 B4 | C5 - E5 - D5 - C5 G4 | A4 - B4 - C5 - B4 A4 | G4 - - - D5 - - -")
            .Play(Drum, "x . . . x . x .", times: 8)
            .Play(Rattle, Clatter, times: 8)
            .Then()
            .Chords(Softly(Lute), chords, Stride)
            .Chords(Bass, chords, Steps)
            .Play(Fiddle, song)
            .Play(Softly(Flute), "B4 - - - D5 - - - | C5 - - - A4 - - - | G4 - - - C5 - - - | G4 - - - B4 - - - | "
                + "D5 - - - B4 - - - | C5 - - - F5 - - - | E5 - - - G5 - - - | D5 - - - B4 - - -")
            .Play(Drum, March, times: 4)
            .Play(Rattle, Clatter, times: 8)
            .ToClip();
    }

    public static SoundClip OverTheClouds()
    {
        const string chords = "A2m D3 A2m G2 | A2m D3 C3 E3m";
        const string song = "A4 - C5 - E5 - D5 C5 | D5 - F#4 - A4 - - - | C5 - B4 A4 E4 - A4 - | B4 - - - G4 - D4 - | "
            + "A4 - C5 - E5 - G5 - | F#5 - E5 D5 A4 - - - | E5 - C5 - G4 - C5 - | B4 - - - E4 - G4 -";

        return new Tune(BeatsPerMinute)
            .Chords(Softly(Lute), chords, Stride)
            .Play(Flute, song)
            .Play(Drum, March, times: 4)
            .Then()
            .Chords(Softly(Lute), "C3 G2 A2m E3m | F2 C3 D3m E3", Stride)
            .Chords(Bass, "C3 G2 A2m E2m | F2 C3 D2m E2", Steps)
            .Play(Fiddle, "G4 - C5 - E5 - - D5 | D5 - - B4 G4 - - - | C5 - E5 - A5 - - G5 | E5 - - D5 B4 - - - | "
                + "C5 - F5 - - - E5 C5 | E5 - - - G4 - - - | D5 - F5 - A5 - F5 - | E5 - - - G#4 - B4 -")
            .Play(Rattle, Clatter, times: 8)
            .Then()
            .Chords(Softly(Lute), chords, Stride)
            .Chords(Bass, "A2m D2 A2m G2 | A2m D2 C2 E2m", Steps)
            .Play(Flute, song)
            .Play(Softly(Fiddle), "E4 - - - C4 - - - | F#4 - - - D4 - - - | E4 - - - C4 - - - | D4 - - - B4 - - - | "
                + "C5 - - - A4 - - - | A4 - - - F#4 - - - | G4 - - - E4 - - - | G4 - - - B4 - - -")
            .Play(Drum, March, times: 4)
            .Play(Rattle, Clatter, times: 8)
            .ToClip();
    }

    /// <summary>Low brass over a bass that descends from D to A, as the ground does under heavy steps.</summary>
    public static SoundClip TheSleeperWakes()
    {
        const string tread = "D3 - - D3 F3 - E3 - | D3 - - D3 A#3 - A3 - | D3 - - D3 F3 - G3 - | G#3 - - - A3 - C#4 -";
        const string ground = "D2 - D2 D2 - D2 A1 C2 | D2 - D2 D2 G2 - F2 E2 | D2 - D2 D2 - D2 C2 - | A#1 - A#1 A#1 A1 - A1 E2";
        const string alarm = "D4 . D4 . F4 . E4 D4 | D4 . D4 . A#4 - A4 - | D4 . D4 . F4 . G4 F4 | G#4 - - - A4 - - - | "
            + "D5 - C5 A#4 A4 - G4 - | A#4 - A4 G4 F4 - D4 - | F4 - G4 - G#4 - G4 F4 | E4 - - - C#4 - E4 -";
        const string pounding = "x . x x . x x .", shaking = "x x . x x . x x";

        return new Tune(126)
            .Play(Softly(Brass), tread, times: 2)
            .Play(Contrabass, ground, times: 2)
            .Play(Fiddle, alarm)
            .Play(Softly(Drum), pounding, times: 8)
            .Play(Rattle, shaking, times: 8)
            .Then()
            .Play(Softly(Brass), "G3 - - G3 A#3 - A3 - | D3 - - D3 F3 - E3 - | A3 - - A3 G3 - E3 - | D3 - - D3 F3 - D3 - | "
                + "D#3 - - D#3 G3 - F3 - | G3 - - G3 A#3 - G3 - | A3 - - A3 G3 - E3 - | A3 - - - - - C#4 -")
            .Play(Contrabass, "G2 - - D2 - - G2 A2 | D2 - - A2 - - C3 - | C#3 - - A2 - - G2 E2 | D2 - - F2 - - A2 D3 | "
                + "D#2 - - A#2 - - A#2 A2 | G2 - - D2 - - G2 - | A2 - - E2 - - G2 - | A1 - A1 - A1 A1 A1 C#2")
            .Play(Fiddle, "G4 - A#4 D5 - A#4 G4 - | F4 - A4 D5 - A4 G4 - | E4 - A4 C#5 - A4 E4 - | D4 - F4 A4 - - - - | "
                + "A#4 - G4 D#5 - - A#4 - | A#4 - D5 G5 - - D5 - | E5 - C#5 A4 - G4 E4 - | C#5 - - - A4 - - -")
            .Play(Softly(Drum), "x . . x . . x .", times: 8)
            .Then()
            .Play(Softly(Brass), tread, times: 2)
            .Play(Contrabass, ground, times: 2)
            .Play(Softly(Flute), "D5 - - - - - - - | F5 - - - D5 - - - | D5 - - - F5 - - - | F5 - - - E5 - - - | "
                + "F5 - - - D5 - - - | D5 - - - A#4 - A4 - | D5 - - - F5 - - - | E5 - - - A4 - - -")
            .Play(Fiddle, alarm)
            .Play(Softly(Drum), pounding, times: 8)
            .Play(Rattle, shaking, times: 8)
            .ToClip();
    }

    public static SoundClip Victory() => new Tune(150)
        .Play(Flute, "G4 G4 G4 D5 - B4 D5 G5 - - - -")
        .Play(Fiddle, "D4 D4 D4 B4 - G4 B4 D5 - - - -")
        .Play(Lute, "G3 . G3 G3 . D4 G3 G3 D4 G4 B4 D5")
        .Play(Drum, "x x x x . x x x")
        .ToFanfare();

    /// <summary>The tune of Victory, slower and in minor.</summary>
    public static SoundClip Defeat() => new Tune(84)
        .Play(Flute, "G4 - D5 - A#4 A4 G4 - - -")
        .Play(Lute, "G3 D4 G4 D4 C4 D4 G3 D4 G4 A#4")
        .ToFanfare();
}
