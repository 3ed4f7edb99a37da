namespace Cairnfall.Stage;

/// <summary>Surface values shared by renderers: a change affects all of them.</summary>
public sealed class Material : MaterialInputs
{
    /// <summary>The default material. Do not change it.</summary>
    public static readonly Material Plain = new();

    public Material Copy()
    {
        var copy = new Material();
        copy.Take(this);
        return copy;
    }
}
