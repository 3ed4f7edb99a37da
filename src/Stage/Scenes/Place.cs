using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>An object's local and world transform. The world transform is cached until it or a parent moves.</summary>
internal sealed class Place(SceneObject of)
{
    private Vector3 position;
    private Quaternion rotation = Quaternion.Identity;
    private Vector3 scale = Vector3.One;
    private Matrix4x4 world;
    private Quaternion worldRotation;

    /// <summary>All children of a stale place are stale, so marking stops at the first stale one.</summary>
    private bool stale = true;

    public Vector3 Position
    {
        get => position;
        set
        {
            position = value;
            Spoil();
        }
    }

    public Quaternion Rotation
    {
        get => rotation;
        set
        {
            rotation = value;
            Spoil();
        }
    }

    public Vector3 Scale
    {
        get => scale;
        set
        {
            scale = value;
            Spoil();
        }
    }

    public ref readonly Matrix4x4 World
    {
        get
        {
            Freshen();
            return ref world;
        }
    }

    public Quaternion WorldRotation
    {
        get
        {
            Freshen();
            return worldRotation;
        }
    }

    /// <summary>Sets position, rotation and scale from the matrix, as far as it can be decomposed.</summary>
    public void Set(Matrix4x4 local)
    {
        position = local.Translation;
        if (Matrix4x4.Decompose(local, out var newScale, out var newRotation, out _))
            (scale, rotation) = (newScale, newRotation);
        Spoil();
    }

    public void Spoil()
    {
        if (stale)
            return;
        stale = true;
        foreach (var child in of.Below)
            child.Place.Spoil();
    }

    private void Freshen()
    {
        if (!stale)
            return;
        stale = false;
        world = Matrix4x4.CreateFromQuaternion(rotation);
        world.M11 *= scale.X; world.M12 *= scale.X; world.M13 *= scale.X;
        world.M21 *= scale.Y; world.M22 *= scale.Y; world.M23 *= scale.Y;
        world.M31 *= scale.Z; world.M32 *= scale.Z; world.M33 *= scale.Z;
        world.Translation = position;
        worldRotation = rotation;
        if (of.Parent is not { } parent)
            return;
        world *= parent.Place.World;
        worldRotation = parent.Place.WorldRotation * rotation;
    }
}
