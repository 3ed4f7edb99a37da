namespace Cairnfall.Stage;

/// What can come to an end. Routines, tweens and waits that belong to it end with it, silently.
public interface IEnds
{
    bool IsDestroyed { get; }
}
