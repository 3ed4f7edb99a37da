using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>Base of behaviours that are drawn in the world while they are enabled.</summary>
public abstract class Drawn : Behaviour
{
    private Material? own;

    /// <summary>Shared with every other renderer that uses it.</summary>
    public Material Material { get; set; } = Material.Plain;

    /// <summary>This renderer's own copy of the material, made on first access.</summary>
    public Material OwnMaterial => own is not null && own == Material ? own : Material = own = Material.Copy();

    /// <summary>Overrides of the material's values for this renderer alone.</summary>
    public MaterialInputs? Values { get; set; }

    internal Vector4 Input(MaterialInput input, Vector4 absent)
        => Values is not null && Values.Has(input) ? Values[input] : Material.Has(input) ? Material[input] : absent;

    internal float Input(MaterialInput input, float absent) => Input(input, new Vector4(absent)).X;

    protected internal override void OnEnabled() => DrawList.Here.Add(this);
    protected internal override void OnDisabled() => DrawList.Here.Remove(this);
}
