namespace Cairnfall.Sim;

public struct PathfindingSensorComponent : IComponent
{
    public FrameBool targetReached;
    public FrameBool navMeshSearchFailed;
}
