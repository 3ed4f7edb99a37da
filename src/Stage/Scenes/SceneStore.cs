namespace Cairnfall.Stage;

/// All scenes that are loaded, and the life of everything in them.
public sealed class SceneStore
{
    private readonly List<SceneObject> objects = [];
    private readonly List<SceneObject> leaving = [];

    public Scene Active { get; set; } = new("");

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
