namespace Cairnfall.Sim;

/// Tags living objects without health, and entities that wait in a pool.
public partial struct DeadObject : IComponent;
