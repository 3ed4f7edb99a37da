using System.Numerics;
using Raylib_cs;

namespace Cairnfall.Stage;

/// Draws everything flat: rounded panels, letters, icons and textures, from dark outline to gloss. It collects, and shows all at once.
public sealed class Brush
{
    private readonly InkBuffer buffer = new();
    private InkShader? shader;
    private Sheet sheet = Sheet.Screen;
    private Area clip = Area.Everywhere;
    private float alpha = 1;
    private (Fill Kind, float Share, Area Area) fill;

    /// Where the next things lie, what may be seen of them, and how much of them shines through.
    public void Lay(in Sheet on, in Area within, float opacity) => (sheet, clip, alpha, fill) = (on, within, opacity, default);

    public void Lay(in Sheet on) => Lay(on, Area.Everywhere, 1);

    /// The next things show only a share of this area, until something else is laid.
    public void Reveal(Fill kind, float share, Area of) => fill = (kind, Math.Clamp(share, 0, 1), of);

    /// Softness blurs the edge, for shadows and lights.
    public void Panel(Area area, float radius, Color top, Color bottom, float softness = 0)
    {
        var half = area.Size / 2;
        if (half.X <= 0 || half.Y <= 0)
            return;
        var room = half + new Vector2(softness + Edge);
        Quad(area.Center - room, area.Center + room, -room, room, top, bottom,
            new(half.X, half.Y, Math.Clamp(radius, 0, MathF.Min(half.X, half.Y)), softness), null, half.Y / room.Y);
    }

    public void Panel(Area area, float radius, Color color, float softness = 0) => Panel(area, radius, color, color, softness);

    /// Growth makes the shape fatter on all sides: the outline is the same icon, drawn before, a little grown.
    public void Icon(Icon icon, Vector2 middle, float radius, Color top, Color bottom, float growth = 0, float softness = 0)
    {
        var pixels = Atlas.IconRadius / radius;
        Cell(Atlas.CellOf(icon), middle - new Vector2(radius * (1 + (float)Atlas.Padding / Atlas.IconRadius)), 1 / pixels, top, bottom, growth * pixels, softness * pixels);
    }

    /// The point is the upper end of the line that the text is aligned at.
    public void Text(TextBlock text, Vector2 at, TextLook look, Color top, Color bottom, Color ink)
    {
        if (look.Outline > 0)
        {
            foreach (var letter in text.Letters)
                Letter(letter, at, ink, ink, look.Outline + look.Bold, look.Drop);
        }
        foreach (var letter in text.Letters)
        {
            if (letter.Color is { } own)
                Letter(letter, at, own, own, look.Bold, 0);
            else
                Letter(letter, at, top, bottom, look.Bold, 0);
        }
    }

    public void Texture(Texture texture, Area area, Color color, float greyness = 0)
    {
        var (low, high) = texture.IsUpsideDown ? (0f, 1f) : (1f, 0f);
        Quad(area.Min, area.Max, new(0, low), new(1, high), color, color, new(greyness, 0, 0, -2), texture, 1);
    }

    /// Shows everything drawn so far over the window.
    public void Show(Vector2 screenSize) => Show(Matrix4x4.CreateOrthographicOffCenter(0, screenSize.X, 0, screenSize.Y, -1, 1));

    /// Shows it in the world: from world space to the camera's clip space. Without a window it is only forgotten.
    public void Show(in Matrix4x4 toClip)
    {
        if (Raylib.IsWindowReady())
            buffer.Show(shader ??= new InkShader(), toClip);
        else
            buffer.Clear();
    }

    /// Units around a panel in which its smooth edge may run out.
    private const float Edge = 2;

    private void Letter(in Letter letter, Vector2 at, Color top, Color bottom, float growth, float drop)
    {
        if (letter.Glyph.Cell is not { } cell)
            return;
        var corner = new Vector2(at.X + letter.X + letter.Glyph.Left * letter.Size, at.Y - letter.Y - (letter.Glyph.Top + drop) * letter.Size);
        var unit = letter.Size / Typeface.Em;
        var low = new Vector2(corner.X, corner.Y - cell.Height * unit);
        if (letter.Alpha < 1)
            (top, bottom) = (top.WithAlpha(top.A * letter.Alpha), bottom.WithAlpha(bottom.A * letter.Alpha));
        Cell(cell, low, unit, top, bottom, growth * Typeface.Em, 0);
    }

    private void Cell(Cell cell, Vector2 low, float unit, Color top, Color bottom, float growth, float softness)
        => Quad(low, low + new Vector2(cell.Width, cell.Height) * unit, new(cell.X, cell.Y + cell.Height), new(cell.X + cell.Width, cell.Y),
            top, bottom, new(MathF.Min(growth, Atlas.Spread - 0.5f), softness, 0, -1), null, 1);

    /// The gradient runs over the inner share of the quad's height.
    private void Quad(Vector2 min, Vector2 max, Vector2 uvMin, Vector2 uvMax, Color top, Color bottom, Vector4 ink, Texture? texture, float inner)
    {
        if (alpha <= 0)
            return;
        Vector4 up = Tone(top), down = Tone(bottom), beyond = (up - down) * (1 / inner - 1) / 2;
        (up, down) = (up + beyond, down - beyond);
        ReadOnlySpan<InkVertex> corners =
        [
            new() { Position = new(min.X, min.Y, 0), Uv = uvMin, Color = down, Ink = ink },
            new() { Position = new(max.X, min.Y, 0), Uv = new(uvMax.X, uvMin.Y), Color = down, Ink = ink },
            new() { Position = new(max.X, max.Y, 0), Uv = uvMax, Color = up, Ink = ink },
            new() { Position = new(min.X, max.Y, 0), Uv = new(uvMin.X, uvMax.Y), Color = up, Ink = ink },
        ];
        if (fill.Kind != Fill.Clock)
        {
            Add(corners, texture, false);
            return;
        }
        Add(corners, texture, false);
        Add(corners, texture, true);
    }

    /// A clock's share is cut in two halves, because a cut leaves no hollow shapes.
    private void Add(ReadOnlySpan<InkVertex> quad, Texture? texture, bool leftHalf)
    {
        Span<InkVertex> room = stackalloc InkVertex[Polygon.Most];
        quad.CopyTo(room);
        var polygon = new Polygon(room, quad.Length);
        CutFill(ref polygon, leftHalf);
        for (var i = 0; i < polygon.Count; i++)
            room[i].Position = sheet.At(new(room[i].Position.X, room[i].Position.Y));
        if (clip != Area.Everywhere)
            polygon.Cut(clip);
        buffer.Add(polygon, texture?.Id ?? 0);
    }

    private void CutFill(ref Polygon polygon, bool leftHalf)
    {
        var area = fill.Area;
        if (fill.Kind == Fill.Right)
            polygon.Cut(-Vector2.UnitX, -(area.Min.X + area.Width * fill.Share));
        if (fill.Kind == Fill.Up)
            polygon.Cut(-Vector2.UnitY, -(area.Min.Y + area.Height * fill.Share));
        if (fill.Kind != Fill.Clock)
            return;
        var hand = (1 - fill.Share) * MathF.Tau;
        var side = leftHalf ? -Vector2.UnitX : Vector2.UnitX;
        polygon.Cut(side, Vector2.Dot(side, area.Center));
        var after = new Vector2(MathF.Cos(hand), -MathF.Sin(hand));
        if (!leftHalf && hand >= MathF.PI)
            polygon.Clear();
        else if (!leftHalf || hand > MathF.PI)
            polygon.Cut(after, Vector2.Dot(after, area.Center));
    }

    private Vector4 Tone(Color color) => new(color.R, color.G, color.B, color.A * alpha);
}
