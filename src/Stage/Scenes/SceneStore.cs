namespace Cairnfall.Stage;

/// Single replaces all loaded scenes, Additive adds.
public enum SceneLoadMode { Single, Additive }

/// The loaded scenes. Loads and unloads happen in step 1 of a frame, never within the call.
public sealed partial class SceneStore(Log log)
{
    private readonly Cast cast = new(log);
    private readonly Dictionary<string, Action> builders = [];
    private readonly Scene beforeAll = new("");
    private readonly List<Scene> loaded = [];
    private readonly ModuleScenes modules = new(log);
    private Scene? active;

    /// The scene that gets new objects without a parent.
    public Scene Active => active ?? beforeAll;

    /// In the order of loading, module scenes included.
    public IReadOnlyList<Scene> Loaded => loaded;

    /// Raised with the names of the old and the new active scene.
    public event Action<string, string>? ActiveChanged;

    /// Tells caches to drop what is no longer referenced.
    public event Action? ReleasingUnused;

    internal Cast Cast => cast;
    internal Scene Kept { get; } = new("");
    internal Scene SceneForNew => building ?? Active;

    /// The builder creates the scene's objects; they join the scene automatically and wake when all exist.
    public void Register(string name, Action build) => builders[name] = build;

    /// The builder of all module scenes: it gets a module's reference and returns the scene's root.
    public void RegisterModules(Func<string, SceneObject> build) => modules.Build = build;

    public bool IsLoaded(string name) => Find(name) is not null;

    /// Takes at least a frame. When `done` is called and an await resumes, the scene's behaviours have woken but not started. An
    /// unknown name throws at once.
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

    /// Done at once if the scene is not loaded.
    public Task Unload(string name, Action? done = null)
    {
        if (IsLoaded(name))
            return Later(() => Strike(Find(name)), done);
        log.Run(done);
        return Task.CompletedTask;
    }

    /// Only a loaded scene can be active.
    public void Activate(string name)
        => Activate(Find(name) ?? throw new ArgumentException($"Scene '{name}' is not loaded.", nameof(name)));

    /// The module is never ready within the same frame.
    public ModuleScene LoadModule(string reference) => modules.Load(this, reference);

    /// Done in a later frame.
    public Task ReleaseUnused(Action? done = null) => Later(() =>
    {
        log.Run(ReleasingUnused);
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);
    }, done);

    /// The first T in order of creation, over all loaded scenes. Inactive ones only on request.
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
