using System.Globalization;
using System.Numerics;

namespace Cairnfall.Stage;

/// A text on its rectangle. Tags: color, alpha, size; see TextTags.
public sealed class Label : Graphic, ISizeWish
{
    private readonly TextBlock block = new();
    private string text = "";
    private string template = "";

    public string Text
    {
        get => text;
        set => text = template = value ?? "";
    }

    /// In canvas units; the smallest readable size of the canvas holds in any case.
    public float Size { get; set; } = 32;

    /// Where the text stands in its rectangle. Capital letters count, so that the middle looks like the middle.
    public Vector2 Alignment { get; set; } = At.Center;

    public TextLook Look { get; set; } = TextLook.Outlined;

    /// The lower end of the letters, for a gradient; otherwise they have one colour.
    public Color? Shade { get; set; }

    public Color Ink { get; set; } = Palette.Ink;

    /// Breaks lines at the rectangle's width.
    public bool Wraps { get; set; }

    /// Becomes smaller rather than leave the rectangle.
    public bool Shrinks { get; set; }

    /// From the left and the upper side, in canvas units.
    public Vector2 Margin { get; set; }

    /// How much room the text takes, without tags.
    public Vector2 Wish
    {
        get
        {
            Set();
            return block.Size + Margin;
        }
    }

    /// Fills {0}, {1} … of the text that was set, also a second time.
    public void Fill(params ReadOnlySpan<object?> values) => text = string.Format(CultureInfo.InvariantCulture, template, values);

    protected internal override void Draw(Brush brush, Area area)
    {
        if (text.Length == 0)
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
        block.Set(text, Size, Wraps ? width : 0, Alignment.X, smallest);
        if (Shrinks && !Wraps && width > 0 && block.Size.X > width)
            block.Set(text, Size * width / block.Size.X, 0, Alignment.X, smallest);
    }
}
