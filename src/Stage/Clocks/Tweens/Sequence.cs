namespace Cairnfall.Stage;

/// Tweens after and beside each other, as one tween.
public sealed class Sequence : Tween
{
    /// After everything so far.
    public Sequence Append(Tween tween) => throw new NotImplementedException();

    /// Beside the one appended last.
    public Sequence Join(Tween tween) => throw new NotImplementedException();
    public Sequence Insert(float at, Tween tween) => throw new NotImplementedException();
    public Sequence Interval(float seconds) => throw new NotImplementedException();

    /// Calls, or sets something at once, when everything so far is over.
    public Sequence Call(Action action) => throw new NotImplementedException();
}
