using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>The lengths that all screens share, in canvas units.</summary>
public static class MenuLayout
{
    /// <summary>The least size of a page. Every window has room for it.</summary>
    public const float PageWidth = 1920, PageHeight = 1080;
    public const float Margin = 48, Gap = 24, TopBarHeight = 120;

    /// <summary>A growing page reaches into the window's corners up to 21:9 and 4:3; beyond that they would be too far apart.</summary>
    public static readonly Vector2 LargestPage = new(2600, 1440);
}

/// <summary>Keeps its rectangle, pinned to the window's middle, as large as the window but not larger than `largest`.</summary>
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

/// <summary>Fills the parent's rectangle with content laid out for one height, and enlarges it where the parent is higher.</summary>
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

/// <summary>The sorting orders of the menu's canvases. Dialogs and celebrations lie above them, on the canvas of windows.</summary>
public static class MenuLayers
{
    public const int MainMenu = 0, Screens = 30, Drawer = 35, TopBar = 40;

    /// <summary>What flies to a counter passes over dialogs.</summary>
    public const int Flights = 140;
}
