using System.Numerics;

namespace Cairnfall.Stage;

/// A thin bar along a scroll view's right or lower side that shows which part of the content is in view.
public sealed class ScrollThumb(ScrollView view) : Graphic
{
    private const float Thickness = 8, Inset = 6, Ends = 20, Shortest = 48;

    protected internal override void Draw(Brush brush, Area area)
    {
        var along = view.Vertical ? Vector2.UnitY : Vector2.UnitX;
        var share = Vector2.Dot(area.Size, along) / MathF.Max(1, Vector2.Dot(view.Content.Size, along));
        if (share > 0.99f)
            return;
        var way = Vector2.Dot(area.Size, along) - 2 * Ends;
        var length = MathF.Max(Shortest, way * share);
        var start = Ends + (way - length) * Vector2.Dot(view.NormalizedPosition, along);
        var corner = area.Min + (view.Vertical ? new Vector2(area.Width - Inset - Thickness, start) : new Vector2(start, Inset));
        var size = view.Vertical ? new Vector2(Thickness, length) : new Vector2(length, Thickness);
        brush.Panel(new Area(corner, corner + size), Thickness, Palette.Pale.WithAlpha(0.5f * Alpha));
    }
}
