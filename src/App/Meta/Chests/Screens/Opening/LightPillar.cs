using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>A fan of light that rises from the middle of its rectangle's lower edge, which is the mouth of an open chest.</summary>
public sealed class LightPillar : Graphic
{
    private const int Beams = 9;

    /// <summary>From 0 to 1.</summary>
    public float Length { get; set; }

    protected override void Draw(Brush brush, Area area)
    {
        if (Length <= 0)
            return;
        var mouth = area.At(At.Bottom);
        Glow.Draw(brush, mouth + new Vector2(0, 90), 300 * Length, Color.WithAlpha(0.45f));
        for (var i = 0; i < Beams; i++)
        {
            var side = i / (Beams - 1f) * 2 - 1;
            var flicker = 0.8f + 0.2f * (float)Math.Sin(Show.Clock.Unscaled * 9 + i * 2.4);
            var foot = mouth + new Vector2(side * area.Width * 0.36f, 0);
            var reach = new Vector2(side * area.Width * 0.55f, area.Height * (1 - 0.3f * side * side)) * Length * flicker;
            DrawBeam(brush, foot, reach, area.Width * (i % 2 == 0 ? 0.2f : 0.11f));
        }
    }

    /// <summary>A long diamond that is brightest just above its foot and clear at its corners.</summary>
    private void DrawBeam(Brush brush, Vector2 foot, Vector2 reach, float halfWidth)
    {
        var (bright, clear) = (Color.Lerp(Color, Color.White, 0.6f).WithAlpha(0.55f), Color.WithAlpha(0));
        var core = foot + reach * 0.08f;
        var (left, right) = (foot + reach * 0.5f - Vector2.UnitX * halfWidth, foot + reach * 0.5f + Vector2.UnitX * halfWidth);
        brush.Triangle(core, foot + reach, left, bright, clear, clear);
        brush.Triangle(core, right, foot + reach, bright, clear, clear);
        brush.Triangle(core, left, foot - Vector2.UnitY * 30, bright, clear, clear);
        brush.Triangle(core, foot - Vector2.UnitY * 30, right, bright, clear, clear);
    }
}
