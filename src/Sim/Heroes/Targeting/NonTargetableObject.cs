namespace Cairnfall.Sim;

/// Nobody aims at it.
public struct NonTargetableObject : IComponent;
