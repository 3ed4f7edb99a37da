using System.Numerics;
using Raylib_cs;

namespace Cairnfall.Stage;

/// Where a camera draws: the window itself, or a smaller picture that is stretched over it.
internal sealed class RenderTarget : IDisposable
{
    private const int Linear = 0x2601, MinFilter = 0x2801, MagFilter = 0x2800;

    private uint frame, color, depth;

    public Vector2 Size { get; private set; }
    private bool IsWindow => frame == 0;

    /// Takes the window's size, less if it has more lines than allowed.
    public void Fit(int width, int height, int mostLines)
    {
        var share = MathF.Min(1, mostLines / (float)height);
        var wanted = new Vector2(MathF.Round(width * share), MathF.Round(height * share));
        if (wanted == Size)
            return;
        Dispose();
        Size = wanted;
        if (share >= 1)
            return;
        frame = Rlgl.LoadFramebuffer();
        unsafe
        {
            color = Rlgl.LoadTexture(null, (int)Size.X, (int)Size.Y, PixelFormat.UncompressedR8G8B8A8, 1);
        }
        Rlgl.TextureParameters(color, MinFilter, Linear);
        Rlgl.TextureParameters(color, MagFilter, Linear);
        depth = Rlgl.LoadTextureDepth((int)Size.X, (int)Size.Y, true);
        Rlgl.FramebufferAttach(frame, color, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.FramebufferAttach(frame, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
    }

    /// Without a background, what is there stays behind everything new.
    public void Begin(Color? background)
    {
        Rlgl.EnableFramebuffer(frame);
        Rlgl.Viewport(0, 0, (int)Size.X, (int)Size.Y);
        var paint = (background ?? Color.Black).Packed();
        Rlgl.ClearColor((byte)paint, (byte)(paint >> 8), (byte)(paint >> 16), byte.MaxValue);
        Rlgl.ColorMask(background is not null, background is not null, background is not null, background is not null);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
    }

    public void Show(int width, int height)
    {
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, width, height);
        if (IsWindow)
            return;
        var picture = new Texture2D { Id = color, Width = (int)Size.X, Height = (int)Size.Y, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };
        // Pictures drawn this way lie upside down.
        Raylib.DrawTexturePro(picture, new Rectangle(0, 0, Size.X, -Size.Y), new Rectangle(0, 0, width, height), default, 0, Raylib_cs.Color.White);
        Rlgl.DrawRenderBatchActive();
    }

    public void Dispose()
    {
        if (!IsWindow)
            Rlgl.UnloadFramebuffer(frame);
        if (color != 0)
            Rlgl.UnloadTexture(color);
        (frame, color, depth) = (0, 0, 0);
    }
}
