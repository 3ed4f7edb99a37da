using System.Diagnostics;

namespace Cairnfall.Stage;

/// Single replaces all loaded scenes, Additive adds.
public enum SceneLoadMode { Single, Additive }

/// All scenes that are loaded. Scenes come and go in step 1 of a frame, never within a call.
public sealed class SceneStore(Log log)
{
    private readonly Cast cast = new(log);
    private readonly Dictionary<string, Action> builders = [];
    private readonly Scene beforeAll = new("");
    private readonly List<Scene> loaded = [];
    private readonly Queue<Action> changes = [];
    private readonly ModuleScenes modules = new(log);
    private Scene? building;
    private Scene? active;

    /// New objects without a parent land in it.
    public Scene Active => active ?? beforeAll;

    /// In the order of loading, module scenes included.
    public IReadOnlyList<Scene> Loaded => loaded;

    /// Old name, new name.
    public event Action<string, string>? ActiveChanged;

    /// Caches let go of what nothing refers to any more.
    public event Action? ReleasingUnused;

    internal Scene Kept { get; } = new("");
    internal Scene SceneForNew => building ?? Active;

    /// The builder makes the scene's objects; they land in it by themselves and sleep until all are made.
    public void Register(string name, Action build) => builders[name] = build;

    /// Builders of module scenes, by reference: they return the root.
    public void RegisterModules(Func<string, SceneObject> build) => modules.Build = build;

    public bool IsLoaded(string name) => Find(name) is not null;

    /// Takes at least a frame. Everything has woken and nothing has started when `done` is called and an await goes on.
    /// An unknown name fails at once.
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

    /// Done at once if it is not loaded.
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

    /// Never ready within the same frame.
    public ModuleScene LoadModule(string reference) => modules.Load(this, reference);

    /// Done in a later frame.
    public Task ReleaseUnused(Action? done = null) => Later(() =>
    {
        log.Run(ReleasingUnused);
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);
    }, done);

    /// The first in order of creation, over all loaded scenes. Inactive ones only on request.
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

    internal Cast Cast => cast;

    /// Step 1. Returns the seconds it took: nobody saw them pass. Modules come one a frame.
    internal double Change()
    {
        if (changes.Count == 0 && modules.IsIdle)
            return 0;
        var began = Stopwatch.GetTimestamp();
        for (var left = changes.Count; left > 0; left--)
            changes.Dequeue()();
        modules.RaiseNext(this);
        return Stopwatch.GetElapsedTime(began).TotalSeconds;
    }

    internal Task Later(Action change, Action? done)
    {
        var end = new TaskCompletionSource();
        changes.Enqueue(() =>
        {
            try
            {
                change();
            }
            catch (Exception exception)
            {
                log.Exception(exception, nameof(SceneStore));
                end.SetException(exception);
                return;
            }
            log.Run(done);
            end.SetResult();
        });
        return end.Task;
    }

    /// Builds and wakes it. A scene that fails half-way leaves nothing behind.
    internal void Raise(Scene scene, Action build, bool activate)
    {
        loaded.Add(scene);
        if (activate)
            Activate(scene);
        building = scene;
        try
        {
            cast.Build(build);
        }
        catch
        {
            Strike(scene);
            throw;
        }
        finally
        {
            building = null;
        }
    }

    /// Destroys everything in it, handlers included, before it returns.
    internal void Strike(Scene? scene)
    {
        if (scene is null || !loaded.Remove(scene))
            return;
        Empty(scene);
        cast.RemoveDestroyed();
        modules.Forget(scene);
        if (scene == active)
            Activate(loaded.Count > 0 ? loaded[0] : beforeAll);
    }

    private static bool Counts(Behaviour behaviour, bool inactive)
        => !behaviour.IsDestroyed && (inactive || behaviour.Object.ActiveInHierarchy);

    private static void Empty(Scene scene)
    {
        foreach (var root in scene.Roots)
            root.Destroy();
    }

    private Scene? Find(string name) => loaded.Find(scene => scene.Name == name);

    private void Clear()
    {
        // Twice: what handlers made while they were dying goes as well.
        for (var pass = 0; pass < 2; pass++)
        {
            Empty(beforeAll);
            foreach (var scene in loaded)
                Empty(scene);
            cast.RemoveDestroyed();
        }
        foreach (var scene in loaded)
            modules.Forget(scene);
        loaded.Clear();
        modules.ForgetWaiting();
    }

    private void Activate(Scene scene)
    {
        if (scene == Active)
            return;
        var old = Active.Name;
        active = scene;
        foreach (var listener in Delegate.EnumerateInvocationList(ActiveChanged))
            log.Run(() => listener(old, scene.Name));
    }
}
