using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

// The settings of tools that work on whole modules. Only SkipWhenBakeAll does anything in the game.

/// <summary>Marks a module that a bake of all modules leaves out.</summary>
public sealed class SkipWhenBakeAll : Behaviour
{
    protected override void OnWake()
    {
        if (Object.Get<MapModule>() is null)
            AppLog.LogError("This script is only for Map Modules!");
    }
}

/// <summary>A module's blocked cells, and the rectangles that cover them.</summary>
public sealed record MapCollidersData(
    int Width, int Height, int XOffset, int YOffset, float ColliderOffset, int[,] Map, IReadOnlyList<Area> ColliderRects);

public sealed class MapCollidersGenerator : Behaviour
{
    public SceneObject? Container { get; init; }
    public bool Generate { get; init; }
    public Template? ColliderTemplate { get; init; }
    public MapCollidersData? Data { get; init; }
}

/// <summary>How objects are strewn over a module.</summary>
public sealed record MapObjectSpawnerConfig(Template[] ObjectTemplates, float Density = 0.1f, float MinScale = 0.7f, float MaxScale = 1.5f);

/// <summary>Where to look for templates to swap in.</summary>
public sealed record ExchangeTemplateWindowConfig(string[] SearchPaths);

/// <summary>Names the scene that a test run opens.</summary>
public sealed class TestModeRunner(string scenePath) : Behaviour
{
    /// <summary>The scene has been opened; it is not opened again in this run.</summary>
    public static bool Once { get; set; }

    public string ScenePath => scenePath;
}
