namespace Cairnfall.Engine;

public sealed class SimNavMesh;
