using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Cairnfall.Stage;

/// <summary>A text on its rectangle. Tags: color, alpha, size; see TextTags.</summary>
public sealed class Label : Graphic, ISizeWish
{
    private readonly TextBlock block = new();
    private string template = "";

    /// <summary>Null while the characters of Write are shown.</summary>
    private string? text = "";
    private List<char>? written;

    public string Text
    {
        get => text ??= new string(Characters);
        set => text = template = value ?? "";
    }

    /// <summary>In canvas units; never drawn below the canvas's SmallestText.</summary>
    public float Size { get; set; } = 32;

    /// <summary>The text's alignment in its rectangle. Capital height is used, so that centred text looks centred.</summary>
    public Vector2 Alignment { get; set; } = At.Center;

    public TextLook Look { get; set; } = TextLook.Outlined;

    /// <summary>The bottom colour of a gradient; null for a single colour.</summary>
    public Color? Shade { get; set; }

    public Color Ink { get; set; } = Palette.Ink;

    /// <summary>Breaks lines at the rectangle's width.</summary>
    public bool Wraps { get; set; }

    /// <summary>Shrinks the text to fit the rectangle.</summary>
    public bool Shrinks { get; set; }

    /// <summary>From the left and the upper side, in canvas units.</summary>
    public Vector2 Margin { get; set; }

    /// <summary>The text's size, including the margin.</summary>
    public Vector2 Wish
    {
        get
        {
            Set();
            return block.Size + Margin;
        }
    }

    private ReadOnlySpan<char> Characters => text is null ? CollectionsMarshal.AsSpan(written) : text;

    /// <summary>Sets the text without making a string, for one that keeps changing.</summary>
    public void Write(ReadOnlySpan<char> characters)
    {
        written ??= new List<char>(2 * characters.Length);
        written.Clear();
        written.AddRange(characters);
        text = null;
    }

    /// <summary>Formats the text that was set with {0}, {1} …; it can be called again with new values.</summary>
    public void Fill(params ReadOnlySpan<object?> values) => text = string.Format(CultureInfo.InvariantCulture, template, values);

    protected internal override void Draw(Brush brush, Area area)
    {
        if (Characters.IsEmpty)
            return;
        Set();
        area = new(new(area.Min.X + Margin.X, area.Min.Y), new(area.Max.X, area.Max.Y - Margin.Y));
        var free = area.Height - block.Size.Y;
        var top = area.Max.Y - free * (1 - Alignment.Y);
        var at = new Vector2(area.Min.X + area.Width * Alignment.X, top);
        brush.Text(block, at, Look, Color, Shade?.WithAlpha(Alpha) ?? Color, Ink.WithAlpha(Ink.A * Alpha));
    }

    private void Set()
    {
        var smallest = Rect.Canvas?.SmallestText ?? 0;
        var width = Rect.Size.X - Margin.X;
        block.Set(Characters, Size, Wraps ? width : 0, Alignment.X, smallest);
        if (Shrinks && !Wraps && width > 0 && block.Size.X > width)
            block.Set(Characters, Size * width / block.Size.X, 0, Alignment.X, smallest);
    }
}
