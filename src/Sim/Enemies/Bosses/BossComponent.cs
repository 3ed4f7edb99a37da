namespace Cairnfall.Sim;

/// Tags an enemy as a boss.
public struct BossComponent : IComponent;
