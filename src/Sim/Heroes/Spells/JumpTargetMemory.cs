namespace Cairnfall.Sim;

public struct JumpTargetMemory : IComponent
{
    /// Where the last jump landed.
    [WorldPosition] public NullVector3 lastJumpPosition;
}
