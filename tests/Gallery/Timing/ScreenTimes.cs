using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>Times one menu page in a new process: the slowest frame after its last step, which opens it, then those at rest.</summary>
internal sealed class ScreenTimes(Show show, DesktopWindow window, MenuPage page)
{
    /// <summary>In seconds: a short look at the main menu, the time for one step, for the opening, and for the frames at rest.</summary>
    private const double FirstLook = 2, Step = 0.7, Opening = 2.5, Rest = 1;

    private readonly FrameWatch watch = new(show);

    public void Run()
    {
        watch.Play(page.Tier, Script());
        watch.PrintSlowest($"first-{page.Name}");
        FrameCost.Median(watch.FramesOf("at rest")).Print($"frame-{page.Name}", FrameWatch.FrameAim);
    }

    private IEnumerable<Wait> Script()
    {
        watch.Act = page.Steps.Length == 0 ? "main menu" : null;
        yield return Wait.RealSeconds(FirstLook);
        foreach (var step in page.Steps)
        {
            yield return Wait.RealSeconds(Step);
            watch.Act = step == page.Steps[^1] ? "opening" : null;
            step();
        }
        yield return Wait.RealSeconds(Opening);
        yield return Wait.Until(() => window.MissingStills == 0);
        watch.Act = "at rest";
        yield return Wait.RealSeconds(Rest);
    }
}
