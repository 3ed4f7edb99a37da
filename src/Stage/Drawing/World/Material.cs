namespace Cairnfall.Stage;

/// Surface values shared by renderers: a change affects all of them.
public sealed class Material : MaterialInputs
{
    /// The default material. Do not change it.
    public static readonly Material Plain = new();

    public Material Copy()
    {
        var copy = new Material();
        copy.Take(this);
        return copy;
    }
}
