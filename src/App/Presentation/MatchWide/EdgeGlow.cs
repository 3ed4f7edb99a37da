using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App;

/// A soft light along the edges of the screen.
public sealed class EdgeGlow : Graphic
{
    /// How far it reaches in, in canvas units.
    private const float Reach = 170;

    protected override void Draw(Brush brush, Area area)
    {
        if (Alpha <= 0)
            return;
        Side(new Area(area.Min, new Vector2(area.Min.X, area.Max.Y)));
        Side(new Area(new Vector2(area.Max.X, area.Min.Y), area.Max));
        Side(new Area(area.Min, new Vector2(area.Max.X, area.Min.Y)));
        Side(new Area(new Vector2(area.Min.X, area.Max.Y), area.Max));

        void Side(Area edge) => brush.Panel(edge.Grow(Reach / 4), 0, Color, Reach);
    }
}
