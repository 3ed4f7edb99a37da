namespace Cairnfall.Sim;

public partial struct TrollBossAxeProjectile : IComponent;
