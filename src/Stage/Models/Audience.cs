using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>
/// Makes a figure play to a viewer above it, as actors do, on top of every pose: it leans away from the viewer, which shows more
/// than the top of the head, and the head turns to the viewer and keeps its chin up.
/// </summary>
public sealed class Audience(int head)
{
    /// <summary>The level way to the viewer, in the figure's space.</summary>
    public Vector3 Way { get; set; } = Vector3.UnitZ;

    /// <summary>0 leaves the pose as it is.</summary>
    public float Strength { get; set; } = 1;

    // Degrees by which the whole body leans away from the viewer, and by how much more the head does.
    public float BodyLean { get; init; }
    public float HeadLean { get; init; }

    /// <summary>Degrees by which the head turns about the upright axis.</summary>
    public float Turn { get; set; }

    /// <summary>The least and the most degrees by which the face looks up.</summary>
    public (float Least, float Most) Chin { get; set; } = (-90, 90);

    /// <summary>The rotation of something that leans away from the viewer by `degrees`.</summary>
    public Quaternion Lean(float degrees) => About(Vector3.Cross(Way, Vector3.UnitY), degrees);

    internal void Apply(BoneTree bones, Span<Matrix4x4> places)
    {
        bones.Turn(places, head, About(Vector3.UnitY, Turn));
        bones.Turn(places, 0, Lean(BodyLean));
        bones.Turn(places, head, Lean(HeadLean));
        var face = Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitZ, places[head]));
        var axis = Vector3.Cross(face, Vector3.UnitY);
        if (axis.LengthSquared() < 1e-4f)
            return;
        var chin = Angles.Degrees(MathF.Asin(face.Y));
        bones.Turn(places, head, About(Vector3.Normalize(axis), Math.Clamp(chin, Chin.Least, Chin.Most) - chin));
    }

    private Quaternion About(Vector3 axis, float degrees) => Quaternion.CreateFromAxisAngle(axis, Angles.Radians(degrees * Strength));
}
