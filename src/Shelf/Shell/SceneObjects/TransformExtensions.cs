using Cairnfall.Stage;

namespace Cairnfall.Shelf;

public static class TransformExtensions
{
    /// <summary>Returns the object, which may be null.</summary>
    public static SceneObject? SetLocalY(this SceneObject? target, float y)
    {
        target?.LocalPosition = target.LocalPosition with { Y = y };
        return target;
    }
}
