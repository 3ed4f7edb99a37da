namespace Cairnfall.Sim;

/// <summary>Tags an entity that auto-aim ignores.</summary>
public partial struct NonTargetableObject : IComponent;
