using System.Diagnostics;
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
    private const double FirstLook = 3, Look = 1.5;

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
            Get<App.Shell.WindowModel>().GetTop()?.BackButton?.ForceClick();
            yield return Wait.RealSeconds(0.5);
            Get<App.Shell.WindowModel>().GetTop()?.BackButton?.ForceClick();
            yield return Wait.RealSeconds(0.5);
        }
        Show.Life.Quit();
    }

    private IEnumerable<Wait> Time(string button)
    {
        var frames = new List<double>();
        var clock = Stopwatch.StartNew();
        double began = 0, complete = 0;
        Press(button)();
        var mine = Probe.Cpu; //PROBE
        var trace = $"  press {clock.Elapsed.TotalMilliseconds:F0} at {Stopwatch.GetTimestamp() / 1e9:F3}: "; //PROBE
        while (clock.Elapsed.TotalSeconds < Look || window.MissingStills > 0)
        {
            var wasMissing = window.MissingStills > 0;
            yield return Wait.EndOfFrame;
            var now = clock.Elapsed.TotalMilliseconds;
            frames.Add(now - began);
            if (frames.Count < 16) trace += $" {Probe.Cpu - mine:F0}/{window.MissingStills}"; mine = Probe.Cpu; //PROBE
            began = now;
            if (wasMissing || frames.Count == 1)
                complete = now;
        }
        Console.WriteLine($"{button}: opens in {frames[0]:F0} ms, slowest frame after that {frames.Skip(1).Max():F0} ms, "
            + $"last still after {complete:F0} ms");
        Console.WriteLine(trace); //PROBE
    }
}
static class Probe { [System.Runtime.InteropServices.DllImport("libc")] static extern int clock_gettime(int id, long[] t); public static double Cpu { get { var t = new long[2]; _ = clock_gettime(3, t); return t[0] * 1e3 + t[1] / 1e6; } } } //PROBE
