using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>Draws a model with bones, in a pose set by an Animator or by code.</summary>
public sealed class SkinnedRenderer : Drawn
{
    private readonly List<(int Bone, Matrix4x4 Offset, SceneObject Anchor)> anchors = [];
    private Rubble? rubble;

    public SkinnedRenderer(Model model)
    {
        Model = model;
        Bones = model.Bones ?? throw new ArgumentException($"{model} has no bones; show it with a MeshRenderer.");
        Pose = new Pose(Bones);
        Places = new Matrix4x4[Bones.Count];
    }

    /// <summary>May be exchanged for another model on the same bones.</summary>
    public Model Model { get; set; }
    public BoneTree Bones { get; }
    public Pose Pose { get; }

    /// <summary>Makes the figure easy to find: it gets a pale halo, and shows through what hides it, with a trace of this colour.</summary>
    public Color? Silhouette { get; set; }

    /// <summary>The balls on its bones that the figure stands on. Without any, a pose may push it into the ground.</summary>
    public Footing[] Footings { get; set; } = [];

    /// <summary>Turns the figure towards a viewer above it. Null leaves the pose as it is.</summary>
    public Audience? Audience { get; set; }

    /// <summary>Limbs that reach for something, applied in this order on top of the pose.</summary>
    public List<Reach> Reaches { get; } = [];

    /// <summary>Where each bone is, in the model's space. Up to date after the animators have run.</summary>
    internal Matrix4x4[] Places { get; }

    /// <summary>Creates an object that follows a bone, for effects, held items and name plates.</summary>
    public SceneObject Anchor(string name, string bone, Vector3 offset = default)
    {
        var anchor = new SceneObject(name, Object);
        anchors.Add((Bones.Index(bone), Matrix4x4.CreateTranslation(offset), anchor));
        return anchor;
    }

    /// <summary>Breaks the figure apart from its current pose; `push` is a world velocity. Ignores poses until it is whole again.</summary>
    public void FallApart(Crumbling way, Vector3 push = default)
    {
        if (!Matrix4x4.Invert(Object.World, out var inward))
            return;
        if (rubble is null)
        {
            rubble = new Rubble(Bones, Model);
            rubble.Sank += place => PieceSank?.Invoke(place);
        }
        rubble.Begin(Places, way, Vector3.TransformNormal(push, inward));
    }

    /// <summary>Raised with the place at which a piece of the broken figure dips into water.</summary>
    public event Action<Vector3>? PieceSank;

    public bool IsInPieces => rubble is { IsLoose: true };

    public void PullTogether() => rubble?.End();

    internal void Settle()
    {
        if (IsInPieces)
            rubble!.Advance(Show.Clock.Delta, Places, Object.World);
        else
            Solve();
        foreach (var (bone, offset, anchor) in anchors)
        {
            if (!Matrix4x4.Decompose(offset * Places[bone], out _, out var rotation, out var position))
                continue;
            anchor.LocalPosition = position;
            anchor.LocalRotation = rotation;
        }
    }

    private void Solve()
    {
        Bones.Solve(Pose, Places);
        Audience?.Apply(Bones, Places);
        StayAboveGround();
        foreach (var reach in Reaches)
            reach.Apply(Bones, Places);
    }

    private void StayAboveGround()
    {
        var depth = 0f;
        foreach (var footing in Footings)
            depth = MathF.Max(depth, footing.Depth(Places));
        if (depth == 0)
            return;
        foreach (ref var place in Places.AsSpan())
            place.M42 += depth;
    }
}
