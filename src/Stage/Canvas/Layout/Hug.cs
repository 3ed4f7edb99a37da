/*
 * Adds only the difference between wished and current size to SizeDelta, which leaves the share
 * that comes from the anchors as it is.
 */
using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>Sizes its rectangle to its content's preferred size.</summary>
public sealed class Hug : Behaviour
{
    public bool Width { get; set; } = true;
    public bool Height { get; set; } = true;

    internal void TakeSize()
    {
        if (Object.Get<Rect>() is not { } rect)
            return;
        var grow = SizeWish.Of(rect) - rect.Size;
        rect.SizeDelta += new Vector2(Width ? grow.X : 0, Height ? grow.Y : 0);
    }
}
