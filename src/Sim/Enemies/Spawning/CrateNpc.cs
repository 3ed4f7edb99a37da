namespace Cairnfall.Sim;

/// <summary>Tags an enemy that came out of a crate.</summary>
public partial struct CrateNpc : IComponent;
