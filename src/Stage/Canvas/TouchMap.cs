using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>The graphics of all canvases in drawing order, for hit tests.</summary>
public readonly struct TouchMap
{
    private readonly List<Placed> placed;

    internal TouchMap(List<Placed> placed) => this.placed = placed;

    public int Count => placed.Count;

    /// <summary>Null for a graphic that lets touches through.</summary>
    public Graphic? this[int index] => placed[index].Touchable ? placed[index].Graphic : null;

    /// <summary>The topmost graphic that catches touches at the point. Graphics on or below `through` count as not there.</summary>
    public Graphic? FindAt(Vector2 screenPoint, SceneObject? through = null)
    {
        for (var i = placed.Count - 1; i >= 0; i--)
        {
            var item = placed[i];
            if (item.Touchable && item.Clip.Contains(screenPoint)
                && item.Sheet.Find(screenPoint) is { } point && item.Graphic.Rect.Area.Contains(point)
                && (through is null || !Controls.IsAtOrAbove(through, item.Graphic.Object)))
                return item.Graphic;
        }
        return null;
    }

    /// <summary>Whether a touch at the point lands on this object or on something below it.</summary>
    public bool Hits(SceneObject target, Vector2 screenPoint, SceneObject? through = null)
        => Controls.IsAtOrAbove(target, FindAt(screenPoint, through)?.Object);
}
