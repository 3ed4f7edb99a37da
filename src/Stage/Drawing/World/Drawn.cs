using System.Numerics;

namespace Cairnfall.Stage;

/// Something that is seen in the world while it is switched on.
public abstract class Drawn : Behaviour
{
    private Material? own;

    /// Shared by everybody who wears it.
    public Material Material { get; set; } = Material.Plain;

    /// A copy that only this one wears, made when first asked for.
    public Material OwnMaterial => own is not null && own == Material ? own : Material = own = Material.Copy();

    /// Values that go before the material's, for this one alone.
    public MaterialInputs? Values { get; set; }

    internal Vector4 Input(MaterialInput input, Vector4 absent)
        => Values is not null && Values.Has(input) ? Values[input] : Material.Has(input) ? Material[input] : absent;

    internal float Input(MaterialInput input, float absent) => Input(input, new Vector4(absent)).X;

    protected internal override void OnEnabled() => DrawList.Here.Add(this);
    protected internal override void OnDisabled() => DrawList.Here.Remove(this);
}
