namespace Cairnfall.Sim;

public partial struct PathfindingSensorComponent : IComponent
{
    public FrameBool targetReached;
    public FrameBool navMeshSearchFailed;
}
