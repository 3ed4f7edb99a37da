namespace Cairnfall.Stage;

/// Objects that come and go together.
public sealed class Scene(string name)
{
    public string Name { get; } = name;
    public List<SceneObject> Roots { get; } = [];
}
