using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>The halo of a campfire, drawn over the picture of the camera that sees it.</summary>
public sealed class Firelight(CameraView camera, Vector3 fire) : Graphic
{
    private static readonly Color warm = Color.Hex(0xFFA040);

    /// <summary>Widens `degrees` so that the picture's middle 1920 by 1080 units show the same scene in a window of any shape.</summary>
    public static float FitToPage(float degrees, Rect picture)
        => 2 * Angles.Degrees(MathF.Atan(MathF.Tan(Angles.Radians(degrees / 2)) * picture.Size.Y / MenuLayout.PageHeight));

    protected override void Draw(Brush brush, Area area)
    {
        if (camera.IsDestroyed || camera.Picture is { Texture: null })
            return;
        var seen = camera.ToViewport(fire + new Vector3(0, 0.5f, 0));
        var flicker = Campfire.Flicker;
        Glow.Draw(brush, area.At(new(seen.X, seen.Y)), 260 + 50 * flicker, warm.WithAlpha(0.18f + 0.14f * flicker));
    }
}
