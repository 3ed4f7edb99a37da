namespace Cairnfall.Sim;

/// On every boss.
public struct BossComponent : IComponent;
