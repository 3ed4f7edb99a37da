namespace Cairnfall.Stage.Tests;

/// <summary>A show with a canvas and no window: everything works but the pixels.</summary>
public sealed class Stand : IDisposable
{
    private readonly Show show = new();

    public Stand(int width = 1920, int height = 1080)
    {
        show.Screen = new Blank(width, height);
        Canvas = Canvas.Create("Canvas");
    }

    public Canvas Canvas { get; }

    public void Frame() => show.Frame(1 / 60.0);

    public void Resize(int width, int height) => show.Screen = new Blank(width, height);

    public void Dispose() => show.Dispose();

    private sealed class Blank(int width, int height) : IScreen
    {
        public int Width => width;
        public int Height => height;
        public void Begin() { }
        public void End() { }
    }
}
