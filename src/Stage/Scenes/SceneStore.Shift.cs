using System.Numerics;

namespace Cairnfall.Stage;

public sealed partial class SceneStore
{
    /// The sum of all shifts since the scenes were last replaced. Patterns in world space start here, so that they move along.
    public Vector3 Origin { get; private set; }

    /// Moves the whole world of the loaded scenes, cameras included, so that the picture stays the same. Canvases stay.
    public void ShiftWorld(Vector3 shift)
    {
        Origin += shift;
        foreach (var scene in loaded)
        {
            foreach (var root in scene.roots)
            {
                if (root.Get<Rect>() is null)
                    root.LocalPosition += shift;
            }
        }
        foreach (var behaviour in cast.All)
        {
            if (!behaviour.IsDestroyed)
                behaviour.OnWorldShifted(shift);
        }
    }
}
