namespace Cairnfall.Sim;

/// Tags an entity that auto-aim ignores.
public struct NonTargetableObject : IComponent;
