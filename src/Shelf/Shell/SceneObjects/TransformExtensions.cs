using Cairnfall.Stage;

namespace Cairnfall.Shelf;

public static class TransformExtensions
{
    /// Returns the object, which may be null.
    public static SceneObject? SetLocalY(this SceneObject? target, float y)
    {
        target?.LocalPosition = target.LocalPosition with { Y = y };
        return target;
    }
}
