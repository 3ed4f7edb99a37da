namespace Cairnfall.Stage;

/// A named set of root objects that are loaded and unloaded together.
public sealed class Scene(string name)
{
    internal readonly List<SceneObject> roots = [];

    public string Name { get; } = name;
    public IReadOnlyList<SceneObject> Roots => roots;
}
