using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>Creates instances of a template, optionally from a pool.</summary>
public class KelFactory<T> : KelView where T : Behaviour
{
    private readonly Queue<T> instances = [];

    public required Template Template { get; init; }
    public bool Pooled { get; init; }
    public int PrewarmCount { get; init; }
    public bool DeactivateOnRelease { get; init; } = true;

    public virtual T GetInstance()
    {
        if (!TryTake(out var free))
            return CreateInstance();
        if (DeactivateOnRelease)
            free.Object.Active = true;
        return free;
    }

    /// <summary>The instance is deactivated while it is reparented, so that OnEnabled runs in its new place.</summary>
    public virtual T GetInstance(SceneObject parent)
    {
        if (!TryTake(out var free))
            return CreateInstance(parent);
        free.Object.Active = false;
        free.Object.SetParent(parent);
        free.Object.Active = true;
        return free;
    }

    public virtual void ReleaseInstance(T instance)
    {
        if (!Pooled)
        {
            instance.Object.Destroy();
            return;
        }
        if (DeactivateOnRelease)
            instance.Object.Active = false;
        instance.Object.SetParent(Object);
        instances.Enqueue(instance);
    }

    public virtual T CreateInstance(SceneObject? parent = null) => Template.Copy(parent ?? Object).Get<T>()
        ?? throw new InvalidOperationException($"The template '{Template.Name}' has no {typeof(T).Name}.");

    protected override void OnStart()
    {
        for (var i = 0; Pooled && i < PrewarmCount; i++)
            ReleaseInstance(CreateInstance());
    }

    /// <summary>Skips instances that were destroyed with their scene.</summary>
    private bool TryTake(out T free)
    {
        while (instances.TryDequeue(out free!))
        {
            if (!free.IsDestroyed)
                return true;
        }
        return false;
    }
}
