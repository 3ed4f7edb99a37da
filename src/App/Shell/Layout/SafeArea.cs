using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// Lays itself out again whenever the window or what covers it changes.
public abstract class LayoutBehaviour : Behaviour
{
    private Vector2 size;

    public abstract void RefreshLayout();

    protected override void OnEnabled() => KelSafeArea.OnUpdate += RefreshAndApplyChanges;
    protected override void OnDisabled() => KelSafeArea.OnUpdate -= RefreshAndApplyChanges;

    protected override void OnLateUpdate()
    {
        if (size != Show.Canvases.ScreenSize)
            RefreshAndApplyChanges();
    }

    private void RefreshAndApplyChanges()
    {
        RefreshLayout();
        size = Show.Canvases.ScreenSize;
    }
}

/// Keeps its rectangle where nothing covers it, except on the sides that it ignores.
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
