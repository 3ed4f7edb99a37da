using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>
/// Lets the robot play the whole game, matches and menus, for an hour of the game's time at a fixed step, and prints the memory of
/// the process and the number of errors in the log. Only one frame in --every is drawn.
/// </summary>
internal sealed class Hour(GalleryOptions options, Show show)
{
    private const int FramesPerSecond = 30, Minutes = 60, Settled = 10, PrintEvery = 5;

    /// <summary>In megabytes: the most, and the growth allowed from the second ten minutes to the last. The first are warm-up.</summary>
    private const int Aim = 500, Flat = 25;

    private int matches, errors;
    private bool wasInMatch;

    public void Run()
    {
        Show.Log.Noticed += notice => errors += notice.Kind is NoticeKind.Error or NoticeKind.Exception ? 1 : 0;
        AppScenes.Register(StartOptions.Read("--robot", "--tier", "6"));
        SceneManagerHelper.Load(SceneName.GDPRScene, SceneLoadMode.Single);
        CodeWarmup.BeginAfterBoot();
        var peaks = Enumerable.Range(1, Minutes).Select(PlayMinute).ToList();
        Console.WriteLine($"memory-by-ten-minutes {string.Join(' ', peaks.Chunk(Settled).Select(part => part.Max()))} MB");
        Console.WriteLine($"memory {peaks.Max()} MB {Aim}");
        Console.WriteLine($"memory-growth {peaks[^Settled..].Max() - peaks[Settled..(2 * Settled)].Max()} MB {Flat}");
        Console.WriteLine($"errors {errors}");
    }

    /// <summary>Returns the most resident memory of its seconds, in megabytes.</summary>
    private long PlayMinute(int minute)
    {
        var peak = Enumerable.Range(0, 60).Max(_ => PlaySecond());
        if (minute % PrintEvery == 0)
        {
            var heap = GC.GetGCMemoryInfo();
            Console.WriteLine($"minute-{minute} {peak} MB {Aim} (managed: {heap.HeapSizeBytes - heap.FragmentedBytes >> 20} MB in use, "
                + $"{heap.TotalCommittedBytes >> 20} MB held; {matches} matches begun)");
        }
        return peak;
    }

    private long PlaySecond()
    {
        for (var frame = 0; frame < FramesPerSecond; frame++)
        {
            show.SkipsDrawing = Show.Clock.FrameCount % options.Every != 0;
            show.Frame(1.0 / FramesPerSecond);
            matches += KelSimulation.GameExist && !wasInMatch ? 1 : 0;
            wasInMatch = KelSimulation.GameExist;
        }
        return Environment.WorkingSet >> 20;
    }
}
