namespace Cairnfall.Engine;

public sealed unsafe partial class Frame
{
    private PhysicsScene? physics;

    public FramePhysics Physics => new(physics ??= new PhysicsScene(this));
}
