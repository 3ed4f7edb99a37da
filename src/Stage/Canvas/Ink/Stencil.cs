/*
 * Turns quads and triangles into clipped polygons and hands them to its InkBuffer. Lay sets the
 * sheet, clip area, opacity and light for the draws that follow, and Move shifts the sheet
 * relative to that. Each shape is cut to Fill in its own coordinates, then placed by the sheet,
 * then cut to the clip area. Y runs up here, so min is the lower left corner.
 */
using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>Transforms quads to their sheet and clips them.</summary>
internal sealed class Stencil
{
    /// <summary>
    /// Move always starts from laid, so repeated moves replace each other instead of adding up.
    /// </summary>
    private Sheet sheet = Sheet.Screen, laid = Sheet.Screen;
    private float brightness = 1;
    /// <summary>
    /// Compared with positions after the sheet has placed them, unlike Fill and Hollow.
    /// </summary>
    private Area clip = Area.Everywhere;

    public InkBuffer Ink { get; } = new();
    public float Alpha { get; private set; } = 1;

    /// <summary>Only this share of the area is drawn.</summary>
    public (Fill Kind, float Share, Area Area) Fill { get; set; }

    /// <summary>An area that is not drawn, because something else will cover it.</summary>
    public Area Hollow { get; set; }

    /// <summary>
    /// Resets Fill but leaves Hollow as it is.
    /// </summary>
    public void Lay(in Sheet on, in Area within, float opacity, float light)
    {
        sheet = laid = on;
        brightness = light;
        clip = within;
        Alpha = opacity;
        Fill = default;
    }

    /// <summary>Relative to the sheet of the last Lay.</summary>
    public void Move(Vector2 origin, float radians, Vector2 scale)
        => sheet = laid.Below(new(origin, 0), Quaternion.CreateFromAxisAngle(Vector3.UnitZ, radians), new(scale, 1));

    /// <summary>Uses the panels' shader as if deep inside a panel, so that no edge is smoothed.</summary>
    public void Triangle(Vector2 a, Vector2 b, Vector2 c, Color atA, Color atB, Color atC)
    {
        if (Alpha > 0)
            Add([Solid(a, atA), Solid(b, atB), Solid(c, atC)], InkShader.Panels, false);
    }

    /// <summary>`inner` is the share of the quad's height, around its middle, that the gradient runs over.</summary>
    public void Draw(Vector2 min, Vector2 max, Vector2 uvMin, Vector2 uvMax, Color top, Color bottom, Vector4 ink, uint texture,
        float inner = 1)
    {
        if (Alpha <= 0 || top.A <= 0 && bottom.A <= 0)
            return;
        // Stretches the colours beyond the ends, so that the given ones are reached at the inner
        // part's borders. With inner 0.5 and colours 1 and 0, the ends become 1.5 and -0.5, which
        // gives 0 at a quarter of the height and 1 at three quarters. Inner must be above 0.
        Vector4 up = Tone(top), down = Tone(bottom), beyond = (up - down) * (1 / inner - 1) / 2;
        (up, down) = (up + beyond, down - beyond);
        // Runs around the quad from the lower left. AddAround and Corner rely on this order.
        ReadOnlySpan<InkVertex> corners =
        [
            new() { Position = new(min.X, min.Y, 0), Uv = uvMin, Color = down, Ink = ink },
            new() { Position = new(max.X, min.Y, 0), Uv = new(uvMax.X, uvMin.Y), Color = down, Ink = ink },
            new() { Position = new(max.X, max.Y, 0), Uv = uvMax, Color = up, Ink = ink },
            new() { Position = new(min.X, max.Y, 0), Uv = new(uvMin.X, uvMax.Y), Color = up, Ink = ink },
        ];
        if (!Hollow.IsEmpty)
            AddAround(corners, texture);
        else
            Add(corners, texture, false);
        // The first pass drew only the right half of the clock; this adds the left.
        if (Fill.Kind == Stage.Fill.Clock)
            Add(corners, texture, true);
    }

    /// <summary>Four strips around the hollow.</summary>
    private void AddAround(ReadOnlySpan<InkVertex> quad, uint texture)
    {
        var min = new Vector2(quad[0].Position.X, quad[0].Position.Y);
        var size = new Vector2(quad[2].Position.X, quad[2].Position.Y) - min;
        // The hollow's borders as shares of the quad. For a quad from 0 to 100 and a hollow from
        // 20 to 60, they are 0.2 and 0.6. Clamping lets a hollow that lies wholly outside leave
        // the full quad to the strips.
        var low = Vector2.Clamp((Hollow.Min - min) / size, Vector2.Zero, Vector2.One);
        var high = Vector2.Clamp((Hollow.Max - min) / size, low, Vector2.One);
        // The lower and upper strips take the full width and the side strips only the height
        // between them, so none overlap and transparent colours are not laid on twice.
        AddPart(quad, Vector2.Zero, new(1, low.Y), texture);
        AddPart(quad, new(0, high.Y), Vector2.One, texture);
        AddPart(quad, new(0, low.Y), new(low.X, high.Y), texture);
        AddPart(quad, new(high.X, low.Y), new(1, high.Y), texture);
    }

    private void AddPart(ReadOnlySpan<InkVertex> quad, Vector2 low, Vector2 high, uint texture)
    {
        // A strip has no size where the hollow reaches the quad's border.
        if (high.X > low.X && high.Y > low.Y)
        {
            Add([Corner(quad, low.X, low.Y), Corner(quad, high.X, low.Y), Corner(quad, high.X, high.Y), Corner(quad, low.X, high.Y)],
                texture, false);
        }
    }

    /// <summary>
    /// Blends along the lower and upper edge, then between them, so that colours and texture run on
    /// across the strips.
    /// </summary>
    private static InkVertex Corner(ReadOnlySpan<InkVertex> quad, float x, float y)
        => InkVertex.Lerp(InkVertex.Lerp(quad[0], quad[1], x), InkVertex.Lerp(quad[3], quad[2], x), y);

    /// <summary>A radial fill is drawn in two halves, because clipping yields only convex shapes.</summary>
    private void Add(ReadOnlySpan<InkVertex> quad, uint texture, bool leftHalf)
    {
        // The polygon works directly on this memory, so the loop below moves its corners by
        // writing to room. It needs the full Most because cuts can add corners.
        Span<InkVertex> room = stackalloc InkVertex[Polygon.Most];
        quad.CopyTo(room);
        var polygon = new Polygon(room, quad.Length);
        // Must come before the sheet is applied, since Fill.Area is in the shape's own
        // coordinates.
        CutFill(ref polygon, leftHalf);
        for (var i = 0; i < polygon.Count; i++)
            room[i].Position = sheet.At(new(room[i].Position.X, room[i].Position.Y));
        if (clip != Area.Everywhere)
            polygon.Cut(clip);
        Ink.Add(polygon, texture);
    }

    private void CutFill(ref Polygon polygon, bool leftHalf)
    {
        var area = Fill.Area;
        // Cut keeps points whose product with the normal is at least the limit, so an upper limit
        // needs both negated: for an area from 0 to 200 and a share of 0.25, -x >= -50 keeps x <=
        // 50.
        if (Fill.Kind == Stage.Fill.Right)
            polygon.Cut(-Vector2.UnitX, -(area.Min.X + area.Width * Fill.Share));
        if (Fill.Kind == Stage.Fill.Up)
            polygon.Cut(-Vector2.UnitY, -(area.Min.Y + area.Height * Fill.Share));
        if (Fill.Kind != Stage.Fill.Clock)
            return;
        // The edge's angle, clockwise from the top. A share of 0.75 gives a quarter turn, and the
        // normal below becomes (0, -1): the right half keeps only what lies under the centre.
        var hand = (1 - Fill.Share) * MathF.Tau;
        var side = leftHalf ? -Vector2.UnitX : Vector2.UnitX;
        polygon.Cut(side, Vector2.Dot(side, area.Center));
        var after = new Vector2(MathF.Cos(hand), -MathF.Sin(hand));
        // From half a turn on, nothing of the right half remains. Until then the left half stays
        // whole, and only beyond it is the left half cut by the edge.
        if (!leftHalf && hand >= MathF.PI)
            polygon.Clear();
        else if (!leftHalf || hand > MathF.PI)
            polygon.Cut(after, Vector2.Dot(after, area.Center));
    }

    /// <summary>
    /// With uv left at 0, the panel shader finds a depth of 9 against a softness of 1, so coverage
    /// is full everywhere.
    /// </summary>
    private InkVertex Solid(Vector2 at, Color color) => new() { Position = new(at, 0), Color = Tone(color), Ink = new(9, 9, 0, 1) };

    /// <summary>
    /// Light scales only the colour and opacity only the alpha, so colours are not premultiplied.
    /// </summary>
    private Vector4 Tone(Color color) => new(color.R * brightness, color.G * brightness, color.B * brightness, color.A * Alpha);
}
