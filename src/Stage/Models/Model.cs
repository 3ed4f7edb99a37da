namespace Cairnfall.Stage;

/// What a figure or a thing is made of: how it is sculpted, and its bones if it moves.
/// Sculpted when first drawn, once for each roundness; every object that shows it shares the result.
public sealed class Model
{
    private readonly Lazy<Shape> fine, coarse;

    public Model(string name, Action<Sculptor> sculpt, BoneTree? bones = null)
    {
        Name = name;
        Bones = bones;
        fine = new Lazy<Shape>(() => Sculpt(sculpt, 1));
        coarse = new Lazy<Shape>(() => Sculpt(sculpt, 0.55f));
    }

    /// A surface made by hand, the same at every quality.
    public Model(string name, Shape shape)
    {
        Name = name;
        fine = coarse = new Lazy<Shape>(shape);
    }

    public string Name { get; }
    public BoneTree? Bones { get; }

    /// The dark line around it.
    public bool HasOutline { get; init; } = true;
    public bool CastsShadow { get; init; } = true;

    /// How far the wind bends it, per unit of height.
    public float Sway { get; init; }

    public Shape Fine => fine.Value;

    /// Half the triangles; hard to tell apart at the distance of a match.
    public Shape Coarse => coarse.Value;

    private Shape Sculpt(Action<Sculptor> sculpt, float roundness)
    {
        var sculptor = new Sculptor(Bones, roundness);
        sculpt(sculptor);
        return sculptor.Finish();
    }

    public override string ToString() => Name;
}
