using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>
/// Music as text. Each mark lasts half a beat: a note such as D5 or F#4, - holds the one before, . is silence,
/// x is a beat of a drum. | only helps the eye. Parts that are played in one call sound together; Then begins the next section.
/// </summary>
internal sealed class Tune(float beatsPerMinute)
{
    private static readonly string[] names = ["C", "C#", "D", "D#", "E", "F", "F#", "G", "G#", "A", "A#", "B"];

    /// <summary>What a pattern's digits play above the root of a chord, in semitones.</summary>
    private static readonly int[] major = [0, 7, 12, 16, 19, 24], minor = [0, 7, 12, 15, 19, 24];

    private readonly List<SoundLayer> layers = [];
    private int begin, end;

    private float Mark => 30 / beatsPerMinute;

    public Tune Play(SoundLayer instrument, string notes, int times = 1)
        => Play(instrument, [.. Enumerable.Repeat(Split(notes), times).SelectMany(marks => marks)]);

    /// <summary>One bar for each chord, named by its lowest note and m for minor. The pattern's digits pick its tones from below.</summary>
    public Tune Chords(SoundLayer instrument, string chords, string pattern)
        => Play(instrument, [.. Split(chords).SelectMany(chord => Split(pattern).Select(mark => Tone(chord, mark)))]);

    public Tune Then()
    {
        begin = end;
        return this;
    }

    /// <summary>A clip that loops seamlessly.</summary>
    public SoundClip ToClip() => new(end * Mark, [.. layers]) { Rate = SoundClip.FullRate / 2, Echo = 0.5f };

    /// <summary>A clip that plays once.</summary>
    public SoundClip ToFanfare() => new([.. layers]) { Echo = 0.3f };

    private Tune Play(SoundLayer instrument, string[] marks)
    {
        for (var i = 0; i < marks.Length; i++)
        {
            if (marks[i] is "-" or ".")
                continue;
            var length = 1 + marks.Skip(i + 1).TakeWhile(mark => mark == "-").Count();
            layers.Add(Sound(instrument, marks[i], length * Mark) with { At = (begin + i) * Mark });
        }
        end = Math.Max(end, begin + marks.Length);
        return this;
    }

    private static string[] Split(string text) => text.Split([' ', '|'], StringSplitOptions.RemoveEmptyEntries);

    private static string Tone(string chord, string mark)
    {
        if (!char.IsDigit(mark[0]))
            return mark;
        var note = NumberOf(chord.TrimEnd('m')) + (chord.EndsWith('m') ? minor : major)[mark[0] - '0'];
        return names[note % 12] + (note / 12 - 1);
    }

    private static int NumberOf(string note) => 12 * (note[^1] - '0' + 1) + Array.IndexOf(names, note[..^1]);

    /// <summary>Notes ring on for a moment; a drum has its own length and pitch.</summary>
    private static SoundLayer Sound(SoundLayer instrument, string mark, float length)
    {
        if (mark == "x")
            return instrument;
        var pitch = SoundLayer.Note(NumberOf(mark));
        return instrument with { Pitch = (pitch, pitch), Seconds = length * 1.3f };
    }
}
