namespace Cairnfall.Stage;

/// How surfaces look that share it: whoever changes it changes all of them.
public sealed class Material : MaterialInputs
{
    /// What everything wears that was given nothing else. Leave it as it is.
    public static readonly Material Plain = new();

    public Material Copy()
    {
        var copy = new Material();
        copy.Take(this);
        return copy;
    }
}
