using Cairnfall.Stage;

namespace Cairnfall.Shelf;

// The settings of hand-built walls, platforms and stairs. They are data for building tools and do nothing in the game.

/// <summary>A list that gives a random item.</summary>
public class RandomItem<T>(params T[] items)
{
    /// <summary>The default value when the list is empty.</summary>
    public T? GetItem() => items.Length > 0 ? Show.Chance.Of(items) : default;
}

public sealed class RandomTransform(params SceneObject[] items) : RandomItem<SceneObject>(items);

public sealed record MapWallCorners(SceneObject Container, RandomTransform Template);

public sealed record MapWallModules(SceneObject Container, IReadOnlyList<RandomTransform> Templates);

public sealed class MapWall : SnapEnviro
{
    public MapWallCorners? Corners { get; init; }
    public MapWallModules? Modules { get; init; }
    public bool StartCorner { get; init; } = true;
    public bool EndCorner { get; init; } = true;
    public float CornerProbability { get; init; } = 1;
    public bool RandomRotation { get; init; } = true;

    // What the wall was last built with. A tool builds it anew when something differs.
    [ReadOnly] public bool StartCornerCached { get; set; }
    [ReadOnly] public bool EndCornerCached { get; set; }
    [ReadOnly] public float LengthCached { get; set; }
    [ReadOnly] public float CornerProbabilityCached { get; set; }
    [ReadOnly] public bool RandomRotationCached { get; set; } = true;
}

public sealed class MapPlatform : SnapEnviro
{
    /// <summary>What the tool's undo list calls a change.</summary>
    public const string UNDO_TEXT = "MapPlatform refresh";

    public MapWall? MapWallTemplate { get; init; }
    public SceneObject? Top { get; init; }
    public SceneObject? Bottom { get; init; }
    public SceneObject? Left { get; init; }
    public SceneObject? Right { get; init; }
    public SceneObject? ScaleContainer { get; init; }
}

public sealed class MapStairs : SnapEnviro
{
    public SceneObject? Container { get; init; }
    public Template? StairsTemplate { get; init; }
}
