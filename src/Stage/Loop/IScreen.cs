namespace Cairnfall.Stage;

/// A window, or another surface that is drawn to.
public interface IScreen
{
    /// In pixels.
    int Width { get; }
    int Height { get; }

    /// Never 0, since callers divide by it and derive thresholds from it.
    float DotsPerInch => 96;

    void Begin();
    void End();
}
