namespace Cairnfall.Stage;

/// A tween that belongs to an object's template, played whenever something asks for it.
public sealed class StoredTween(Func<SceneObject, Tween> make) : Behaviour
{
    private Tween? running;

    /// From the pose it began in, which it takes up again first.
    public void Restart()
    {
        running?.Rewind();
        RebuildAndPlay();
    }

    /// From where the object stands now.
    public void RebuildAndPlay()
    {
        running?.Kill();
        running = make(Object);
    }
}
