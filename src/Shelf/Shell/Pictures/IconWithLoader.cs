using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// Shows an icon, or a loading indicator in its place.
public sealed class IconWithLoader : Behaviour
{
    public required SceneObject Icon { get; init; }
    public required SceneObject Loader { get; init; }

    /// The graphic that takes the loader's colour, if not the loader itself.
    public Graphic? LoaderImage { get; init; }

    public Color LoaderColor
    {
        get => Coloured.Color;
        set => Coloured.Color = value;
    }

    private Graphic Coloured => LoaderImage ?? Loader.Get<Graphic>()!;

    public void SetLoading(bool loading) => (Icon.Active, Loader.Active) = (!loading, loading);
}
