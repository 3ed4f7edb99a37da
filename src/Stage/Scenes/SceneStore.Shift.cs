using System.Numerics;

namespace Cairnfall.Stage;

public sealed partial class SceneStore
{
    /// <summary>The sum of all shifts since scenes were last replaced. Patterns in world space start here, so they move along.</summary>
    public Vector3 Origin { get; private set; }

    /// <summary>Moves the whole world of the loaded scenes, cameras included, so that the picture stays the same. Canvases stay.</summary>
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
