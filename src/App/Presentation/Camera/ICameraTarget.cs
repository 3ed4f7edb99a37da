using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// An object that the camera can follow, with its movement and aim.
public interface ICameraTarget
{
    /// Null once the target is destroyed.
    SceneObject? Transform { get; }
    bool IsMoving { get; }
    bool IsAiming { get; }
    Vector3 CurrentAim { get; }
}
