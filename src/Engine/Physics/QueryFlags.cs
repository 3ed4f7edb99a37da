namespace Cairnfall.Engine;

/// Which colliders a physics query tests, and what it computes.
[Flags]
public enum QueryFlags
{
    /// The ground, walls and rocks of the map.
    Statics = 1,

    /// Colliders of entities that are no triggers.
    Solids = 2,
    Triggers = 4,
    All = Statics | Solids | Triggers,

    /// Only the nearest hit.
    FirstOnly = 8,

    /// Overlaps also work out normal and depth.
    Details = 16,
}
