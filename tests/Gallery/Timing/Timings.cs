/*
 * Chooses one measurement by the value of --time and runs it to its end.
 */
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>The measurements of --time, which the scripts in bench run.</summary>
internal static class Timings
{
    public static void Run(GalleryOptions options, Show show, DesktopWindow window)
    {
        // The switch only builds the chosen object and takes its Run method. An unknown value, or
        // an unknown page for "screen", throws here, before anything is timed.
        Action run = options.Time switch
        {
            "fights" => new FightTimes(options, show, window).Run,
            "screen" => new ScreenTimes(show, window, MenuPages.All.FirstOrDefault(page => page.Name == options.Page)
                ?? throw new FormatException($"The menu has no page {options.Page}.")).Run,
            "parade" => new Parade(options, show).Run,
            "hour" => new Hour(options, show).Run,
            _ => throw new FormatException($"--time takes fights, screen, parade or hour, not {options.Time}."),
        };
        run();
    }
}
