using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>Follows the robot through the game from a new save and keeps one menu picture in --every frames. Draws no match.</summary>
internal sealed class Tour(GalleryOptions options, Show show, DesktopWindow window)
{
    private const double Step = 1 / 60.0;

    /// <summary>In frames before each picture: stills are made a few at a time.</summary>
    private const int DrawnBefore = 3;

    public void Follow(string folder)
    {
        Directory.CreateDirectory(folder);
        AppScenes.Register(StartOptions.Read(["--robot", "--seed", "1", "--quality", $"{options.Quality}"]));
        SceneManagerHelper.Load(SceneName.GDPRScene, SceneLoadMode.Single);
        for (var frame = 1; frame <= options.Until; frame++)
        {
            var isInMenu = frame >= options.From && SceneManagerHelper.IsSceneLoaded(SceneName.MainScene);
            var untilPicture = (options.Every - frame % options.Every) % options.Every;
            show.Screen = isInMenu && untilPicture <= DrawnBefore ? window : null;
            if (isInMenu && untilPicture == 0)
                window.SavePicture(Path.GetFullPath(Path.Combine(folder, $"{frame:D6}.png")));
            show.Frame(Step);
        }
    }
}
