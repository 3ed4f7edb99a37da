using System.Diagnostics;
using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// Measures streaming with the real worker thread: modules of every look appear ahead of the camera, one after the other. Prints
/// the slowest frame after each, beside the median frame, and quits.
internal sealed class StreamingPage : Behaviour
{
    /// Frames for each module, and before the first.
    private const int Span = 45;

    private static readonly string[] Modules =
        ["bridge-planks", "std-potters-hill", "bridge-roots", "std-grave-song", "bridge-arches", "std-ember-pit", "std-saw-lane"];

    private readonly List<double> times = [];
    private long last = Stopwatch.GetTimestamp();
    private SceneObject? module;

    public static void Build()
    {
        PlacesPage.Along = 18;
        PlacesPage.Build("modules/start-landing");
        new SceneObject("Streaming").Add<StreamingPage>();
    }

    protected override void OnUpdate()
    {
        times.Add(Stopwatch.GetElapsedTime(last).TotalMilliseconds);
        last = Stopwatch.GetTimestamp();
        if (times.Count % Span != 0)
            return;
        if (times.Count > Modules.Length * Span)
        {
            Report();
            return;
        }
        module?.Destroy();
        module = ModuleScenery.Build($"modules/{Modules[times.Count / Span - 1]} 22 0 Sea 0 -1 - -");
        module.Position = new Vector3(0, 0, 22);
    }

    private void Report()
    {
        foreach (var (name, frames) in Modules.Zip(times.Skip(Span).Chunk(Span)))
        {
            var median = frames.Order().ElementAt(Span / 2);
            Console.WriteLine($"{name}: frame {Array.IndexOf(frames, frames.Max())} took {frames.Max() / median:F1} times {median:F1} ms");
        }
        Show.Life.Quit();
    }
}
