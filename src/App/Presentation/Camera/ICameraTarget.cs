using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>An object that the camera can follow, with its movement and aim.</summary>
public interface ICameraTarget
{
    /// <summary>Null once the target is destroyed.</summary>
    SceneObject? Transform { get; }
    bool IsMoving { get; }
    bool IsAiming { get; }
    Vector3 CurrentAim { get; }
}
