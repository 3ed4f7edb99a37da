using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

public static class TurnedEffects
{
    /// <summary>An instance at the world's origin.</summary>
    public static VFX? Get(this VFXPool pool, SceneObject? parent, Quaternion localRotation)
        => pool.Get(parent, Vector3.Zero, localRotation);
}
