namespace Cairnfall.Stage;

public enum ModuleStatus { Loading, Loaded, Failed, Released }

/// A scene that is loaded by reference beside the others, and goes when it is released.
public sealed class ModuleScene(string reference)
{
    public string Name => reference;
    public ModuleStatus Status { get; private set; }
    public Exception? Error { get; private set; }
    public Scene? Scene { get; private set; }
    public SceneObject? Root { get; private set; }

    /// Loaded or failed; never in the frame in which loading began.
    public event Action<ModuleScene>? Completed;

    /// Released and everything in it destroyed.
    public event Action<ModuleScene>? Gone;

    public void Release() => throw new NotImplementedException();

    private void Raise() { Completed?.Invoke(this); Gone?.Invoke(this); }
}
