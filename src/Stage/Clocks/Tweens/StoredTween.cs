namespace Cairnfall.Stage;

/// A tween defined in an object's template and played on request.
public sealed class StoredTween(Func<SceneObject, Tween> make) : Behaviour
{
    private Tween? running;

    /// Rewinds to the starting pose, then plays.
    public void Restart()
    {
        running?.Rewind();
        RebuildAndPlay();
    }

    /// Plays from the object's current pose.
    public void RebuildAndPlay()
    {
        running?.Kill();
        running = make(Object);
    }
}
