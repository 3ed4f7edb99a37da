using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The pool of one effect's instances. It grows when all are in use and never shrinks.</summary>
public sealed class VFXPool(Template? effectTemplate)
{
    private readonly Queue<VFX> instances = [];

    public bool HasTemplate => effectTemplate is not null;

    /// <summary>An instance attached to the parent, at its position. Null without a parent.</summary>
    public VFX? Get(SceneObject? parent) => parent is null ? null : Get(parent, parent.Position);

    /// <summary>Null if the pool has no template. The rotation is relative to the parent.</summary>
    public VFX? Get(SceneObject? parent, Vector3 globalPosition, Quaternion? localRotation = null)
    {
        if (effectTemplate is null)
            return null;
        var instance = TakeIdle(parent) ?? Create(effectTemplate, parent);
        instance.Object.Position = globalPosition;
        instance.Object.LocalRotation = localRotation ?? Quaternion.Identity;
        instance.Use++;
        instance.IsInUse = true;
        instance.Initialize();
        return instance;
    }

    /// <summary>False if the instance is already idle or was destroyed with its parent.</summary>
    public bool Release(VFX instance)
    {
        if (instance.IsDestroyed || !instance.IsInUse)
            return false;
        instance.IsInUse = false;
        instance.Silence();
        instance.Object.Active = false;
        instance.Object.SetParent(Singleton<VFXProvider>.Instance?.Object);
        instances.Enqueue(instance);
        instance.NotifyReleased();
        return true;
    }

    private VFX Create(Template template, SceneObject? parent)
    {
        var instance = template.Copy(parent).Get<VFX>() ?? throw new InvalidOperationException($"'{template.Name}' is no effect.");
        instance.Pool = this;
        return instance;
    }

    private VFX? TakeIdle(SceneObject? parent)
    {
        while (instances.TryDequeue(out var instance))
        {
            if (instance.IsDestroyed)
                continue;
            instance.Object.SetParent(parent);
            instance.Object.Active = true;
            return instance;
        }
        return null;
    }
}
