namespace Cairnfall.Stage;

/// <summary>A rounded box, with shadow, outline and inner edge as its Look says.</summary>
public sealed class Panel : Graphic
{
    public PanelLook Look { get; set; } = Palette.Window;
    public Fill Fill { get; set; }
    public float FillAmount { get; set; } = 1;

    protected internal override void Draw(Brush brush, Area area)
    {
        if (Fill != Fill.Whole && FillAmount <= 0)
            return;
        if (Fill == Fill.Clock)
            brush.Reveal(Fill, FillAmount, area);
        else if (Fill != Fill.Whole)
            area = Share(area);
        Look.Draw(brush, area, Color);
    }

    /// <summary>The filled part of the area; a short one keeps its round ends.</summary>
    private Area Share(Area area)
    {
        var share = Math.Clamp(FillAmount, 0, 1);
        var least = MathF.Min(area.Width, area.Height);
        return area with
        {
            Max = Fill == Fill.Right
                ? new(area.Min.X + MathF.Max(least, area.Width * share), area.Max.Y)
                : new(area.Max.X, area.Min.Y + MathF.Max(least, area.Height * share)),
        };
    }
}
