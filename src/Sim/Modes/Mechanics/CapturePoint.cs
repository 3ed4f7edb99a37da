namespace Cairnfall.Sim;

public struct CapturePoint : IComponent
{
    public EntityHandle myEntityRef;
    public int moduleIndex;

    /// Of its module at first, of the whole match once it is set up.
    public int lockedAreaId;
    public Fixed radius;
    public PhysicQueryIndex index;

    /// Heroes inside, as of the latest answer.
    public int occupantCount;
    public FrameBool isCompleted;
}
