namespace Cairnfall.Stage;

public enum ModuleStatus { Loading, Loaded, Failed, Released }

/// <summary>A scene loaded additively by reference. It is unloaded when it is released or a Single load replaces all scenes.</summary>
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

    /// <summary>Raised when loading has succeeded or failed; never in the frame in which it began.</summary>
    public event Action<ModuleScene>? Completed;

    /// <summary>Raised when the scene is unloaded and its objects are destroyed.</summary>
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
