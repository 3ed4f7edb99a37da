using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>
/// Measures streaming with the real worker thread: modules of every look appear ahead of the camera, one after the other. Prints
/// the slowest frame after each, beside the median frame, and quits. On a busy machine only the main thread's own time counts.
/// </summary>
internal sealed class StreamingPage : Behaviour
{
    /// <summary>Frames for each module, and before the first.</summary>
    private const int Span = 45;

    private static readonly string[] Modules =
        ["bridge-planks", "std-potters-hill", "bridge-roots", "std-grave-song", "bridge-arches", "std-ember-pit", "std-saw-lane"];

    private readonly List<FrameCost> times = [];
    private FrameCost last = FrameCost.Now;
    private SceneObject? module;

    public static void Build()
    {
        PlacesPage.Along = 18;
        PlacesPage.Build("modules/start-landing");
        new SceneObject("Streaming").Add<StreamingPage>();
    }

    protected override void OnUpdate()
    {
        var now = FrameCost.Now;
        times.Add(now - last);
        last = now;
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
            var median = FrameCost.Median(frames);
            Console.WriteLine($"{name}: the slowest frame took {frames.Max(frame => frame.Wall) / median.Wall:F1} times "
                + $"{median.Wall:F1} ms, "
                + $"of the main thread {frames.Max(frame => frame.Main):F1} ms after {median.Main:F1}");
        }
        Show.Life.Quit();
    }
}
