using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The attachment points of a body, for effects, numbers and icons.</summary>
public enum CharacterHandleType { Root = 0, Center = 1, Weapon = 2, Overhead = 3 }

/// <summary>A character's attachment points, found among its children by name.</summary>
public sealed class CharacterHandles : Behaviour
{
    private static readonly string[] names = Enum.GetNames<CharacterHandleType>();

    private readonly SceneObject?[] handles = new SceneObject?[names.Length];

    /// <summary>The object to scale or shake when the whole body does.</summary>
    public SceneObject? MainHolder { get; set; }

    public SceneObject? Root => GetHandle(CharacterHandleType.Root);
    public SceneObject? Center => GetHandle(CharacterHandleType.Center);
    public SceneObject? Weapon => GetHandle(CharacterHandleType.Weapon);
    public SceneObject? Overhead => GetHandle(CharacterHandleType.Overhead);

    /// <summary>Null if the body has no such point.</summary>
    public SceneObject? GetHandle(CharacterHandleType type) => handles[(int)type] ??= Find(Object, names[(int)type]);

    private static SceneObject? Find(SceneObject above, string name)
    {
        foreach (var child in above.Children)
        {
            if (child.Name == name)
                return child;
            if (Find(child, name) is { } found)
                return found;
        }
        return null;
    }
}
