namespace Cairnfall.Sim;

/// Tags an enemy as a boss.
public partial struct BossComponent : IComponent;
