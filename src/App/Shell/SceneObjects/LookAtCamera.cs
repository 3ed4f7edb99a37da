using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>A billboard: faces away from the camera, so that its front is readable, and never rolls.</summary>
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
