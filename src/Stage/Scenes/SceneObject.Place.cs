using System.Numerics;

namespace Cairnfall.Stage;

// An object's transform.
public sealed partial class SceneObject
{
    internal Place Place { get; }

    public Vector3 LocalPosition
    {
        get => Place.Position;
        set => Place.Position = value;
    }

    public Quaternion LocalRotation
    {
        get => Place.Rotation;
        set => Place.Rotation = value;
    }

    public Vector3 LocalScale
    {
        get => Place.Scale;
        set => Place.Scale = value;
    }

    /// <summary>The scale along the object's own x axis, with the scales of all parents.</summary>
    public float WorldScale => Vector3.TransformNormal(Vector3.UnitX, World).Length();

    /// <summary>From the object's space to the world's.</summary>
    public ref readonly Matrix4x4 World => ref Place.World;

    public Vector3 Position
    {
        get => Place.World.Translation;
        set => Place.Position = Parent is null ? value : Vector3.Transform(value, Inverse(Parent.World));
    }

    public Quaternion Rotation
    {
        get => Place.WorldRotation;
        set => Place.Rotation = Parent is null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// <summary>Rotates about the upright axis only. For any other rotation use Rotation = Angles.Look(…).</summary>
    public void LookAlong(Vector3 direction)
    {
        if (direction.LengthSquared() > 1e-10f)
            Rotation = Quaternion.CreateFromYawPitchRoll(MathF.Atan2(direction.X, direction.Z), 0, 0);
    }

    private static Matrix4x4 Inverse(in Matrix4x4 matrix) => Matrix4x4.Invert(matrix, out var inverse) ? inverse : Matrix4x4.Identity;
}
