namespace Cairnfall.Sim;

public struct ImpNpc : IComponent;
