using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

// The settings of tools that work on whole modules. Only SkipWhenBakeAll does anything in the game.

/// Marks a module that a bake of all modules leaves out.
public sealed class SkipWhenBakeAll : Behaviour
{
    protected override void OnWake()
    {
        if (Object.Get<MapModule>() is null)
            AppLog.LogError("This script is only for Map Modules!");
    }
}

/// A module's blocked cells, and the rectangles that cover them.
public sealed record MapCollidersData(
    int Width, int Height, int XOffset, int YOffset, float ColliderOffset, int[,] Map, IReadOnlyList<Area> ColliderRects);

public sealed class MapCollidersGenerator : Behaviour
{
    public SceneObject? Container { get; init; }
    public bool Generate { get; init; }
    public Template? ColliderTemplate { get; init; }
    public MapCollidersData? Data { get; init; }
}

/// How objects are strewn over a module.
public sealed record MapObjectSpawnerConfig(Template[] ObjectTemplates, float Density = 0.1f, float MinScale = 0.7f, float MaxScale = 1.5f);

/// Where to look for templates to swap in.
public sealed record ExchangeTemplateWindowConfig(string[] SearchPaths);

/// Names the scene that a test run opens.
public sealed class TestModeRunner(string scenePath) : Behaviour
{
    /// The scene has been opened; it is not opened again in this run.
    public static bool Once { get; set; }

    public string ScenePath => scenePath;
}
