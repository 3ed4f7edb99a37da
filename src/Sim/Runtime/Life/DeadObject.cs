namespace Cairnfall.Sim;

/// <summary>Tags living objects without health, and entities that wait in a pool.</summary>
public partial struct DeadObject : IComponent;
