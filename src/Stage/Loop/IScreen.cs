namespace Cairnfall.Stage;

/// A window, or whatever else takes a picture.
public interface IScreen
{
    int Width { get; }
    int Height { get; }

    void Begin();
    void End();
}
