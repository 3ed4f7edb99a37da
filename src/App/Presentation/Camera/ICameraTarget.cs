using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Whom the camera follows, and where he looks.
public interface ICameraTarget
{
    /// None once it is gone.
    SceneObject? Transform { get; }
    bool IsMoving { get; }
    bool IsAiming { get; }
    Vector3 CurrentAim { get; }
}
