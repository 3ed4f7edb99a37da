using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// Music as text. Each mark lasts half a beat: a note such as D5 or F#4, - holds the one before, . is silence,
/// x is a beat of a drum. | only helps the eye.
internal sealed class Tune(float beatsPerMinute)
{
    private static readonly string[] names = ["C", "C#", "D", "D#", "E", "F", "F#", "G", "G#", "A", "A#", "B"];

    private readonly List<SoundLayer> layers = [];
    private float seconds;

    private float Mark => 30 / beatsPerMinute;

    /// Every part is played from the beginning.
    public Tune Play(SoundLayer instrument, string notes, int times = 1)
    {
        var marks = string.Join(' ', Enumerable.Repeat(notes, times)).Split([' ', '|'], StringSplitOptions.RemoveEmptyEntries);
        for (var i = 0; i < marks.Length; i++)
        {
            if (marks[i] is "-" or ".")
                continue;
            var length = 1 + marks.Skip(i + 1).TakeWhile(mark => mark == "-").Count();
            layers.Add(Sound(instrument, marks[i], length * Mark) with { At = i * Mark });
        }
        seconds = Math.Max(seconds, marks.Length * Mark);
        return this;
    }

    /// A clip that loops seamlessly.
    public SoundClip ToClip() => new(seconds, [.. layers]);

    /// Notes ring on for a moment; a drum has its own length and pitch.
    private static SoundLayer Sound(SoundLayer instrument, string mark, float length)
    {
        if (mark == "x")
            return instrument;
        var pitch = SoundLayer.Note(12 * (mark[^1] - '0' + 1) + Array.IndexOf(names, mark[..^1]));
        return instrument with { Pitch = (pitch, pitch), Seconds = length * 1.3f };
    }
}
