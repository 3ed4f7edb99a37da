using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>Photographs many pages into one folder, each in a new show and window. Prints each page's name, then its errors.</summary>
internal static class Album
{
    /// <summary>False when a page of the menu was not reached.</summary>
    public static bool Fill(GalleryOptions options, string folder)
    {
        Directory.CreateDirectory(folder);
        using var display = new Display();
        var isWhole = true;
        foreach (var page in Pages.Names.Where(options.IsInAlbum))
        {
            Console.WriteLine(page);
            var one = options with { Page = page, Picture = Path.Combine(folder, $"{page}.png") };
            using var show = new Show();
            using var window = new DesktopWindow(show, one.Window);
            Show.Quality.Level = options.Quality;
            Show.Device.IsDevelopment = true;
            isWhole &= new Visit(one).Photograph(show, window) == 0;
        }
        return isWhole;
    }
}
