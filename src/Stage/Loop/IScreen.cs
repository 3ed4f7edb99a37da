namespace Cairnfall.Stage;

/// <summary>A window, or another surface that is drawn to.</summary>
public interface IScreen
{
    /// <summary>In pixels.</summary>
    int Width { get; }

    /// <summary>In pixels.</summary>
    int Height { get; }

    /// <summary>Never 0, since callers divide by it and derive thresholds from it.</summary>
    float DotsPerInch => 96;

    /// <summary>Pictures a second that the display shows; 0 if it does not say.</summary>
    int RefreshRate => 0;

    /// <summary>False while a part of the world in view is still being made.</summary>
    bool ShowsWholeWorld => true;

    /// <summary>While true, the show waits in Begin, unless Show.RunsMinimized is set.</summary>
    bool IsMinimized => false;

    /// <summary>The system's clipboard; null for a screen that has none.</summary>
    string? Clipboard { get => null; set { } }

    /// <summary>Hands over this frame as a PNG file when it has been drawn. A screen without pixels never does.</summary>
    void TakePicture(Action<byte[]> taken) { }

    void Begin();
    void End();
}
