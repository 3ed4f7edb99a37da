namespace Cairnfall.Sim;

/// Marks an entity that was placed by a map module.
public partial struct MapEntity : IComponent
{
    /// The module's index in the match.
    public int moduleIndex;

    /// The index in ModulePlan.Things. A view finds its entity by both indexes.
    public int place;
}

/// No rule adds it: a reload matches map entities by module and place, so none needs a new index.
public partial struct OldMapEntity : IComponent
{
    public int newIndex;
}
