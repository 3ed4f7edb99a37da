namespace Cairnfall.Stage;

/// <summary>The module scenes of a SceneStore, both waiting and loaded.</summary>
internal sealed class ModuleScenes(Log log)
{
    private readonly Queue<ModuleScene> waiting = [];
    private readonly List<ModuleScene> standing = [];

    public Func<string, SceneObject>? Build { get; set; }
    public bool IsIdle => waiting.Count == 0;

    public ModuleScene Load(SceneStore store, string reference)
    {
        var module = new ModuleScene(store, reference);
        waiting.Enqueue(module);
        return module;
    }

    public void RaiseNext(SceneStore store)
    {
        while (waiting.TryDequeue(out var module))
        {
            if (module.Status != ModuleStatus.Loading)
                continue;
            Raise(store, module);
            return;
        }
    }

    /// <summary>Drops the module whose scene was unloaded.</summary>
    public void Forget(Scene scene)
    {
        var at = standing.FindIndex(module => module.Scene == scene);
        if (at < 0)
            return;
        var module = standing[at];
        standing.RemoveAt(at);
        if (module.Status == ModuleStatus.Released)
            return;
        module.Status = ModuleStatus.Released;
        module.TellGone(log);
    }

    public void ForgetWaiting()
    {
        while (waiting.TryDequeue(out var module))
        {
            module.Status = ModuleStatus.Released;
            module.TellGone(log);
        }
    }

    private void Raise(SceneStore store, ModuleScene module)
    {
        var scene = new Scene(module.Name);
        try
        {
            if (Build is null)
                throw new InvalidOperationException($"No builder is registered for module scenes: '{module.Name}'.");
            store.Raise(scene, () => module.Root = Build(module.Name), activate: false);
            module.Status = ModuleStatus.Loaded;
            module.Scene = scene;
            standing.Add(module);
        }
        catch (Exception exception)
        {
            module.Status = ModuleStatus.Failed;
            module.Error = exception;
            module.Root = null;
        }
        module.TellCompleted(log);
    }
}
