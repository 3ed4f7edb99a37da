namespace Cairnfall.Stage;

/// <summary>The tail of a speech bubble. It points down unless its object is rotated.</summary>
public sealed class BubbleTail : Graphic
{
    private static readonly Icon Tip = new(p => Shapes.Polygon(p, [-85, -80, 85, -80, 0, 60]));

    public PanelLook Look { get; set; } = Palette.Bubble;

    protected internal override void Draw(Brush brush, Area area)
    {
        var radius = MathF.Min(area.Width, area.Height) / 2;
        brush.Reveal(Fill.Up, 0.72f, area);
        brush.IconOutline(Tip, area.Center, radius, Look.OutlineColor * Color, Look.Outline);
        brush.Reveal(Fill.Whole, 1, area);
        brush.Icon(Tip, area.Center, radius, Look.Bottom * Color, Look.Bottom * Color);
    }
}
