using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The copies of one effect, used again and again. It grows when all are busy and never shrinks.
public sealed class VFXPool(Template? effectTemplate)
{
    private readonly Queue<VFX> instances = [];

    public bool HasTemplate => effectTemplate is not null;

    /// Moves with the parent, and begins where it stands. None without a parent.
    public VFX? Get(SceneObject? parent) => parent is null ? null : Get(parent, parent.Position);

    /// None when the pool has nothing to show. The rotation is that against the parent.
    public VFX? Get(SceneObject? parent, Vector3 globalPosition, Quaternion? localRotation = null)
    {
        if (effectTemplate is null)
            return null;
        var instance = TakeIdle(parent) ?? Make(effectTemplate, parent);
        instance.Object.Position = globalPosition;
        instance.Object.LocalRotation = localRotation ?? Quaternion.Identity;
        instance.Use++;
        instance.IsInUse = true;
        instance.Initialize();
        return instance;
    }

    /// False for one that is idle already, or gone with whom it hung on.
    public bool Release(VFX instance)
    {
        if (instance.IsDestroyed || !instance.IsInUse)
            return false;
        instance.IsInUse = false;
        instance.Silence();
        instance.Object.Active = false;
        instance.Object.SetParent(Singleton<VFXProvider>.Instance?.Object);
        instances.Enqueue(instance);
        return true;
    }

    private VFX Make(Template template, SceneObject? parent)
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
