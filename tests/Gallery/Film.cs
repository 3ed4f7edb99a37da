using Cairnfall.App.MatchUi;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>
/// Films a match that the robot plays at a fixed step, keeping one frame of many. Only those are drawn, so a whole match is quick
/// even without a graphics card. At sizes other than 16:9 the interface moves between two pictures.
/// </summary>
internal sealed class Film(GalleryOptions options, Show show, DesktopWindow window)
{
    private const double Step = 1 / 60.0;

    /// <summary>In frames: how long the end window takes to stand still.</summary>
    private const int Ending = 120;

    /// <summary>Canvases need one frame at the right screen size before their layout is correct.</summary>
    private const int DrawnBefore = 1;

    /// <summary>In frames: until shaders, meshes and stills are made.</summary>
    private const int DrawnBeforeMeasuring = 40;

    private int taken;

    /// <summary>False when the match came to no end.</summary>
    public bool Shoot()
    {
        Directory.CreateDirectory(options.Film!);
        SimulationAssets.BeginLoading();
        SimulationAssets.FinishLoading();
        var start = StartOptions.Read(options.Match);
        if (options.Partner is { } partner)
            _ = new SecondPlayer { Hero = partner, Level = start.Level ?? 1, HeadStart = options.HeadStart };
        AppScenes.Register(start with { Quality = options.Quality });
        SceneManagerHelper.Load(SceneName.GDPRScene, SceneLoadMode.Single);
        if (options.Measure > 0)
            return Measure();
        while (taken < options.Until && Show.Scenes.Find<BackToMenuButtonView>() is null)
            Take();
        if (taken == options.Until)
            return false;
        for (var left = Ending; left > 0; left--)
            Take(isLast: left == 1, isDrawn: left == 1 + DrawnBefore);
        return true;
    }

    /// <summary>Times the match with its HUD from the first kept frame on, and keeps the picture after the last.</summary>
    private bool Measure()
    {
        while (taken < options.From)
            Take(isDrawn: options.From - taken <= DrawnBeforeMeasuring);
        FrameTimer.Measure(show, options, "match", Step);
        Take(isLast: true);
        return true;
    }

    private void Take(bool isLast = false, bool isDrawn = false)
    {
        taken++;
        var isKept = isLast || IsWanted(taken);
        show.Screen = isKept || isDrawn || IsWanted(taken + DrawnBefore) ? window : null;
        show.Frame(Step);
        // Time stands still meanwhile, so that the film does not depend on the speed of the machine.
        while (show.Screen is not null && window.MissingStills > 0)
            show.Frame(0);
        if (!isKept)
            return;
        window.SavePicture(Path.GetFullPath(Path.Combine(options.Film!, $"{taken:D5}.png")));
        show.Frame(0);
    }

    private bool IsWanted(int frame) => frame >= options.From && frame % options.Every == 0;
}
