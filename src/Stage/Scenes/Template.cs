namespace Cairnfall.Stage;

/// A description of an object with everything below it, to be copied as often as needed.
/// The builder gets the copy's new, still sleeping root and adds children and behaviours to it.
public sealed class Template(string name, Action<SceneObject> build)
{
    public string Name => name;

    /// Templates have numbers of the same kind as objects.
    public int Number { get; }

    public string Layer { get; init; } = "Default";

    /// When this returns, everything active in the copy has woken. Without a parent it stands in the active scene.
    public SceneObject Copy(SceneObject? parent = null, bool keepWorldPlace = false) => throw new NotImplementedException();

    internal Action<SceneObject> Build => build;
}
