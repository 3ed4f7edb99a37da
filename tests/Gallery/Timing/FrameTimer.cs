using System.Diagnostics;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>Draws frames at a fixed step and prints their cost. On a busy machine the processor's time says more than the clock.</summary>
internal static class FrameTimer
{
    public static void Measure(Show show, GalleryOptions options, string name, double step)
    {
        var times = new double[options.Measure];
        var used = Environment.CpuUsage.TotalTime;
        var memory = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < times.Length; i++)
        {
            var began = Stopwatch.GetTimestamp();
            show.Frame(step);
            times[i] = Stopwatch.GetElapsedTime(began).TotalMilliseconds;
        }
        var bytes = GC.GetAllocatedBytesForCurrentThread() - memory;
        var cpu = (Environment.CpuUsage.TotalTime - used).TotalMilliseconds;
        Array.Sort(times);
        Console.WriteLine($"{name} {options.Quality} {options.Width}x{options.Height}: {times[times.Length / 2]:F1} ms a frame, "
            + $"{times[0]:F1} at best, {cpu / times.Length:F1} ms of all cores, {bytes} bytes allocated in all");
    }
}
