namespace Cairnfall.Stage;

/// A window, or whatever else takes a picture.
public interface IScreen
{
    /// In pixels.
    int Width { get; }
    int Height { get; }

    /// Never 0: whoever divides by it or makes a threshold of it would fail silently.
    float DotsPerInch => 96;

    void Begin();
    void End();
}
