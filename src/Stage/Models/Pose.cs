using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>
/// How every bone is turned, shifted and stretched.
/// As text: "armR -40 0 10; hips@ 0 .05 0; flame* 1 2 1": degrees, with @ a shift, with * a size. What is not named rests.
/// Facing forward (+z): negative x lifts an arm or leg forward, positive x bends a knee; z spreads the right side outward.
/// </summary>
public sealed class Pose
{
    internal readonly Vector3[] Turns, Shifts, Sizes;
    private readonly BoneTree tree;

    public Pose(BoneTree bones)
    {
        tree = bones;
        Turns = new Vector3[bones.Count];
        Shifts = new Vector3[bones.Count];
        Sizes = new Vector3[bones.Count];
        Array.Fill(Sizes, Vector3.One);
    }

    public static Pose Read(BoneTree bones, string text)
    {
        var pose = new Pose(bones);
        pose.Apply(bones, text);
        return pose;
    }

    /// <summary>A copy of this pose with some bones replaced.</summary>
    public Pose But(string text) => With(tree, text);

    /// <summary>A copy with some bones replaced, on this pose's bone tree or on one that extends it.</summary>
    public Pose With(BoneTree bones, string text)
    {
        var pose = new Pose(bones);
        pose.Take(this);
        pose.Apply(bones, text);
        return pose;
    }

    /// <summary>Exchanges left and right, so that a walk needs only the poses of one step.</summary>
    public Pose Mirror(BoneTree bones)
    {
        var mirrored = new Pose(bones);
        for (var i = 0; i < Turns.Length; i++)
        {
            var other = bones.Opposite(i);
            mirrored.Turns[other] = Turns[i] * new Vector3(1, -1, -1);
            mirrored.Shifts[other] = Shifts[i] * new Vector3(-1, 1, 1);
            mirrored.Sizes[other] = Sizes[i];
        }
        return mirrored;
    }

    internal void Take(Pose other)
    {
        other.Turns.CopyTo(Turns, 0);
        other.Shifts.CopyTo(Shifts, 0);
        other.Sizes.CopyTo(Sizes, 0);
    }

    /// <summary>Removes whole turns, so that blending out of a somersault does not roll back.</summary>
    internal void Unwind()
    {
        foreach (ref var turn in Turns.AsSpan())
            turn -= new Vector3(MathF.Round(turn.X / 360), MathF.Round(turn.Y / 360), MathF.Round(turn.Z / 360)) * 360;
    }

    /// <summary>Sets this pose to the blend of two: `from` at share 0, `to` at 1.</summary>
    internal void Mix(Pose from, Pose to, float share)
    {
        for (var i = 0; i < Turns.Length; i++)
            MixBone(i, from, to, share);
    }

    internal void MixBone(int bone, Pose from, Pose to, float share)
    {
        Turns[bone] = Vector3.Lerp(from.Turns[bone], to.Turns[bone], share);
        Shifts[bone] = Vector3.Lerp(from.Shifts[bone], to.Shifts[bone], share);
        Sizes[bone] = Vector3.Lerp(from.Sizes[bone], to.Sizes[bone], share);
    }

    private void Apply(BoneTree bones, string text)
    {
        foreach (var part in text.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var words = part.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var values = words[0][^1] switch { '@' => Shifts, '*' => Sizes, _ => Turns };
            values[bones.Index(words[0].TrimEnd('@', '*'))] = BoneTree.ReadVector(words.AsSpan(1));
        }
    }
}
