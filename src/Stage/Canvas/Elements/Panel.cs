namespace Cairnfall.Stage;

/// A box with round corners, from its shadow to its pale inner edge.
public sealed class Panel : Graphic
{
    public PanelLook Look { get; set; } = Palette.Window;
    public Fill Fill { get; set; }
    public float FillAmount { get; set; } = 1;

    protected internal override void Draw(Brush brush, Area area)
    {
        if (Fill != Fill.Whole)
            brush.Reveal(Fill, FillAmount, area);
        Look.Draw(brush, area, Color);
    }
}
