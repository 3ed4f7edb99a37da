using System.Runtime.InteropServices;

namespace Cairnfall.Stage;

// An object's hierarchy: parent, children and searches.
public sealed partial class SceneObject
{
    private readonly List<SceneObject> children = [];

    public Scene Scene { get; private set; }
    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => children;

    internal ReadOnlySpan<SceneObject> Below => CollectionsMarshal.AsSpan(children);

    /// <summary>The index among its siblings, which is also their drawing order. A value out of range is clamped.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            Siblings.Remove(this);
            Siblings.Insert(Math.Clamp(value, 0, Siblings.Count), this);
        }
    }

    private List<SceneObject> Siblings => Parent?.children ?? Scene.roots;

    /// <summary>Without a parent it becomes a root of its scene.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPlace = false)
    {
        for (var above = parent; above is not null; above = above.Parent)
        {
            if (above == this)
                throw new ArgumentException($"'{Name}' cannot stand below itself.", nameof(parent));
        }
        var world = Place.World;
        Siblings.Remove(this);
        AttachTo(parent);
        if (keepWorldPlace)
        {
            Place.Set(parent is null ? world : world * Inverse(parent.Place.World));
            Get<Rect>()?.TakePlace();
        }
        Refresh();
    }

    public T? Get<T>() where T : class
    {
        foreach (var behaviour in behaviours)
        {
            if (behaviour is T found)
                return found;
        }
        return null;
    }

    /// <summary>The nearest T on this object or an ancestor.</summary>
    public T? GetAbove<T>() where T : class => Get<T>() ?? Parent?.GetAbove<T>();

    /// <summary>The first T on this object or below it, inactive ones included, parents before children.</summary>
    public T? GetFirstBelow<T>() where T : class
    {
        var found = Get<T>();
        for (var i = 0; found is null && i < children.Count; i++)
            found = children[i].GetFirstBelow<T>();
        return found;
    }

    /// <summary>Every T on this object and below it, inactive ones included, parents before children.</summary>
    public IEnumerable<T> GetBelow<T>() where T : class
    {
        foreach (var behaviour in behaviours)
        {
            if (behaviour is T found)
                yield return found;
        }
        foreach (var child in children)
        {
            foreach (var found in child.GetBelow<T>())
                yield return found;
        }
    }

    internal void Detach()
    {
        Siblings.Remove(this);
        Parent = null;
    }

    private void AttachTo(SceneObject? parent)
    {
        Parent = parent;
        if (parent is not null)
            MoveTo(parent.Scene);
        Siblings.Add(this);
        Place.Spoil();
        // An object attached to a destroyed parent is destroyed too.
        if (parent is { IsDestroyed: true })
            Destroy();
    }

    private void MoveTo(Scene scene)
    {
        if (scene == Scene)
            return;
        var wasRoot = Parent is null && Scene.roots.Remove(this);
        Scene = scene;
        if (wasRoot)
            scene.roots.Add(this);
        foreach (var child in children)
            child.MoveTo(scene);
    }
}
