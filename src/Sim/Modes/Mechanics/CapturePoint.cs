namespace Cairnfall.Sim;

public struct CapturePoint : IComponent
{
    public EntityHandle myEntityRef;
    public int moduleIndex;

    /// Module-local in the template, match-wide once initialised.
    public int lockedAreaId;
    public Fixed radius;
    public PhysicQueryIndex index;

    /// Heroes inside, as of the latest query.
    public int occupantCount;
    public FrameBool isCompleted;
}
