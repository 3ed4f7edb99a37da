namespace Cairnfall.Sim;

/// Tags an enemy that came out of a crate.
public partial struct CrateNpc : IComponent;
