using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>Inverse kinematics: bends the two joints above a hand or foot until it touches a point on another bone.</summary>
public sealed class Reach(int end, int holder, Vector3 point)
{
    private const int Rounds = 4;

    /// <summary>0 leaves the end where the pose has it; 1 brings it to the point, or as near as the limb is long.</summary>
    public float PositionWeight { get; set; }

    /// <summary>1 turns the end like the holder.</summary>
    public float RotationWeight { get; set; }

    /// <summary>1 turns the end about the upright axis until it faces the point: for a head.</summary>
    public float LookWeight { get; set; }

    internal void Apply(BoneTree bones, Span<Matrix4x4> places)
    {
        var target = Vector3.Transform(point, places[holder]);
        if (PositionWeight > 0)
            Bend(bones, places, Vector3.Lerp(places[end].Translation, target, PositionWeight));
        if (RotationWeight > 0)
            bones.Turn(places, end,
                Angles.Slerp(Quaternion.Identity, RotationOf(places[holder]) / RotationOf(places[end]), RotationWeight));
        if (LookWeight <= 0)
            return;
        var (facing, wanted) = (Vector3.TransformNormal(Vector3.UnitZ, places[end]), target - places[end].Translation);
        bones.Turn(places, end, Angles.Slerp(Quaternion.Identity, Arc(facing with { Y = 0 }, wanted with { Y = 0 }), LookWeight));
    }

    /// <summary>Cyclic coordinate descent: each joint in turn points the end at the target.</summary>
    private void Bend(BoneTree bones, Span<Matrix4x4> places, Vector3 target)
    {
        var elbow = bones.Parents[end];
        for (var step = 0; step < 2 * Rounds; step++)
        {
            var joint = step % 2 == 0 ? elbow : bones.Parents[elbow];
            var pivot = places[joint].Translation;
            bones.Turn(places, joint, Arc(places[end].Translation - pivot, target - pivot));
        }
    }

    private static Quaternion Arc(Vector3 from, Vector3 to)
    {
        var arc = new Quaternion(Vector3.Cross(from, to), MathF.Sqrt(from.LengthSquared() * to.LengthSquared()) + Vector3.Dot(from, to));
        return arc.LengthSquared() > 1e-12f ? Quaternion.Normalize(arc) : Quaternion.Identity;
    }

    private static Quaternion RotationOf(in Matrix4x4 place)
        => Matrix4x4.Decompose(place, out _, out var rotation, out _) ? rotation : Quaternion.Identity;
}
