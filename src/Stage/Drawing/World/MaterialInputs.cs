using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>A set of named shader values.</summary>
public class MaterialInputs
{
    private static readonly string[] Names =
    [
        "_Color", "_Alpha", "_Glow_color", "_Blend", "_Gradient_Color", "_Fill", "_Progress",
        "_ColorB", "_Logo", "_XOffset", "_FadeValue", "_ImageIndex", "_MainTexture",
    ];

    private readonly Vector4[] values = new Vector4[Names.Length];
    private uint set;

    public float GetFloat(string name) => values[Find(name)].X;
    public Color GetColor(string name) => ToColor(values[Find(name)]);

    public void Set(string name, float value) => Set(name, new Vector4(value));
    public void Set(string name, Color value) => Set(name, new Vector4(value.R, value.G, value.B, value.A));

    /// <summary>The texture's offset, under "_MainTexture".</summary>
    public void Set(string name, Vector2 offset) => Set(name, new Vector4(offset, 0, 0));

    public void Clear() => set = 0;

    internal bool Has(MaterialInput input) => (set & 1u << (int)input) != 0;
    internal Vector4 this[MaterialInput input] => values[(int)input];

    internal void Take(MaterialInputs other)
    {
        other.values.CopyTo(values, 0);
        set = other.set;
    }

    private void Set(string name, Vector4 value)
    {
        var at = Find(name);
        values[at] = value;
        set |= 1u << at;
    }

    private static int Find(string name)
    {
        var at = Array.IndexOf(Names, name);
        return at >= 0 ? at : throw new ArgumentException($"No surface has an input {name}; there are {string.Join(", ", Names)}.");
    }

    private static Color ToColor(Vector4 value) => new(value.X, value.Y, value.Z, value.W);
}

/// <summary>In the order of MaterialInputs.Names.</summary>
internal enum MaterialInput
{
    Color, Alpha, Glow, Blend, Gradient, Fill, Progress,
    ColorB, Logo, XOffset, FadeValue, ImageIndex, MainTexture,
}
