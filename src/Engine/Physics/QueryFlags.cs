namespace Cairnfall.Engine;

/// <summary>Which colliders a physics query tests, and what it computes.</summary>
[Flags]
public enum QueryFlags
{
    /// <summary>The ground, walls and rocks of the map.</summary>
    Statics = 1,

    /// <summary>Colliders of entities that are no triggers.</summary>
    Solids = 2,
    Triggers = 4,
    All = Statics | Solids | Triggers,

    /// <summary>Only the nearest hit.</summary>
    FirstOnly = 8,

    /// <summary>Overlaps also work out normal and depth.</summary>
    Details = 16,
}
