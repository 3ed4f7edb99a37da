using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>Mutually exclusive motions. The first layer moves the whole body; higher ones override their bones by their weight.</summary>
public sealed class MotionLayer(string name, string[]? bones, params Motion[] motions)
{
    public string Name => name;

    /// <summary>Null means all bones.</summary>
    public string[]? Bones => bones;

    /// <summary>Earlier motions have priority.</summary>
    public Motion[] Motions => motions;
}

/// <summary>Turns a bone by a float parameter times these degrees, on top of every motion.</summary>
public sealed record Twist(string Parameter, string Bone, Vector3 Degrees);

/// <summary>The animation layers of the figures that share a bone tree.</summary>
public sealed class MotionTable(BoneTree bones, params MotionLayer[] layers)
{
    public BoneTree Bones => bones;
    public MotionLayer[] Layers => layers;
    public Twist[] Twists { get; init; } = [];

    /// <summary>A copy with some clips replaced, by motion name, for another kind on the same bones.</summary>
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
