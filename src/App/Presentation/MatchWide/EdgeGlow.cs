using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>A soft light along the edges of the screen.</summary>
public sealed class EdgeGlow : Graphic
{
    /// <summary>Widths in canvas units of the strong rim and of the faint glow further in.</summary>
    private const float Rim = 60, Breath = 190;

    protected override void Draw(Brush brush, Area area)
    {
        if (Alpha <= 0)
            return;
        Side(new Area(area.Min, new Vector2(area.Min.X, area.Max.Y)));
        Side(new Area(new Vector2(area.Max.X, area.Min.Y), area.Max));
        Side(new Area(area.Min, new Vector2(area.Max.X, area.Min.Y)));
        Side(new Area(new Vector2(area.Min.X, area.Max.Y), area.Max));

        void Side(Area edge)
        {
            brush.Panel(edge.Grow(Rim / 2), 0, Color, Rim);
            brush.Panel(edge.Grow(1), 0, Color.WithAlpha(Color.A * 0.6f), Breath);
        }
    }
}
