namespace Cairnfall.Stage;

/// <summary>A node of a scene: a transform, children and behaviours. Space is left-handed: x right, y up, z forward.</summary>
public sealed partial class SceneObject : IEnds
{
    private static int lastNumber;

    private readonly SceneStore store = Show.Scenes;
    private readonly List<Behaviour> behaviours = [];
    private bool active = true;

    /// <summary>Without a parent it stands in the active scene, or in the one that is being built.</summary>
    public SceneObject(string name, SceneObject? parent = null)
    {
        Name = name;
        Place = new Place(this);
        Scene = parent?.Scene ?? store.SceneForNew;
        ActiveInHierarchy = parent?.ActiveInHierarchy ?? true;
        AttachTo(parent);
    }

    public string Name { get; set; }

    /// <summary>Unique among the objects and templates of a run.</summary>
    public int Number { get; } = NextNumber();

    public string Layer { get; set; } = "Default";

    /// <summary>A free label by which behaviours recognise each other's objects.</summary>
    public string Tag { get; set; } = "";
    public IReadOnlyList<Behaviour> Behaviours => behaviours;
    public bool IsDestroyed { get; private set; }

    /// <summary>The object's own flag; ActiveInHierarchy also needs all its ancestors to be active.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (value == active)
                return;
            active = value;
            Refresh();
        }
    }

    public bool ActiveInHierarchy { get; private set; }

    /// <summary>The new behaviour wakes before this returns, if the object is active.</summary>
    public T Add<T>() where T : Behaviour, new() => Add(new T());

    /// <summary>For behaviours that need arguments before they wake.</summary>
    public T Add<T>(T behaviour) where T : Behaviour
    {
        behaviour.Object = this;
        behaviours.Add(behaviour);
        store.Cast.Enter(behaviour);
        return behaviour;
    }

    /// <summary>The object counts as destroyed from this call on; its handlers run at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        ActiveInHierarchy = false;
        store.Cast.Leave(this);
        for (var i = 0; i < children.Count; i++)
            children[i].Destroy();
    }

    /// <summary>`after` is in scaled seconds.</summary>
    public void Destroy(float after) => Show.Tweens.After(after, Destroy);

    /// <summary>Makes the object and its children survive a Single load.</summary>
    public void KeepAcrossScenes()
    {
        SetParent(null, keepWorldPlace: true);
        MoveTo(store.Kept);
    }

    internal static int NextNumber() => Interlocked.Increment(ref lastNumber);

    internal void Refresh(Behaviour behaviour) => store.Cast.Refresh(behaviour);

    /// <summary>Updates the enabled state of every behaviour here and below. A handler may change Active or Enabled meanwhile.</summary>
    private void Refresh()
    {
        ActiveInHierarchy = active && !IsDestroyed && (Parent?.ActiveInHierarchy ?? true);
        for (var i = 0; i < behaviours.Count; i++)
            store.Cast.Refresh(behaviours[i]);
        for (var i = 0; i < children.Count; i++)
            children[i].Refresh();
    }
}
