using System.Diagnostics;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.Gallery.MenuPage;

namespace Cairnfall.Gallery;

/// Opens each screen for the first time, in real time and with the worker thread as in the game, and prints how long it took.
/// The save has 300 items, half of them the first hero's.
internal sealed class Openings(Show show, DesktopWindow window)
{
    public const string Page = "openings";

    /// How long the main menu is looked at first, and each screen after its press.
    private const double FirstLook = 6, Look = 1.5;

    private static readonly string[] buttons = ["Items", "WeaponSlot", "Heroes", "Details", "Shop", "Camp", "Play", "Pass", "Quests"];

    public int Run()
    {
        CodeWarmup.Begin().Wait();
        var page = new MenuPage(Page, Tier: 8, () => HeroPages.Find(200), () => HeroPages.Find(100, HeroId.Hunter));
        show.Run(() =>
        {
            page.Build();
            Show.Routines.StartGlobal(Walk(page));
        });
        return 0;
    }

    private IEnumerable<Wait> Walk(MenuPage page)
    {
        yield return Wait.Until(() => page.IsReady);
        yield return Wait.RealSeconds(FirstLook);
        foreach (var button in buttons)
        {
            yield return Wait.EndOfFrame;
            foreach (var wait in Time(button))
                yield return wait;
            while (Get<WindowModel>().GetTop()?.BackButton is { } back)
            {
                back.ForceClick();
                yield return Wait.RealSeconds(0.5);
            }
        }
        Show.Life.Quit();
    }

    private IEnumerable<Wait> Time(string button)
    {
        var frames = new List<double>();
        var clock = Stopwatch.StartNew();
        var used = Environment.CpuUsage.TotalTime;
        double began = 0, complete = 0, cores = 0;
        Press(button)();
        while (clock.Elapsed.TotalSeconds < Look || window.MissingStills > 0)
        {
            var wasMissing = window.MissingStills > 0;
            yield return Wait.EndOfFrame;
            var now = clock.Elapsed.TotalMilliseconds;
            frames.Add(now - began);
            began = now;
            if (frames.Count == 1)
                cores = (Environment.CpuUsage.TotalTime - used).TotalMilliseconds;
            if (wasMissing || frames.Count == 1)
                complete = now;
        }
        Console.WriteLine($"{button}: opens in {frames[0]:F0} ms, {cores:F0} ms of all cores; "
            + $"slowest frame after that {frames.Skip(1).DefaultIfEmpty().Max():F0} ms, last still after {complete:F0} ms");
    }
}
