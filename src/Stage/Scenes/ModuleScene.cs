namespace Cairnfall.Stage;

public enum ModuleStatus { Loading, Loaded, Failed, Released }

/// A scene that is loaded by reference beside the others, and goes when it is released or another scene replaces all.
public sealed class ModuleScene
{
    private readonly SceneStore store;

    internal ModuleScene(SceneStore store, string reference)
    {
        this.store = store;
        Name = reference;
    }

    public string Name { get; }
    public ModuleStatus Status { get; internal set; }
    public Exception? Error { get; internal set; }
    public Scene? Scene { get; internal set; }
    public SceneObject? Root { get; internal set; }

    /// Loaded or failed; never in the frame in which loading began.
    public event Action<ModuleScene>? Completed;

    /// Released, and everything in it destroyed.
    public event Action<ModuleScene>? Gone;

    public void Release()
    {
        if (Status == ModuleStatus.Released)
            return;
        Status = ModuleStatus.Released;
        store.Later(() => store.Strike(Scene), () => TellGone(Show.Log));
    }

    internal void TellCompleted(Log log) => log.Run(Completed, this);

    internal void TellGone(Log log)
    {
        Root = null;
        log.Run(Gone, this);
        Gone = null;
    }
}
