using Cairnfall.App.Services;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Shows the frame rate in a corner of the window, in development runs only.</summary>
public sealed class OnScreenFpsCounter : FpsCounter
{
    private const int SortingOrder = 900;

    public static OnScreenFpsCounter Create(SceneObject? parent = null)
    {
        var label = Canvas.Create("FrameRate", SortingOrder, parent).Rect.AddLabel("Rate", "", 24);
        label.Rect.Pin(At.LowerLeft, 8, 4, 120, 36);
        return label.Object.Add<OnScreenFpsCounter>();
    }

    protected override void OnWake() => Enabled = Show.Device.IsDevelopment;
}
