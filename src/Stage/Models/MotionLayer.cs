namespace Cairnfall.Stage;

/// Motions that exclude each other. The first layer moves the whole body; the ones above it take over
/// the bones they name, as far as their weight goes.
public sealed class MotionLayer(string name, string[]? bones, params Motion[] motions)
{
    public string Name => name;

    /// All when none are named.
    public string[]? Bones => bones;

    /// Earlier ones go first when several are wanted at once.
    public Motion[] Motions => motions;
}

/// A bone that a float turns by so many degrees about the upright axis, on top of every motion.
public sealed record Twist(string Parameter, string Bone, float Degrees);

/// All that figures on the same bones can do.
public sealed class MotionTable(BoneTree bones, params MotionLayer[] layers)
{
    public BoneTree Bones => bones;
    public MotionLayer[] Layers => layers;
    public Twist[] Twists { get; init; } = [];

    /// The same with some clips exchanged, by the names of their motions: another kind on the same bones.
    public MotionTable With(params (string Motion, PoseClip Clip)[] changes)
    {
        return new MotionTable(bones, [.. layers.Select(layer => new MotionLayer(layer.Name, layer.Bones, [.. layer.Motions.Select(Changed)]))])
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
