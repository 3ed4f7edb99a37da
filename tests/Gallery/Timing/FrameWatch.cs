using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>Runs the whole game as its program does, in real time and with its threads, and times the frames of a script's acts.</summary>
internal sealed class FrameWatch(Show show)
{
    public const int FirstUseAim = 50, FrameAim = 33;

    private readonly List<(string Act, FrameCost Cost)> frames = [];
    private FrameCost last;

    /// <summary>What the coming frames are counted under. Null, as behind a loading screen, counts none.</summary>
    public string? Act { get; set; }

    public List<FrameCost> FramesOf(string act) => [.. frames.Where(frame => frame.Act == act).Select(frame => frame.Cost)];

    /// <summary>Boots into the menu of the tier, and quits at the end of the script.</summary>
    public void Play(int tier, IEnumerable<Wait> script)
    {
        Show.Clock.FrameCap = 0;
        show.AfterFrame += Note;
        AppScenes.Register(new StartOptions { Tier = tier, Quality = Show.Quality.Level });
        show.Run(() =>
        {
            SceneManagerHelper.Load(SceneName.GDPRScene, SceneLoadMode.Single);
            CodeWarmup.BeginAfterBoot();
            Show.Routines.StartGlobal(Walk(script));
        });
    }

    /// <summary>
    /// Prints the slowest frame of all, below it every other act that missed the aim, and last the frame that kept the main thread
    /// busiest, which on a busy machine is another one.
    /// </summary>
    public void PrintSlowest(string name)
    {
        var acts = frames.OrderByDescending(frame => frame.Cost.Wall).DistinctBy(frame => frame.Act).ToList();
        var missed = frames.Count(frame => frame.Cost.Wall > FirstUseAim);
        acts[0].Cost.Print(name, FirstUseAim, $": {acts[0].Act}; {missed} of {frames.Count} frames above the aim");
        foreach (var (act, cost) in acts.Skip(1).Where(frame => frame.Cost.Wall > FirstUseAim))
            cost.Print($"    {act}", FirstUseAim);
        var busiest = frames.MaxBy(frame => frame.Cost.Main);
        var busy = frames.Count(frame => frame.Cost.Main > FirstUseAim);
        busiest.Cost.Print("    busiest main thread", FirstUseAim, $": {busiest.Act}; {busy} frames above the aim");
    }

    private static IEnumerable<Wait> Walk(IEnumerable<Wait> script)
    {
        try
        {
            yield return Wait.Until(() => MenuPage.IsMenuOpen);
            Show.Clock.FrameCap = 0;
            foreach (var wait in script)
                yield return wait;
        }
        finally
        {
            Show.Life.Quit();
        }
    }

    private void Note()
    {
        var now = FrameCost.Now;
        if (Act is not null)
            frames.Add((Act, now - last));
        last = now;
    }
}
