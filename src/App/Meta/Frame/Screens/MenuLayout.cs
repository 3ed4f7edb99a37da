using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// The lengths that all screens share, in canvas units.
public static class MenuLayout
{
    /// The least size of a page. Every window has room for it.
    public const float PageWidth = 1920, PageHeight = 1080;
    public const float Margin = 48, Gap = 24, TopBarHeight = 120;

    /// A page that grows with its window reaches into the corners up to 21:9 and 4:3; beyond that they would be too far apart.
    public static readonly Vector2 LargestPage = new(2600, 1440);
}

/// Keeps its rectangle, which is pinned to the middle of the window, as large as the window but not larger than `largest`.
internal sealed class GrowingPage(Vector2 largest) : LayoutBehaviour
{
    public override void RefreshLayout()
    {
        var rect = Object.Get<Rect>()!;
        rect.SizeDelta = Vector2.Min(rect.RootCanvas!.Size, largest);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        RefreshLayout();
    }
}

/// Fills the parent's rectangle with content that is laid out for one height, and enlarges it where the parent is higher.
internal sealed class EnlargedRoom(float height) : LayoutBehaviour
{
    public override void RefreshLayout()
    {
        var rect = Object.Get<Rect>()!;
        var room = rect.Parent!.Size;
        var scale = room.Y / height;
        Object.LocalScale = new Vector3(scale);
        rect.SizeDelta = room / scale;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        RefreshLayout();
    }
}

/// The sorting orders of the menu's canvases. Dialogs and celebrations lie above them, on the canvas of windows.
public static class MenuLayers
{
    public const int MainMenu = 0, Screens = 30, Drawer = 35, TopBar = 40;

    /// What flies to a counter passes over dialogs.
    public const int Flights = 140;
}
