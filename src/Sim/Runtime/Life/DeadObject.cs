namespace Cairnfall.Sim;

/// Lies on everybody without health, and on what waits in a pool.
public struct DeadObject : IComponent;
