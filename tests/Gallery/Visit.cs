using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>Opens pages, and either stays or takes a picture and leaves.</summary>
internal sealed class Visit(GalleryOptions options)
{
    private const double Step = 1 / 60.0;

    /// <summary>Until the ground is painted.</summary>
    private const int FramesToOpen = 5;

    /// <summary>The step of a menu page, which is long because every frame is drawn, and the most steps that its boot may take.</summary>
    private const double MenuStep = 0.1, BootFrames = 600;

    /// <summary>Until whatever the page has opened stands still.</summary>
    private const int FramesBeforePress = 60;

    private readonly MenuPage? menu = Array.Find(MenuPages.All, one => one.Name == options.Page);
    private int page;

    public int Walk(Show show)
    {
        Begin();
        if (menu is null)
            show.BeforeUpdate += ReadKeys;
        show.Run();
        return 0;
    }

    /// <summary>At a fixed step: the same picture every time.</summary>
    public int Photograph(Show show, DesktopWindow window)
    {
        Begin();
        for (var i = 0; i < BootFrames && menu is { IsReady: false }; i++)
            show.Frame(MenuStep);
        if (menu is { IsReady: false })
        {
            Console.Error.WriteLine($"The game did not reach the page {menu.Name}.");
            return 1;
        }
        if (options.Burst is not null)
        {
            TakeBurst(show, window);
            return 0;
        }
        var step = menu is null ? Step : MenuStep;
        for (var i = 0; i < options.Seconds / step; i++)
            show.Frame(step);
        if (menu is not null && window.MissingStills > 0)
            WaitForStills(show, window);
        for (var i = 0; i < FramesToOpen; i++)
            show.Frame(Step);
        if (options.Measure > 0)
            FrameTimer.Measure(show, options, options.Page, Step);
        if (options.Picture is not null)
            window.SavePicture(Path.GetFullPath(options.Picture));
        show.Frame(Step);
        return 0;
    }

    /// <summary>Shows how the page moves from its last step on.</summary>
    private void TakeBurst(Show show, DesktopWindow window)
    {
        Directory.CreateDirectory(options.Burst!);
        if (options.Press is { } button)
        {
            for (var i = 0; i < FramesBeforePress; i++)
                show.Frame(Step);
            MenuPage.Press(button)();
        }
        for (var frame = 1; frame <= options.Until; frame++)
        {
            if (frame >= options.From && frame % options.Every == 0)
                window.SavePicture(Path.GetFullPath(Path.Combine(options.Burst!, $"{frame:D4}.png")));
            show.Frame(Step);
        }
    }

    /// <summary>A frame draws only a few stills. The last step lets them fade in.</summary>
    private static void WaitForStills(Show show, DesktopWindow window)
    {
        for (var i = 0; i < BootFrames && window.MissingStills > 0; i++)
            show.Frame(Step / 10);
        show.Frame(MenuStep);
    }

    private void Begin()
    {
        if (menu is not null)
        {
            menu.Build();
            return;
        }
        page = Pages.Find(options.Page);
        Open();
    }

    private void Open()
    {
        foreach (var root in Show.Scenes.Active.Roots.ToArray())
            root.Destroy();
        Pages.All[page].Build();
    }

    /// <summary>Left and right turn the pages, 1 to 3 choose the quality, space stops the time.</summary>
    private void ReadKeys()
    {
        var keys = Show.Devices;
        var turn = (keys.WentDown(Key.Right) ? 1 : 0) - (keys.WentDown(Key.Left) ? 1 : 0);
        if (turn != 0)
        {
            page = (page + turn + Pages.All.Length) % Pages.All.Length;
            Open();
        }
        for (var level = 0; level < 3; level++)
        {
            if (keys.WentDown(Key.Digit1 + level))
                Show.Quality.Level = level;
        }
        if (keys.WentDown(Key.Space))
            Show.Clock.Scale = 1 - Show.Clock.Scale;
    }
}
