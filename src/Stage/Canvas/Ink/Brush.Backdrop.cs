using System.Numerics;
using Raylib_cs;

namespace Cairnfall.Stage;

public sealed partial class Brush
{
    private Brush? easel;

    // PERF: the layers of a backdrop cover the window three or four times, which in software takes half of a screen's frame time.
    /// <summary>Without a graphics card the backdrop is painted once into a texture, and later frames only copy that.</summary>
    public void Backdrop(IBackdrop backdrop, Area area, float pixelsPerUnit)
    {
        var size = Vector2.Round(area.Size * pixelsPerUnit);
        if (Stage.Show.Device.HasGraphicsCard || Stage.Show.Current.Screen is not DesktopWindow window || size.X < 1 || size.Y < 1)
        {
            backdrop.Paint(this, area);
            return;
        }
        if (window.Backdrops.Open(backdrop, size, out var target))
        {
            PaintInto(target, backdrop, area);
            RenderTarget.BackToWindow(window.Width, window.Height);
        }
        var id = target.Picture | (IsFading(Color.White) ? InkShader.Plain : InkShader.Opaque);
        stencil.Draw(area.Min, area.Max, Vector2.Zero, Vector2.One, Color.White, Color.White, default, id);
    }

    /// <summary>Blending would also lower the target's alpha, so the colour mask keeps that at 1.</summary>
    private void PaintInto(RenderTarget target, IBackdrop backdrop, Area area)
    {
        easel ??= new Brush();
        backdrop.Paint(easel, area);
        target.Begin(Color.Black);
        Rlgl.ColorMask(true, true, true, false);
        easel.Show(Matrix4x4.CreateOrthographicOffCenter(area.Min.X, area.Max.X, area.Min.Y, area.Max.Y, -1, 1));
        Rlgl.ColorMask(true, true, true, true);
    }
}
