using System.Numerics;
using Raylib_cs;

namespace Cairnfall.Stage;

/// <summary>A texture that a camera draws into instead of the window, to be shown on a canvas. Its background is transparent.</summary>
public sealed class CameraPicture : IDisposable
{
    /// <summary>The supersampling factors of small and large pictures, and the pixels from which a picture is large.</summary>
    private const float Fineness = 2, FinenessOfLarge = 1.5f, Large = 200 * 200;

    private RenderTarget? target;
    private int framesWaited;
    private bool wasHeld;

    /// <summary>In pixels of the window.</summary>
    public Vector2 Size { get; set; } = new(256);

    /// <summary>Width of the dark line in pixels of the window; null: as in a match.</summary>
    public float? Outline { get; set; }

    /// <summary>For a picture as large as the window: it is drawn as finely as the quality level draws the world.</summary>
    public bool FollowsQuality { get; init; }

    /// <summary>
    /// With FollowsQuality: the lines that even the lowest level draws, for smooth edges in small windows without more cost in large ones.
    /// </summary>
    public int LeastLines { get; init; }

    /// <summary>Null until a window has drawn it.</summary>
    public Texture? Texture { get; private set; }

    public void Dispose()
    {
        if (Raylib.IsWindowReady())
            target?.Dispose();
        target = null;
        Texture = null;
    }

    // PERF: in software the first touch of a large texture's memory takes as long as drawing into it.
    /// <summary>False in a large picture's first frames: one is left to what built its screen, the next only makes the texture.</summary>
    internal bool IsDue(int quality)
    {
        if (Show.Device.HasGraphicsCard || !Show.Current.IsInRealTime || Size.X * Size.Y < Large || framesWaited == 2)
            return true;
        if (++framesWaited == 2)
            Fit(quality);
        return false;
    }

    /// <summary>True if a late frame may show the last drawing again, which is never allowed twice in a row.</summary>
    internal bool Holds(bool isLate) => wasHeld = isLate && !wasHeld && Texture is not null;

    internal RenderTarget Open(int quality)
    {
        var open = Fit(quality);
        if (Texture?.Id != open.Picture)
            Texture = new Texture(open.Picture, (int)open.Size.X, (int)open.Size.Y, IsUpsideDown: true);
        return open;
    }

    private RenderTarget Fit(int quality)
    {
        target ??= new RenderTarget();
        var size = FollowsQuality
            ? Vector2.Max(
                PaintLevel.Of(quality).SizeFor(Vector2.Truncate(Size)), Vector2.Round(Size * MathF.Min(Fineness, LeastLines / Size.Y)))
            : TextureSize.Near(Size * (Size.X * Size.Y < Large ? Fineness : FinenessOfLarge));
        target.Fit(size, isFiltered: !FollowsQuality || size != Show.Canvases.ScreenSize);
        return target;
    }
}
