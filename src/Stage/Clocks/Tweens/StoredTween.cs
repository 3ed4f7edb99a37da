namespace Cairnfall.Stage;

/// A tween that belongs to an object's template: made when it is first played, played again from its start.
public sealed class StoredTween(Func<SceneObject, Tween> make) : Behaviour
{
    public Tween? Running { get; private set; }

    public void Restart() => throw new NotImplementedException();

    /// Made anew from where the object stands now.
    public void RebuildAndPlay() => Running = make(Object);
}
