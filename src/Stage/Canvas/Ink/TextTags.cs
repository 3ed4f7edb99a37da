/*
 * Tracks the style in force while TextBlock.Set walks through a text. Start resets it, Read
 * consumes one tag and changes Now, and TextBlock.Add copies Now into each letter. Colours and
 * sizes have separate stacks, so their closing tags may cross each other. A tag that does not
 * parse changes nothing, and its characters are drawn as letters.
 */
using System.Globalization;

namespace Cairnfall.Stage;

/// <summary>The text style that the tags read so far have set.</summary>
public readonly record struct Mood(Color? Color, float Alpha, float Size);

/// <summary>Parses a text's tags: color, alpha and size. Anything else is left as text.</summary>
public sealed class TextTags
{
    private static readonly Dictionary<string, Color> Names = new()
    {
        ["black"] = Color.Black, ["white"] = Color.White, ["red"] = Color.Hex(0xFF4B3E), ["green"] = Color.Hex(0x61DC4A),
        ["blue"] = Color.Hex(0x5BBEF6), ["yellow"] = Color.Hex(0xFFE04A),
        ["orange"] = Color.Hex(0xFF9A2A), ["purple"] = Color.Hex(0xB08CFF), ["grey"] = Color.Hex(0xB9B7C6),
    };

    /// <summary>
    /// Holds whole moods, but a closing tag takes back only colour and alpha, so a size set in
    /// between survives.
    /// </summary>
    private readonly Stack<Mood> colors = new();
    private readonly Stack<float> sizes = new();

    public Mood Now { get; private set; }

    public void Start(float size)
    {
        colors.Clear();
        sizes.Clear();
        Now = new(null, 1, size);
    }

    /// <summary>The length of the tag that begins here, or 0.</summary>
    public int Read(ReadOnlySpan<char> text)
    {
        var end = text.IndexOf('>');
        // For "<size=40>" the bracket is at 8, Obey gets "size=40" and the result is 9, brackets
        // included.
        return end > 0 && text[0] == '<' && Obey(text[1..end]) ? end + 1 : 0;
    }

    private bool Obey(ReadOnlySpan<char> tag)
    {
        if (tag is "/color")
        {
            // A closing tag without an opening one is still consumed, so it never shows as text.
            if (colors.TryPop(out var before))
                Now = Now with { Color = before.Color, Alpha = before.Alpha };
            return true;
        }
        if (tag is "/size")
        {
            if (sizes.TryPop(out var before))
                Now = Now with { Size = before };
            return true;
        }
        if (tag.StartsWith("color="))
            return ReadColor(tag[6..].Trim('"'));
        if (tag.StartsWith("alpha=#") && byte.TryParse(tag[7..], NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var alpha))
        {
            // Nothing is pushed here: the alpha lasts until a color tag opens or closes.
            Now = Now with { Alpha = alpha / 255f };
            return true;
        }
        if (!tag.StartsWith("size=") || !float.TryParse(tag[5..], CultureInfo.InvariantCulture, out var size) || size <= 0)
            return false;
        sizes.Push(Now.Size);
        Now = Now with { Size = size };
        return true;
    }

    private bool ReadColor(ReadOnlySpan<char> value)
    {
        var alpha = 1f;
        if (!Names.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(value, out var color))
        {
            if (value.Length is not (7 or 9) || value[0] != '#'
                || !uint.TryParse(value[1..], NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var code))
                return false;
            // Nine characters carry alpha in the last byte: "#FF000080" gives colour 0xFF0000 and
            // alpha 128 / 255.
            color = Color.Hex(value.Length == 9 ? code >> 8 : code);
            alpha = value.Length == 9 ? (code & 255) / 255f : 1;
        }
        colors.Push(Now);
        Now = Now with { Color = color, Alpha = alpha };
        return true;
    }
}
