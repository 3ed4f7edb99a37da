namespace Cairnfall.Stage;

/// <summary>An object with a lifetime. The routines, tweens and waits that it owns end silently with it.</summary>
public interface IEnds
{
    bool IsDestroyed { get; }
}
