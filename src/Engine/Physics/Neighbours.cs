namespace Cairnfall.Engine;

public sealed class EntityTemplate;
public sealed class SimNavMesh;
