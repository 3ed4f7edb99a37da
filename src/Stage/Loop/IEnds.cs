namespace Cairnfall.Stage;

/// An object with a lifetime. The routines, tweens and waits that it owns end silently with it.
public interface IEnds
{
    bool IsDestroyed { get; }
}
