namespace Cairnfall.Engine;

/// <summary>
/// A call from the rule that detects something to every system that must react, within the tick.
/// An interface that derives from it has one operation with the frame first; frame.Signals gets the raiser of its name.
/// </summary>
public interface ISignal;

/// <summary>The raisers of all signals of one frame; generated code extends it.</summary>
public readonly struct FrameSignals(Frame frame)
{
    public Frame Frame { get; } = frame;
}
