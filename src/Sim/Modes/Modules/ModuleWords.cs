using System.Text.RegularExpressions;

namespace Cairnfall.Sim;

/// <summary>The words of one line, taken one after the other.</summary>
internal sealed partial class ModuleWords
{
    private readonly Queue<ContentValue> words;
    private readonly ContentValue end;

    /// <summary>Begins at a column, counted from 0. A comma, colon, semicolon or slash is a word of its own.</summary>
    public ModuleWords(ContentFile file, int line, string text, int start = 0)
    {
        words = new(Word().Matches(text, start).Select(word => new ContentValue(file, line, word.Index + 1, ContentKind.Word, word.Value)));
        end = new ContentValue(file, line, text.Length + 1, ContentKind.Word);
    }

    public bool IsOver => words.Count == 0;

    /// <summary>At the end of the line this keeps returning the empty word, which is valid as no name, number or kind.</summary>
    public ContentValue Next => words.TryPeek(out var word) ? word : end;

    public ContentValue Take() => words.TryDequeue(out var word) ? word : end;

    public bool TakeIf(string text)
    {
        var fits = Next.Text == text;
        if (fits)
            Take();
        return fits;
    }

    public void Expect(string text)
    {
        if (!TakeIf(text))
            Next.Refuse($"expected \"{text}\", found \"{Next}\"");
    }

    public void ExpectEnd()
    {
        if (!IsOver)
            Next.Refuse($"\"{Next}\" has no place here");
    }

    public bool IsNumber => Next.Text is [>= '0' and <= '9', ..];

    /// <summary>Reads a single number ("6") or a range ("4-6").</summary>
    public (int Min, int Max) TakeRange()
    {
        var word = Take();
        var parts = word.Text.Split('-');
        var min = word.Part(parts[0]).ToWhole<int>();
        return (min, parts.Length == 2 ? word.Part(parts[1]).ToWhole<int>() : min);
    }

    [GeneratedRegex("[,:;/]|[^ ,:;/]+")]
    private static partial Regex Word();
}
