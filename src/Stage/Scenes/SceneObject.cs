using System.Numerics;

namespace Cairnfall.Stage;

/// A thing in a scene: a place, children, and behaviours that make it do something.
/// Space is left-handed: x right, y up, z forward. Euler angles are degrees.
public sealed class SceneObject : IEnds
{
    private readonly List<SceneObject> children = [];
    private readonly List<Behaviour> behaviours = [];
    private bool active = true;

    public SceneObject(string name, SceneObject? parent = null)
    {
        Name = name;
        Scene = parent?.Scene ?? Show.Scenes.Active;
        Show.Scenes.Enter(this);
        if (parent is null)
            Scene.Roots.Add(this);
        else
            AttachTo(parent);
    }

    public string Name { get; set; }

    /// Different for every object and template of a run.
    public int Number { get; }

    public string Layer { get; set; } = "Default";

    /// Cancelled when the object is destroyed.
    public CancellationToken EndToken => throw new NotImplementedException();
    public Scene Scene { get; internal set; }
    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => children;
    public IReadOnlyList<Behaviour> Behaviours => behaviours;
    public bool IsDestroyed { get; internal set; }

    public Vector3 LocalPosition { get; set; }
    public Quaternion LocalRotation { get; set; } = Quaternion.Identity;
    public Vector3 LocalScale { get; set; } = Vector3.One;

    /// From the object's space to the world's.
    public Matrix4x4 World => Local * (Parent?.World ?? Matrix4x4.Identity);

    private Matrix4x4 Local =>
        Matrix4x4.CreateScale(LocalScale) * Matrix4x4.CreateFromQuaternion(LocalRotation) * Matrix4x4.CreateTranslation(LocalPosition);

    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent is null ? value : Vector3.Transform(value, Inverse(Parent.World));
    }

    public Quaternion Rotation
    {
        get => Parent is null ? LocalRotation : Parent.Rotation * LocalRotation;
        set => LocalRotation = Parent is null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// Whether it is switched on itself; it also needs all objects above it on to live.
    public bool Active
    {
        get => active;
        set
        {
            active = value;
            Refresh();
        }
    }

    public bool ActiveInHierarchy => active && !IsDestroyed && (Parent?.ActiveInHierarchy ?? true);

    /// The new behaviour wakes before this returns, if the object is active.
    public T Add<T>() where T : Behaviour, new() => Add(new T());

    /// For behaviours that need something before they wake.
    public T Add<T>(T behaviour) where T : Behaviour
    {
        behaviour.Object = this;
        behaviours.Add(behaviour);
        Refresh();
        return behaviour;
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

    /// The nearest one above, this object included.
    public T? GetAbove<T>() where T : class => Get<T>() ?? Parent?.GetAbove<T>();

    /// All of this object and below it, inactive ones included, parents before children.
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

    public void SetParent(SceneObject? parent, bool keepWorldPlace = false)
    {
        var (position, rotation) = (Position, Rotation);
        Detach();
        if (parent is null)
            Scene.Roots.Add(this);
        else
            AttachTo(parent);
        if (keepWorldPlace)
            (Position, Rotation) = (position, rotation);
        Refresh();
    }

    /// Gone for everybody from this call on; its handlers run at the end of the frame.
    public void Destroy() => Show.Scenes.Leave(this);

    /// In so many scaled seconds.
    public void Destroy(float after) => throw new NotImplementedException();

    /// Loading another scene alone leaves it and everything below it alive.
    public void KeepAcrossScenes() => throw new NotImplementedException();

    /// Place among its siblings; they are drawn in this order.
    public int SiblingIndex
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    public void LookAlong(Vector3 direction)
    {
        if (direction.LengthSquared() > 1e-10f)
            Rotation = Quaternion.CreateFromYawPitchRoll(MathF.Atan2(direction.X, direction.Z), 0, 0);
    }

    internal void Detach()
    {
        Parent?.children.Remove(this);
        Scene.Roots.Remove(this);
        Parent = null;
    }

    /// Brings every behaviour here and below to the state that the switches ask for.
    internal void Refresh()
    {
        var alive = ActiveInHierarchy;
        for (var i = 0; i < behaviours.Count; i++)
            Show.Scenes.Switch(behaviours[i], alive && behaviours[i].Enabled, alive);
        for (var i = 0; i < children.Count; i++)
            children[i].Refresh();
    }

    private void AttachTo(SceneObject parent)
    {
        Parent = parent;
        Scene = parent.Scene;
        parent.children.Add(this);
    }

    private static Matrix4x4 Inverse(Matrix4x4 matrix) => Matrix4x4.Invert(matrix, out var inverse) ? inverse : Matrix4x4.Identity;
}
