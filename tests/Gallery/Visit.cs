using System.Diagnostics;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// Opens a page and either stays, or takes a picture and leaves.
internal sealed class Visit(GalleryOptions options)
{
    private const double Step = 1 / 60.0;

    /// Until the ground is painted.
    private const int MostFramesToOpen = 600;

    public int Walk(Show show)
    {
        Pages.Open(options.Page);
        show.Run();
        return 0;
    }

    /// At a fixed step: the same picture every time.
    public int Photograph(Show show, Window window)
    {
        Pages.Open(options.Page);
        for (var i = 0; i < MostFramesToOpen && !Pages.IsReady; i++)
            show.Frame(Step);
        Pages.Begin();
        for (var time = 0.0; time < options.Seconds - Step; time += Step)
            show.Frame(Step);
        if (options.Measure > 0)
            Console.WriteLine($"median {Median(show):F1} ms a frame");
        window.SavePicture(Path.GetFullPath(options.Picture!));
        show.Frame(Step);
        return 0;
    }

    private double Median(Show show)
    {
        var times = new double[options.Measure];
        for (var i = 0; i < times.Length; i++)
        {
            var began = Stopwatch.GetTimestamp();
            show.Frame(Step);
            times[i] = Stopwatch.GetElapsedTime(began).TotalMilliseconds;
        }
        Array.Sort(times);
        return times[times.Length / 2];
    }
}
