using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>The canvas of all windows, above the other canvases.</summary>
public sealed class WindowCanvas : Behaviour
{
    private const int SortingOrder = 100;

    /// <summary>Creates the canvas, the fade below the windows and the focus above them.</summary>
    public static void Create(SceneObject parent)
    {
        var canvas = Canvas.Create("Windows", SortingOrder, parent);
        canvas.Object.Add<WindowCanvas>();
        var fade = canvas.Rect.AddPanel("Fade", new PanelLook(Color.White) { Radius = 0 });
        fade.Object.Add<WindowFade>();
        FocusView.Create(parent);
    }
}
