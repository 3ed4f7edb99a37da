using System.Numerics;

namespace Cairnfall.Stage;

/// What a figure or a thing is made of: how it is sculpted, and its bones if it moves.
/// Sculpted when it is first to be drawn, once for each roundness; every object that shows it shares the result.
public sealed class Model
{
    /// From what a weak machine draws to what stands in the menu. The first two are hard to tell apart in a match.
    private static readonly float[] Roundness = [0.36f, 0.62f, 1];

    private readonly Lazy<Shape>[] shapes;
    private (Show? By, int Quality) asked;
    private (Vector3 Middle, float Radius)[]? parts;

    public Model(string name, Action<Sculptor> sculpt, BoneTree? bones = null)
    {
        (Name, Bones) = (name, bones);
        shapes = [.. Roundness.Select(roundness => new Lazy<Shape>(() =>
        {
            var sculptor = new Sculptor(bones, roundness);
            sculpt(sculptor);
            return sculptor.Finish();
        }))];
    }

    /// A surface made by hand, the same at every quality.
    public Model(string name, Shape shape)
    {
        Name = name;
        shapes = [.. Roundness.Select(_ => new Lazy<Shape>(shape))];
    }

    public string Name { get; }
    public BoneTree? Bones { get; }

    /// The dark line around it.
    public bool HasOutline { get; init; } = true;
    public bool CastsShadow { get; init; } = true;

    /// The soft spot under it that weak machines draw in place of a shadow.
    public bool HasSpot { get; init; } = true;

    /// How far the wind bends it, per unit of height.
    public float Sway { get; init; }

    /// The middle of what hangs on a bone, from its joint, and how far it reaches; 0 for a bone without a surface of its own.
    internal (Vector3 Middle, float Radius) PartOf(int bone) => (parts ??= MeasureParts())[bone];

    /// Good enough to know how large it is.
    internal Shape Rough => shapes[0].Value;

    public Shape At(int quality) => shapes[quality].Value;

    /// While it is not, it is being sculpted beside the main thread, and whoever shows it is not seen yet.
    internal bool IsReady(int quality)
    {
        if (shapes[0].IsValueCreated && shapes[quality].IsValueCreated)
            return true;
        if (asked != (Show.Current, quality))
        {
            asked = (Show.Current, quality);
            Order(quality);
        }
        return false;
    }

    // PERF: a closure in IsReady would be made at each call.
    private void Order(int quality) => Show.Worker.Make(() => (Rough, At(quality)), _ => { });

    private (Vector3 Middle, float Radius)[] MeasureParts()
    {
        var measured = new (Vector3 Middle, float Radius)[Bones?.Count ?? 0];
        for (var bone = 0; bone < measured.Length; bone++)
        {
            var corners = Rough.Vertices.Where(corner => corner.Bone == bone).Select(corner => corner.Position - Bones!.Rest[bone]).ToList();
            if (corners.Count == 0)
                continue;
            var middle = (corners.Aggregate(Vector3.Min) + corners.Aggregate(Vector3.Max)) / 2;
            measured[bone] = (middle, corners.Max(corner => Vector3.Distance(corner, middle)));
        }
        return measured;
    }

    public override string ToString() => Name;
}
