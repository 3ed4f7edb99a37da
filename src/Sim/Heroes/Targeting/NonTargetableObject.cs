namespace Cairnfall.Sim;

/// Tags an entity that auto-aim ignores.
public partial struct NonTargetableObject : IComponent;
