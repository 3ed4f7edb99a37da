using Cairnfall.Stage;

namespace Cairnfall.App;

/// A picture, or the sign that it is still loading.
public sealed class IconWithLoader : Behaviour
{
    public required SceneObject Icon { get; init; }
    public required SceneObject Loader { get; init; }

    public void SetLoading(bool loading) => (Icon.Active, Loader.Active) = (!loading, loading);
}
