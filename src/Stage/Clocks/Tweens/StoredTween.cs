namespace Cairnfall.Stage;

/// <summary>A tween defined in an object's template and played on request.</summary>
public sealed class StoredTween(Func<SceneObject, Tween> make) : Behaviour
{
    private Tween? running;

    /// <summary>Rewinds to the starting pose, then plays.</summary>
    public void Restart()
    {
        running?.Rewind();
        RebuildAndPlay();
    }

    /// <summary>Plays from the object's current pose.</summary>
    public void RebuildAndPlay()
    {
        running?.Kill();
        running = make(Object);
    }
}
