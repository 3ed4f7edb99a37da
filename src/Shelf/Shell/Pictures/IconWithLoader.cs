using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Shows an icon, or a loading indicator in its place.</summary>
public sealed class IconWithLoader : Behaviour
{
    public required SceneObject Icon { get; init; }
    public required SceneObject Loader { get; init; }

    /// <summary>The graphic that takes the loader's colour, if not the loader itself.</summary>
    public Graphic? LoaderImage { get; init; }

    public Color LoaderColor
    {
        get => Coloured.Color;
        set => Coloured.Color = value;
    }

    private Graphic Coloured => LoaderImage ?? Loader.Get<Graphic>()!;

    public void SetLoading(bool loading) => (Icon.Active, Loader.Active) = (!loading, loading);
}
