namespace Cairnfall.Stage;

public enum LoopKind { Restart, ThereAndBack }

/// A value on its way, a delayed call, or a sequence of them. Scaled and eased out unless told otherwise;
/// ends silently with its owner.
public abstract class Tween
{
    public const int Endless = -1;

    public bool IsRunning { get; private set; }

    public Tween Ease(Ease ease) => throw new NotImplementedException();
    public Tween Delay(float seconds) => throw new NotImplementedException();
    public Tween Unscaled() => throw new NotImplementedException();

    /// The target is an offset from the start value.
    public Tween Relative() => throw new NotImplementedException();

    public Tween Loops(int times, LoopKind kind = LoopKind.Restart) => throw new NotImplementedException();
    public Tween OnStart(Action action) => throw new NotImplementedException();
    public Tween OnStep(Action action) => throw new NotImplementedException();
    public Tween OnDone(Action action) => throw new NotImplementedException();
    public Tween OnKilled(Action action) => throw new NotImplementedException();

    /// Complete: jumps to its end and runs the completion callbacks. Otherwise it stays where it is, without them.
    public void Kill(bool complete = false) => throw new NotImplementedException();
}
