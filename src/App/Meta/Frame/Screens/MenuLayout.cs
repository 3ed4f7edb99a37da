namespace Cairnfall.App.Meta.Screens;

/// The lengths that all screens share, in canvas units.
public static class MenuLayout
{
    /// Of the page, which is centred in the window: a wider or higher window only shows more backdrop.
    public const float PageWidth = 1920, PageHeight = 1080;
    public const float Margin = 48, Gap = 24, TopBarHeight = 120;
}

/// The sorting orders of the menu's canvases. Dialogs and celebrations lie above them, on the canvas of windows.
public static class MenuLayers
{
    public const int MainMenu = 0, Screens = 30, Drawer = 35, TopBar = 40;

    /// What flies to a counter passes over dialogs.
    public const int Flights = 140;
}
