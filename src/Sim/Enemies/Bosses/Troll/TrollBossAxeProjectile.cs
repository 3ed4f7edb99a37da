namespace Cairnfall.Sim;

public struct TrollBossAxeProjectile : IComponent;
