namespace Cairnfall.Engine;

public sealed partial class Frame
{
    /// Physics has answered the queries of this tick. Whoever asks now waits for the next one.
    /// Lies beside the state: every simulation of a tick begins without it.
    public bool IsFrameStatePostPhysics { get; private set; }

    public void MarkFrameStatePostPhysics() => IsFrameStatePostPhysics = true;
}
