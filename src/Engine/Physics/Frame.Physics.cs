namespace Cairnfall.Engine;

public sealed unsafe partial class Frame
{
    private readonly PhysicsScene physics;

    public FramePhysics Physics => new(physics);
}
