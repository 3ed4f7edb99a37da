namespace Cairnfall.Sim;

/// Came out of a crate.
public struct CrateNpc : IComponent;
