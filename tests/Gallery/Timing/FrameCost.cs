using System.Diagnostics;

namespace Cairnfall.Gallery;

/// <summary>
/// What a frame took, in milliseconds: by the clock, and of the main thread's processor time, the only one to trust on a busy machine.
/// </summary>
internal readonly record struct FrameCost(double Wall, double Main)
{
    private const string Statistics = "/proc/thread-self/schedstat", Load = "/proc/loadavg";

    /// <summary>Both clocks as they stand. Only Linux tells a thread's time.</summary>
    public static FrameCost Now => new(
        Stopwatch.GetElapsedTime(0).TotalMilliseconds, File.Exists(Statistics) ? long.Parse(FirstWord(Statistics)) / 1e6 : 0);

    public static FrameCost operator -(FrameCost end, FrameCost start) => new(end.Wall - start.Wall, end.Main - start.Main);

    public static FrameCost Median(IReadOnlyCollection<FrameCost> frames) => new(
        frames.Select(frame => frame.Wall).Order().ElementAt(frames.Count / 2),
        frames.Select(frame => frame.Main).Order().ElementAt(frames.Count / 2));

    /// <summary>A line like those of the benchmarks: name, value, unit, aim.</summary>
    public void Print(string name, int aim, string remark = "")
    {
        var load = File.Exists(Load) ? FirstWord(Load) : "unknown";
        Console.WriteLine($"{name} {Wall:F1} ms {aim} (main thread {Main:F1}, load {load}){remark}");
    }

    private static string FirstWord(string file) => File.ReadAllText(file).Split(' ')[0];
}
