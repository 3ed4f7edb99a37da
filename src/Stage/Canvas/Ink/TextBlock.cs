using System.Numerics;
using System.Runtime.InteropServices;

namespace Cairnfall.Stage;

/// <summary>A placed letter. X is measured from the lines' alignment point, Y down from the top to the baseline.</summary>
internal record struct Letter(Glyph Glyph, float X, float Y, float Size, Color? Color, float Alpha);

/// <summary>A text laid out in lines, for labels and for numbers in the world. Setting the same text again costs nothing.</summary>
public sealed class TextBlock
{
    /// <summary>The distance from line to line, for a text size of 1.</summary>
    public const float LineHeight = 1.24f;

    private readonly List<Letter> letters = [];
    private readonly TextTags tags = new();
    private readonly List<char> characters = new(16);
    private (float Size, float Width, float Align, float Smallest) set;
    private int lineStart, lastSpace;
    private float pen;

    /// <summary>The size of all lines, without the outline.</summary>
    public Vector2 Size { get; private set; }

    internal List<Letter> Letters => letters;

    /// <summary>
    /// A `width` above 0 breaks lines at spaces. `align`: 0 left, 0.5 centred, 1 right. No letter becomes smaller than `smallest`.
    /// </summary>
    public void Set(ReadOnlySpan<char> text, float size, float width = 0, float align = 0, float smallest = 0)
    {
        var wanted = (size, width, align, smallest);
        if (set == wanted && text.SequenceEqual(CollectionsMarshal.AsSpan(characters)))
            return;
        set = wanted;
        characters.Clear();
        characters.AddRange(text);
        tags.Start(size);
        letters.Clear();
        Size = default;
        pen = 0;
        lineStart = 0;
        lastSpace = -1;
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] == '<' && tags.Read(text[i..]) is > 0 and var length)
                i += length - 1;
            else if (text[i] == '\n')
                EndLine(letters.Count, pen);
            else if (text[i] != '\r')
                Add(text[i]);
        }
        EndLine(letters.Count, pen);
    }

    private void Add(char letter)
    {
        var (glyph, size) = (Typeface.Of(letter), MathF.Max(tags.Now.Size, set.Smallest));
        if (letter == ' ')
            lastSpace = letters.Count;
        letters.Add(new(glyph, pen, 0, size, tags.Now.Color, tags.Now.Alpha));
        pen += glyph.Advance * size;
        if (set.Width > 0 && pen > set.Width + 0.01f && letter != ' ' && lastSpace >= lineStart)
            BreakAtSpace();
    }

    /// <summary>The word that did not fit opens the next line; the space before it stays behind.</summary>
    private void BreakAtSpace()
    {
        var space = letters[lastSpace];
        var (word, back) = (lastSpace + 1, space.X + space.Glyph.Advance * space.Size);
        EndLine(word, space.X, pen - back);
        for (var i = word; i < letters.Count; i++)
            letters[i] = letters[i] with { X = letters[i].X - back };
    }

    /// <summary>Capital letters stand in the middle of their line; its largest letter sets the height.</summary>
    private void EndLine(int end, float width, float nextPen = 0)
    {
        var size = 0f;
        for (var i = lineStart; i < end; i++)
            size = MathF.Max(size, letters[i].Size);
        if (size == 0)
            size = MathF.Max(tags.Now.Size, set.Smallest);
        var baseline = Size.Y + size * (LineHeight + Typeface.Capital) / 2;
        for (var i = lineStart; i < end; i++)
            letters[i] = letters[i] with { X = letters[i].X - width * set.Align, Y = baseline };
        Size = new(MathF.Max(Size.X, width), Size.Y + size * LineHeight);
        lineStart = end;
        lastSpace = -1;
        pen = nextPen;
    }
}
