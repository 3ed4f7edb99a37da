using System.Numerics;
using Raylib_cs;

namespace Cairnfall.Stage;

/// What a camera draws into instead of the window, to be shown on a canvas. Clear where nothing stands.
public sealed class CameraPicture : IDisposable
{
    /// Drawn so many times as fine and shown smaller: smooth edges.
    private const int Fineness = 2;

    private RenderTarget? target;

    /// In pixels of the window.
    public Vector2 Size { get; set; } = new(256);

    /// Width of the dark line in pixels of the window; null: as in a match.
    public float? Outline { get; init; }

    /// None before a window has drawn it.
    public Texture? Texture { get; private set; }

    public void Dispose()
    {
        if (Raylib.IsWindowReady())
            target?.Dispose();
        (target, Texture) = (null, null);
    }

    internal RenderTarget Open()
    {
        target ??= new RenderTarget();
        target.Fit(Size * Fineness);
        if (Texture?.Id != target.Picture)
            Texture = new Texture(target.Picture, (int)target.Size.X, (int)target.Size.Y, IsUpsideDown: true);
        return target;
    }
}
