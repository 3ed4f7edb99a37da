using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>A thin, draggable bar along a scroll view's right or lower side that shows which part of the content is in view.</summary>
public sealed class ScrollThumb(ScrollView view) : Graphic
{
    private const float Thickness = 8, Inset = 6, Ends = 20, Shortest = 48;

    /// <summary>How far beside the bar the mouse still grabs it.</summary>
    private const float Reach = 12;

    private Vector2 Along => view.Vertical ? Vector2.UnitY : Vector2.UnitX;
    private float Way => Vector2.Dot(Rect.Size, Along) - 2 * Ends;
    private float Share => Vector2.Dot(Rect.Size, Along) / MathF.Max(1, Vector2.Dot(view.Content.Size, Along));
    private float Length => MathF.Max(Shortest, Way * Share);
    private bool IsNeeded => Share <= 0.99f;

    /// <summary>How far the content moves for each unit that the bar is dragged.</summary>
    internal float Leverage => Vector2.Dot(view.Content.Size - Rect.Size, Along) / (Way - Length);

    internal bool IsAt(Vector2 screenPoint)
        => IsNeeded && Rect.ToLocal(screenPoint) is { } point && BarIn(Rect.Area).Grow(Reach).Contains(point);

    protected internal override void Draw(Brush brush, Area area)
    {
        if (IsNeeded)
            brush.Panel(BarIn(area), Thickness, Palette.Pale.WithAlpha(0.5f * Alpha));
    }

    private Area BarIn(Area area)
    {
        var start = Ends + (Way - Length) * Vector2.Dot(view.NormalizedPosition, Along);
        var corner = area.Min + (view.Vertical ? new Vector2(area.Width - Inset - Thickness, start) : new Vector2(start, Inset));
        return new Area(corner, corner + (view.Vertical ? new Vector2(Thickness, Length) : new Vector2(Length, Thickness)));
    }
}
