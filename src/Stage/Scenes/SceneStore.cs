namespace Cairnfall.Stage;

/// <summary>Single replaces all loaded scenes, Additive adds.</summary>
public enum SceneLoadMode { Single, Additive }

/// <summary>The loaded scenes. Loads and unloads happen in step 1 of a frame, never within the call.</summary>
public sealed partial class SceneStore(Log log)
{
    private readonly Cast cast = new(log);
    private readonly Dictionary<string, Action> builders = [];
    private readonly Scene beforeAll = new("");
    private readonly List<Scene> loaded = [];
    private readonly ModuleScenes modules = new(log);
    private Scene? active;

    /// <summary>The scene that gets new objects without a parent.</summary>
    public Scene Active => active ?? beforeAll;

    /// <summary>In the order of loading, module scenes included.</summary>
    public IReadOnlyList<Scene> Loaded => loaded;

    /// <summary>Raised with the names of the old and the new active scene.</summary>
    public event Action<string, string>? ActiveChanged;

    /// <summary>Tells caches to drop what is no longer referenced.</summary>
    public event Action? ReleasingUnused;

    internal Cast Cast => cast;
    internal Scene Kept { get; } = new("");
    internal Scene SceneForNew => building ?? Active;

    /// <summary>The builder creates the scene's objects; they join the scene automatically and wake when all exist.</summary>
    public void Register(string name, Action build) => builders[name] = build;

    /// <summary>The builder of all module scenes: it gets a module's reference and returns the scene's root.</summary>
    public void RegisterModules(Func<string, SceneObject> build) => modules.Build = build;

    public bool IsLoaded(string name) => Find(name) is not null;

    /// <summary>
    /// Takes at least a frame. When `done` is called and an await resumes, the scene's behaviours have woken but not started. An
    /// unknown name throws at once.
    /// </summary>
    public Task Load(string name, SceneLoadMode mode = SceneLoadMode.Single, Action? done = null)
    {
        if (!builders.TryGetValue(name, out var build))
            throw new ArgumentException($"There is no scene '{name}'.", nameof(name));
        return Later(() =>
        {
            if (mode == SceneLoadMode.Single)
                Clear();
            Raise(new Scene(name), build, mode == SceneLoadMode.Single);
        }, done);
    }

    /// <summary>Done at once if the scene is not loaded.</summary>
    public Task Unload(string name, Action? done = null)
    {
        if (IsLoaded(name))
            return Later(() => Strike(Find(name)), done);
        log.Run(done);
        return Task.CompletedTask;
    }

    /// <summary>Only a loaded scene can be active.</summary>
    public void Activate(string name)
        => Activate(Find(name) ?? throw new ArgumentException($"Scene '{name}' is not loaded.", nameof(name)));

    /// <summary>The module is never ready within the same frame.</summary>
    public ModuleScene LoadModule(string reference) => modules.Load(this, reference);

    /// <summary>Done in a later frame.</summary>
    public Task ReleaseUnused(Action? done = null) => Later(() =>
    {
        log.Run(ReleasingUnused);
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);
    }, done);

    /// <summary>The first T in order of creation, over all loaded scenes. Inactive ones only on request.</summary>
    public T? Find<T>(bool inactive = false) where T : class
    {
        foreach (var behaviour in cast.All)
        {
            if (behaviour is T found && Counts(behaviour, inactive))
                return found;
        }
        return null;
    }

    public IReadOnlyList<T> FindAll<T>(bool inactive = false) where T : class
    {
        var all = new List<T>();
        foreach (var behaviour in cast.All)
        {
            if (behaviour is T found && Counts(behaviour, inactive))
                all.Add(found);
        }
        return all;
    }

    private static bool Counts(Behaviour behaviour, bool inactive)
        => !behaviour.IsDestroyed && (inactive || behaviour.Object.ActiveInHierarchy);

    private Scene? Find(string name) => loaded.Find(scene => scene.Name == name);
}
