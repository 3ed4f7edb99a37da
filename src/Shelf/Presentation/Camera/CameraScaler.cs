using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Fits an orthographic camera inside the interface to the size of its canvas.</summary>
public sealed class CameraScaler : Behaviour
{
    public CameraView? Cam { get; init; }

    protected override void OnStart()
    {
        if (Cam is null)
        {
            Show.Log.Error("Missing camera. Can't scale camera properly.");
            return;
        }
        if (Object.GetAbove<Canvas>()?.Root is not { } canvas)
        {
            Show.Log.Error("Canvas is null. Can't scale camera properly.");
            return;
        }
        var scale = canvas.Object.LocalScale;
        Cam.OrthographicSize *= canvas.Size.Y * scale.Y / canvas.ReferenceHeight;
        Cam.Near *= scale.X;
        Cam.Far *= scale.X;
    }
}
