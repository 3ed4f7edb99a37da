using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Keeps its rectangle where nothing covers it, except on the sides that it ignores.</summary>
public sealed class SafeArea : LayoutBehaviour
{
    public bool IgnoreTop { get; init; }
    public bool IgnoreBottom { get; init; }
    public bool IgnoreLeft { get; init; }
    public bool IgnoreRight { get; init; }

    public override void RefreshLayout()
    {
        var (rect, safe, screen) = (Object.Get<Rect>()!, KelSafeArea.Rect, Show.Canvases.ScreenSize);
        var min = new Vector2(IgnoreLeft ? 0 : safe.Min.X, IgnoreBottom ? 0 : safe.Min.Y);
        var max = new Vector2(IgnoreRight ? screen.X : safe.Max.X, IgnoreTop ? screen.Y : safe.Max.Y);
        var scale = (rect.Canvas?.Size.X ?? screen.X) / screen.X;
        rect.AnchorMin = At.LowerLeft;
        rect.AnchorMax = At.UpperRight;
        rect.Pivot = At.UpperLeft;
        (rect.OffsetMin, rect.OffsetMax) = (min * scale, (max - screen) * scale);
    }
}
