namespace Cairnfall.Stage;

/// A window, or another surface that is drawn to.
public interface IScreen
{
    /// In pixels.
    int Width { get; }
    int Height { get; }

    /// Never 0, since callers divide by it and derive thresholds from it.
    float DotsPerInch => 96;

    /// Pictures a second that the display shows; 0 if it does not say.
    int RefreshRate => 0;

    /// False while a part of the world in view is still being made.
    bool ShowsWholeWorld => true;

    /// While true, the show waits in Begin, unless Show.RunsMinimized is set.
    bool IsMinimized => false;

    /// The system's clipboard; null for a screen that has none.
    string? Clipboard { get => null; set { } }

    /// Hands over this frame as a PNG file when it has been drawn. A screen without pixels never does.
    void TakePicture(Action<byte[]> taken) { }

    void Begin();
    void End();
}
