using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// The grassy hilltop in the foreground of a result window: the cap of a great disc, with tufts and the shadow of the hero's stone.
public sealed class Knoll : Graphic
{
    /// How far the slope falls below the summit within the page, in canvas units.
    public const float Drop = 230;

    private const float Radius = 4400, Depth = 330;
    private const int Tufts = 46;

    private static readonly Icon tuft = new(p => Shapes.Polygon(p, [-55, 80, -85, -30, -25, 35, 0, -85, 25, 35, 85, -30, 55, 80]));

    /// From the middle of the rectangle.
    public required Vector2 Summit { get; init; }
    public required Hue Hue { get; init; }

    protected override void Draw(Brush brush, Area area)
    {
        var summit = area.Center + Summit;
        var middle = summit - new Vector2(0, Radius);
        // The gradient spans the whole disc, of which only the cap is seen.
        var foot = Color.Lerp(Hue.Light, Hue.Full, 2 * Radius / MathF.Max(Depth, summit.Y - area.Min.Y));
        brush.Panel(new Area(middle, middle).Grow(Radius), Radius, Hue.Light, foot);
        for (var i = 0; i < Tufts; i++)
            DrawTuft(brush, middle, i);
        brush.Move(summit - new Vector2(0, 158), 0, new(1, 0.3f));
        brush.Panel(new Area(default, default).Grow(250), 250, Palette.Shade.WithAlpha(0.4f), 40);
    }

    /// Every second tuft stands on the ridge, the others on the slope.
    private void DrawTuft(Brush brush, Vector2 middle, int index)
    {
        var aside = (index - Tufts * 0.35f + Noise.At(index * 1.7f, 0.5f)) * 52;
        var down = index % 2 == 0 ? 0 : 30 + index * 67 % 230;
        var size = 13 + index * 5 % 9 + down * 0.04f;
        var place = middle + new Vector2(aside, MathF.Sqrt(Radius * Radius - aside * aside) - down + size * 0.5f);
        brush.Icon(tuft, place, size, Hue.Light, Color.Lerp(Hue.Light, Hue.Full, (Radius - place.Y + middle.Y + size) / Depth));
    }
}
