using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// A picture, or the sign that it is still loading.
public sealed class IconWithLoader : Behaviour
{
    public required SceneObject Icon { get; init; }
    public required SceneObject Loader { get; init; }

    /// What has the loader's colour, if it is not the loader itself.
    public Graphic? LoaderImage { get; init; }

    public Color LoaderColor
    {
        get => Coloured.Color;
        set => Coloured.Color = value;
    }

    private Graphic Coloured => LoaderImage ?? Loader.Get<Graphic>()!;

    public void SetLoading(bool loading) => (Icon.Active, Loader.Active) = (!loading, loading);
}
