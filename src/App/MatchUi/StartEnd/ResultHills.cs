using System.Numerics;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>
/// The backdrop of a result window: the evening hills behind a grassy knoll with the shadow of the hero's stone. The sun and the
/// summit lie `HeroX` to the right of the middle. The rays turn only with a graphics card: without one, a backdrop is painted once.
/// </summary>
public sealed record ResultHills(float HeroX, bool HasSun, Hue Grass) : IBackdrop
{
    // In canvas units. The knoll is the cap of a great disc.
    private const float Horizon = -10, Summit = -250, Radius = 4400, Depth = 330;
    private const int Tufts = 46;

    private static readonly Color sunlight = Color.Hex(0xFFE9A0, 0.7f);
    private static readonly Icon tuft = new(p => Shapes.Polygon(p, [-55, 80, -85, -30, -25, 35, 0, -85, 25, 35, 85, -30, 55, 80]));

    private readonly EveningHills hills = new() { IsDimmed = !HasSun, SunAt = HeroX, Horizon = Horizon };

    public void Paint(Brush brush, Area area)
    {
        hills.Paint(brush, area);
        brush.Move(Vector2.Zero, 0, Vector2.One);
        if (HasSun)
            Rays.Draw(brush, area.Center + new Vector2(HeroX, Horizon + 10), 1100, sunlight);
        DrawKnoll(brush, area.Center + new Vector2(HeroX, Summit), area.Min.Y);
    }

    private void DrawKnoll(Brush brush, Vector2 summit, float bottom)
    {
        var middle = summit - new Vector2(0, Radius);
        // The gradient spans the whole disc, of which only the cap is seen.
        var foot = Color.Lerp(Grass.Light, Grass.Full, 2 * Radius / MathF.Max(Depth, summit.Y - bottom));
        brush.Panel(new Area(middle, middle).Grow(Radius), Radius, Grass.Light, foot);
        for (var i = 0; i < Tufts; i++)
            DrawTuft(brush, middle, i);
        brush.Move(summit - new Vector2(0, 158), 0, new(1, 0.3f));
        brush.Panel(new Area(default, default).Grow(250), 250, Palette.Shade.WithAlpha(0.4f), 40);
        brush.Move(Vector2.Zero, 0, Vector2.One);
    }

    /// <summary>Every second tuft stands on the ridge, the others on the slope.</summary>
    private void DrawTuft(Brush brush, Vector2 middle, int index)
    {
        var aside = (index - Tufts * 0.35f + Noise.At(index * 1.7f, 0.5f)) * 52;
        var down = index % 2 == 0 ? 0 : 30 + index * 67 % 230;
        var size = 13 + index * 5 % 9 + down * 0.04f;
        var place = middle + new Vector2(aside, MathF.Sqrt(Radius * Radius - aside * aside) - down + size * 0.5f);
        brush.Icon(tuft, place, size, Grass.Light, Color.Lerp(Grass.Light, Grass.Full, (Radius - place.Y + middle.Y + size) / Depth));
    }
}
