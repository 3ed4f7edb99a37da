namespace Cairnfall.Sim;

/// <summary>Marks an entity that was placed by a map module.</summary>
public partial struct MapEntity : IComponent
{
    /// <summary>The module's index in the match.</summary>
    public int moduleIndex;

    /// <summary>The index in ModulePlan.Things. A view finds its entity by both indexes.</summary>
    public int place;
}

/// <summary>No rule adds it: a reload matches map entities by module and place, so none needs a new index.</summary>
public partial struct OldMapEntity : IComponent
{
    public int newIndex;
}
