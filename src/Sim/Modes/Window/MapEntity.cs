namespace Cairnfall.Sim;

/// Stands on the map because its module was drawn with it.
public struct MapEntity : IComponent
{
    /// The module's place in the match.
    public int moduleIndex;

    /// Among the things of the module's plan. Views are found by both numbers.
    public int place;
}

public struct OldMapEntity : IComponent
{
    public int newIndex;
}
