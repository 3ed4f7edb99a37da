namespace Cairnfall.Engine;

public sealed partial class Frame
{
    /// <summary>
    /// True once physics has answered this tick's queries; later queries wait for the next tick. Not part of the state: it is reset
    /// whenever a tick begins.
    /// </summary>
    public bool IsFrameStatePostPhysics { get; private set; }

    public void MarkFrameStatePostPhysics() => IsFrameStatePostPhysics = true;
}
