using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// Faces away from the camera, so that what is painted on it can be read; it never leans to the side.
public sealed class LookAtCamera : Behaviour
{
    public CameraView? Camera { get; init; }

    protected override void OnLateUpdate()
    {
        if ((Camera ?? CameraView.Main) is not { } camera)
            return;
        var away = Object.Position - camera.Object.Position;
        Object.Rotation = Angles.Look(away with { X = 0 });
    }
}
