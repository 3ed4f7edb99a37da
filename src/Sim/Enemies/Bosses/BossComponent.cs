namespace Cairnfall.Sim;

public partial struct BossComponent : IComponent;
