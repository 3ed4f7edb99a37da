using System.Numerics;

namespace Cairnfall.Stage;

/// A layer of mutually exclusive motions. The first layer moves the whole body; higher ones override the bones they name, by their weight.
public sealed class MotionLayer(string name, string[]? bones, params Motion[] motions)
{
    public string Name => name;

    /// Null means all bones.
    public string[]? Bones => bones;

    /// Earlier motions have priority.
    public Motion[] Motions => motions;
}

/// Turns a bone by a float parameter times these degrees, on top of every motion.
public sealed record Twist(string Parameter, string Bone, Vector3 Degrees);

/// The animation layers of the figures that share a bone tree.
public sealed class MotionTable(BoneTree bones, params MotionLayer[] layers)
{
    public BoneTree Bones => bones;
    public MotionLayer[] Layers => layers;
    public Twist[] Twists { get; init; } = [];

    /// A copy with some clips replaced, by motion name, for another kind on the same bones.
    public MotionTable With(params (string Motion, PoseClip Clip)[] changes)
    {
        return new MotionTable(bones,
            [.. layers.Select(layer => new MotionLayer(layer.Name, layer.Bones, [.. layer.Motions.Select(Changed)]))])
        {
            Twists = Twists,
        };

        Motion Changed(Motion motion)
        {
            foreach (var (name, clip) in changes)
            {
                if (name == motion.Name)
                    return motion with { Clip = clip };
            }
            return motion;
        }
    }
}
