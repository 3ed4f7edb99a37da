/*
 * Starts the game from its command line and turns the outcome into an exit code. Simulation assets
 * begin loading before the window is made and are finished after the first picture is shown;
 * scenes are registered before the loop loads one. The code is 0 for a normal end or printed help,
 * and 2 for output that failed or an exception caught below.
 */
using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.Engine;
using Cairnfall.Rooms;
using Cairnfall.Stage;

try
{
    var options = StartOptions.Read(args);
    if (options.WantsHelp)
        return Console.Out.TryWriteLine(StartOptions.Help) ? 0 : 2;
    options = DataFolder.Choose(options);
    SimulationAssets.BeginLoading();
    using var show = new Show(options.DataFolder);
    using var window = new DesktopWindow(show, new WindowOptions
    {
        Title = "Cairnfall",
        Width = options.Width,
        Height = options.Height,
        IsHidden = options.Picture is not null,
    });
    show.RunsMinimized = options.IsTogether;
    Show.Device.IsDevelopment = options.IsDevelopment;
    AppLog.IsPrinted = options.PrintsLog;
    Show.Quality.Level = options.Quality ?? (Show.Device.HasGraphicsCard ? 2 : 0);
    LoadingScreen.ShowFirstPicture(show);
    if (!options.IsMuted)
        Show.Sound.Open();
    if (options.Picture is { } picture)
        show.BeforeUpdate += () => Photograph(picture);
    SimulationAssets.FinishLoading();
    CodeWarmup.BeginAfterBoot();
    AppScenes.Register(options);
    if (options is { DataFolder: null, IsSaveSetAside: false })
        Console.Out.TryWriteLine("With these options nothing is saved (see --data in --help).");
    // Declared last, so disposed first: the host closes before the window and the show, also when
    // Run throws.
    using var host = RoomHost.Open(options);
    show.Run(() => SceneManagerHelper.Load(SceneName.GDPRScene, SceneLoadMode.Single));
    if (!window.HasLostPicture)
        return 0;
    Console.Error.TryWriteLine($"The picture could not be written to {options.Picture}.");
    return 2;

    void Photograph(string file)
    {
        // Runs before each update and waits for its time: if At is 3, the first update with the
        // clock at 3 or more saves the picture and quits.
        if (Show.Clock.Unscaled < options.At)
            return;
        window.SavePicture(file);
        Show.Life.Quit();
    }
}
catch (PortTakenException taken)
{
    Console.Error.TryWriteLine($"{taken.Message} Name another: ./play --host PORT");
    return 2;
}
catch (Exception problem) when (problem is FormatException or FolderException or NoScreenException or ContentException)
{
    Console.Error.TryWriteLine(problem.Message);
    return 2;
}
