using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

public static class UIVisibilityExtension
{
    /// <summary>Whether a point in screen pixels lies on the canvas.</summary>
    public static bool IsVisible(this Canvas canvas, Vector2 screenPosition) => canvas.Rect.ScreenArea.Contains(screenPosition);
}
