namespace Cairnfall.Stage;

/// Single replaces all loaded scenes, Additive adds.
public enum SceneLoadMode { Single, Additive }

/// All scenes that are loaded, and the life of everything in them.
public sealed class SceneStore
{
    private readonly List<SceneObject> objects = [];
    private readonly List<SceneObject> leaving = [];

    public Scene Active { get; set; } = new("");

    /// Old name, new name.
    public event Action<string, string>? ActiveChanged;

    /// In the order of loading, module scenes included.
    public IReadOnlyList<Scene> Loaded => throw new NotImplementedException();

    /// The builder makes the scene's objects; they land in it by themselves and sleep until all are made.
    public void Register(string name, Action build) => throw new NotImplementedException();

    /// Builders of module scenes, by reference: they return the root.
    public void RegisterModules(Func<string, SceneObject> build) => throw new NotImplementedException();

    public bool IsLoaded(string name) => throw new NotImplementedException();

    /// Takes at least a frame. Everything has woken and nothing has started when `done` is called (or an await goes on).
    /// An unknown name fails at once.
    public Task Load(string name, SceneLoadMode mode = SceneLoadMode.Single, Action? done = null) => throw new NotImplementedException();

    public Task Unload(string name, Action? done = null) => throw new NotImplementedException();

    /// Only a loaded scene can be active. New objects without a parent land in it.
    public void Activate(string name) => ActiveChanged?.Invoke(Active.Name, name);

    /// Never ready within the same frame.
    public ModuleScene LoadModule(string reference) => throw new NotImplementedException();

    /// Done in a later frame.
    public Task ReleaseUnused(Action? done = null) => throw new NotImplementedException();

    /// The first in order of creation, over all loaded scenes. Inactive ones only on request.
    public T? Find<T>(bool inactive = false) where T : class => throw new NotImplementedException();
    public IReadOnlyList<T> FindAll<T>(bool inactive = false) where T : class => throw new NotImplementedException();

    internal void Enter(SceneObject entering) => objects.Add(entering);

    internal void Leave(SceneObject gone)
    {
        if (gone.IsDestroyed)
            return;
        gone.IsDestroyed = true;
        leaving.Add(gone);
        foreach (var child in gone.Children)
            Leave(child);
    }

    internal void Switch(Behaviour behaviour, bool on, bool objectActive)
    {
        if (objectActive && !behaviour.HasWoken)
        {
            behaviour.HasWoken = true;
            behaviour.OnWake();
        }
        if (on == behaviour.IsOn)
            return;
        behaviour.IsOn = on;
        if (on)
            behaviour.OnEnabled();
        else
            behaviour.OnDisabled();
    }

    internal void StartAndUpdate()
    {
        var count = objects.Count;
        ForEachBehaviour(count, behaviour =>
        {
            if (behaviour.HasStarted)
                return;
            behaviour.HasStarted = true;
            behaviour.OnStart();
        });
        ForEachBehaviour(count, behaviour =>
        {
            if (behaviour.HasStarted)
                behaviour.OnUpdate();
        });
    }

    internal void LateUpdate() => ForEachBehaviour(objects.Count, behaviour => behaviour.OnLateUpdate());

    internal void RemoveDestroyed()
    {
        foreach (var gone in leaving)
        {
            foreach (var behaviour in gone.Behaviours)
            {
                if (behaviour.IsOn)
                    behaviour.OnDisabled();
                if (behaviour.HasWoken)
                    behaviour.OnDestroyed();
            }
            gone.Detach();
        }
        leaving.Clear();
        objects.RemoveAll(item => item.IsDestroyed);
    }

    private void ForEachBehaviour(int count, Action<Behaviour> action)
    {
        for (var i = 0; i < count; i++)
        {
            for (var j = 0; j < objects[i].Behaviours.Count; j++)
            {
                var behaviour = objects[i].Behaviours[j];
                if (behaviour.IsOn && !objects[i].IsDestroyed)
                    action(behaviour);
            }
        }
    }
}
