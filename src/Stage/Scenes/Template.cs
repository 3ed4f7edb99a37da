namespace Cairnfall.Stage;

/// <summary>
/// A description of an object with everything below it, to be copied as often as needed.
/// The builder gets the copy's new, still sleeping root and adds children and behaviours to it.
/// </summary>
public sealed class Template(string name, Action<SceneObject> build)
{
    public string Name => name;

    /// <summary>Unique among templates and scene objects, which share one series of numbers.</summary>
    public int Number { get; } = SceneObject.NextNumber();

    public string Layer { get; init; } = "Default";

    /// <summary>
    /// When this returns, the copy's active behaviours have woken. Without a parent the copy joins the active scene. With
    /// keepWorldPlace, the root's transform from the builder counts in world space, not relative to the parent.
    /// </summary>
    public SceneObject Copy(SceneObject? parent = null, bool keepWorldPlace = false)
    {
        SceneObject? copy = null;
        try
        {
            Show.Scenes.Cast.Build(() =>
            {
                copy = new SceneObject(name) { Layer = Layer };
                build(copy);
                if (parent is not null)
                    copy.SetParent(parent, keepWorldPlace);
            });
        }
        catch
        {
            copy?.Destroy();
            throw;
        }
        return copy!;
    }
}
