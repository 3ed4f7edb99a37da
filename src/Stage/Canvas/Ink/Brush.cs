using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>The 2D batch renderer: collects rounded panels, letters, icons and textures and draws them all at once.</summary>
public sealed partial class Brush
{
    /// <summary>The margin around a panel for its antialiased edge, in units.</summary>
    private const float Edge = 2;

    private readonly Stencil stencil = new();

    /// <summary>Sets the transform, clip area and opacity of the following calls.</summary>
    public void Lay(in Sheet on, in Area within, float opacity, float brightness = 1) => stencil.Lay(on, within, opacity, brightness);

    public void Lay(in Sheet on) => Lay(on, Area.Everywhere, 1);

    /// <summary>The following calls draw around this origin, turned counter-clockwise and scaled, until the next Move or Lay.</summary>
    public void Move(Vector2 origin, float degrees, Vector2 scale) => stencil.Move(origin, Angles.Radians(degrees), scale);

    /// <summary>The following calls draw only a share of this area, until the next Lay.</summary>
    public void Reveal(Fill kind, float share, Area of) => stencil.Fill = (kind, Math.Clamp(share, 0, 1), of);

    /// <summary>Softness blurs the edge, for shadows and lights.</summary>
    public void Panel(Area area, float radius, Color top, Color bottom, float softness = 0)
    {
        var half = area.Size / 2;
        if (half.X <= 0 || half.Y <= 0)
            return;
        var room = half + new Vector2(softness + Edge);
        stencil.Draw(area.Center - room, area.Center + room, -room, room, top, bottom,
            new(half.X, half.Y, Math.Clamp(radius, 0, MathF.Min(half.X, half.Y)), softness), InkShader.Panels, half.Y / room.Y);
    }

    public void Panel(Area area, float radius, Color color, float softness = 0) => Panel(area, radius, color, color, softness);

    // PERF: each layer of a large window hides most of the one below it; drawing the hidden middles would double the pixels.
    /// <summary>Draws a panel without its middle, which a smaller panel will cover; the whole panel if that one is translucent.</summary>
    public void Rim(Area area, float radius, Color top, Color bottom, Area cover, float coverRadius, float coverAlpha, float softness = 0)
    {
        if (coverAlpha * stencil.Alpha > 0.99f)
            stencil.Hollow = cover.Grow(-coverRadius * 0.3f - 2);
        Panel(area, radius, top, bottom, softness);
        stencil.Hollow = default;
    }

    /// <summary>A rounded frame whose outer edge is the area.</summary>
    public void Frame(Area area, float radius, float width, Color color)
    {
        var half = area.Size / 2;
        var room = half + new Vector2(Edge);
        radius = Math.Clamp(radius, 0, MathF.Max(0, MathF.Min(half.X, half.Y)));
        stencil.Hollow = stencil.Fill.Kind != Fill.Clock ? area.Grow(-width - radius * 0.3f - Edge) : default;
        stencil.Draw(area.Center - room, area.Center + room, -room, room, color, color, new(half, radius, -width), InkShader.Panels);
        stencil.Hollow = default;
    }

    /// <summary>A triangle whose edges are not smoothed, for light that fades towards them.</summary>
    public void Triangle(Vector2 a, Vector2 b, Vector2 c, Color atA, Color atB, Color atC) => stencil.Triangle(a, b, c, atA, atB, atC);

    public void Icon(Icon icon, Vector2 middle, float radius, Color top, Color bottom)
    {
        if (icon is Still still)
        {
            var half = new Vector2(radius);
            Still(still, new Area(middle - half, middle + half), Atlas.IconRadius / radius, Color.White.WithAlpha(top.A));
            return;
        }
        var pixels = Atlas.IconRadius / radius;
        Cell(Atlas.CellOf(icon), LowCorner(middle, radius), 1 / pixels, top, bottom, 0, 0);
    }

    /// <summary>Draw it before the icon of the same place and size.</summary>
    public void IconOutline(Icon icon, Vector2 middle, float radius, Color ink, float width)
    {
        if (icon is Still)
            return;
        var pixels = Atlas.IconRadius / radius;
        Cell(Atlas.CellOf(icon), LowCorner(middle, radius), 1 / pixels, ink, ink, width * pixels, Hole(ink, 0));
    }

    /// <summary>`at` is the upper end of the vertical line that the text is aligned at.</summary>
    public void Text(TextBlock text, Vector2 at, TextLook look, Color top, Color bottom, Color ink)
    {
        if (look.Outline > 0)
        {
            foreach (var letter in text.Letters)
                Outline(letter, at, look, ink.WithAlpha(ink.A * letter.Alpha));
        }
        foreach (var letter in text.Letters)
        {
            var (upper, lower) = letter.Color is { } own ? (own.WithAlpha(top.A), own.WithAlpha(top.A)) : (top, bottom);
            Letter(letter, at, upper.WithAlpha(upper.A * letter.Alpha), lower.WithAlpha(lower.A * letter.Alpha), look.Bold, 0, 0);
        }
    }

    public void Texture(Texture texture, Area area, Color color, float greyness = 0, bool isRound = false)
    {
        var (low, high) = texture.IsUpsideDown ? (0f, 1f) : (1f, 0f);
        var id = greyness > 0 || isRound ? texture.Id : texture.Id | InkShader.Plain;
        stencil.Draw(area.Min, area.Max, new(0, low), new(1, high), color, color, new(greyness, isRound ? 1 : 0, 0, 0), id);
    }

    /// <summary>Draws nothing without a window, and in the first frames while the still is being made.</summary>
    public void Still(Still still, Area area, float pixelsPerUnit, Color color, float greyness = 0)
    {
        if (area.Width <= 0 || area.Height <= 0 || Stage.Show.Current.Screen is not DesktopWindow window)
            return;
        if (window.Stills.Find(still, area.Size, pixelsPerUnit) is ({ } texture, var opacity))
            Texture(texture, area, color.WithAlpha(color.A * opacity), greyness, still.IsRound);
    }

    /// <summary>Shows everything drawn so far over the window.</summary>
    public void Show(Vector2 screenSize) => Show(Matrix4x4.CreateOrthographicOffCenter(0, screenSize.X, 0, screenSize.Y, -1, 1));

    /// <summary>Draws the batch with a world-to-clip matrix. Without a window the batch is discarded.</summary>
    public void Show(in Matrix4x4 toClip)
    {
        if (Stage.Show.Current.Screen is DesktopWindow window)
            stencil.Ink.Show(window.Ink, toClip);
        else
            stencil.Ink.Clear();
    }

    private bool IsFading(Color color) => color.A * stencil.Alpha < 0.99f;

    /// <summary>A translucent outline leaves a hole for its letter, or fading letters would turn dark.</summary>
    private float Hole(Color ink, float growth) => IsFading(ink) ? growth + 100 : 0;

    private static Vector2 LowCorner(Vector2 middle, float radius)
        => middle - new Vector2(radius * (1 + (float)Atlas.Padding / Atlas.IconRadius));

    private void Outline(in Letter letter, Vector2 at, TextLook look, Color ink)
        => Letter(letter, at, ink, ink, look.Outline + look.Bold, IsFading(ink) ? 0 : look.Drop, Hole(ink, look.Bold * Typeface.Em));

    private void Letter(in Letter letter, Vector2 at, Color top, Color bottom, float growth, float drop, float hole)
    {
        if (letter.Glyph.Cell is not { } cell)
            return;
        var unit = letter.Size / Typeface.Em;
        var left = at.X + letter.X + letter.Glyph.Left * letter.Size;
        var upper = at.Y - letter.Y - (letter.Glyph.Top + drop) * letter.Size;
        var low = new Vector2(left, upper - cell.Height * unit);
        Cell(cell, low, unit, top, bottom, growth * Typeface.Em, hole);
    }

    private void Cell(Cell cell, Vector2 low, float unit, Color top, Color bottom, float growth, float hole)
        => stencil.Draw(low, low + new Vector2(cell.Width, cell.Height) * unit,
            new(cell.X, cell.Y + cell.Height), new(cell.X + cell.Width, cell.Y), top, bottom,
            new(MathF.Min(growth, Atlas.Spread - 0.5f), hole, 0, 0), InkShader.Letters);
}
