using System.Numerics;
using Raylib_cs;

namespace Cairnfall.Stage;

/// A render texture that a camera draws into instead of the window, to be shown on a canvas. Its background is transparent.
public sealed class CameraPicture : IDisposable
{
    /// The supersampling factor.
    private const int Fineness = 2;

    private RenderTarget? target;

    /// In pixels of the window.
    public Vector2 Size { get; set; } = new(256);

    /// Width of the dark line in pixels of the window; null: as in a match.
    public float? Outline { get; set; }

    /// For a picture as large as the window: it is drawn as finely as the quality level draws the world.
    public bool FollowsQuality { get; init; }

    /// With FollowsQuality: the supersampling factor that even the lowest level keeps.
    public float LeastFineness { get; init; }

    /// Null until a window has drawn it.
    public Texture? Texture { get; private set; }

    public void Dispose()
    {
        if (Raylib.IsWindowReady())
            target?.Dispose();
        target = null;
        Texture = null;
    }

    internal RenderTarget Open(int quality)
    {
        target ??= new RenderTarget();
        var size = FollowsQuality
            ? Vector2.Max(PaintLevel.Of(quality).SizeFor(Vector2.Truncate(Size)), Vector2.Round(Size * LeastFineness))
            : Size * Fineness;
        target.Fit(size, isFiltered: !FollowsQuality || size != Show.Canvases.ScreenSize);
        if (Texture?.Id != target.Picture)
            Texture = new Texture(target.Picture, (int)target.Size.X, (int)target.Size.Y, IsUpsideDown: true);
        return target;
    }
}
