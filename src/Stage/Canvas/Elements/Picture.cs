namespace Cairnfall.Stage;

/// <summary>Draws an icon, a still or what a camera sees. With none of them it draws nothing but can still catch touches.</summary>
public sealed class Picture : Graphic
{
    public Icon? Icon { get; set; }

    /// <summary>Replaces the icon once it has been drawn. It is stretched to the rectangle; an icon keeps its proportions.</summary>
    public CameraPicture? Live { get; set; }

    /// <summary>Read anew each frame: a camera picture that changes size gets another texture just before the canvas is drawn.</summary>
    public Texture? Texture => Live?.Texture;

    /// <summary>The bottom colour of the icon's gradient.</summary>
    public Color? Shade { get; set; }

    /// <summary>In canvas units; 0 = none.</summary>
    public float Outline { get; set; } = 4;

    public Color Ink { get; set; } = Palette.Ink;

    public Fill Fill { get; set; }
    public float FillAmount { get; set; } = 1;

    /// <summary>Draws in greyscale, for things that are locked.</summary>
    public bool IsGrey { get; set; }

    protected internal override void Draw(Brush brush, Area area)
    {
        if (Fill != Fill.Whole)
            brush.Reveal(Fill, FillAmount, area);
        if (Texture is { } texture)
            brush.Texture(texture, area, Color, IsGrey ? 1 : 0);
        else if (Icon is Still still)
            brush.Still(still, area, PixelsPerUnit(), Color, IsGrey ? 1 : 0);
        else if (Icon is { } icon)
            DrawIcon(brush, icon, area);
    }

    /// <summary>Follows the object's scale only up and in whole steps, so a still is not drawn anew while it pops or bounces.</summary>
    private float PixelsPerUnit()
    {
        var canvas = Rect.RootCanvas;
        var scale = 1f;
        for (var above = Object; above is not null && above != canvas?.Object; above = above.Parent)
            scale *= MathF.Abs(above.LocalScale.Y);
        return (canvas?.ScaleFactor ?? 1) * MathF.Max(1, MathF.Ceiling(scale - 0.35f));
    }

    private void DrawIcon(Brush brush, Icon icon, Area area)
    {
        var radius = MathF.Min(area.Width, area.Height) / 2 - Outline;
        if (radius <= 0)
            return;
        if (Outline > 0)
            brush.IconOutline(icon, area.Center, radius, Ink.WithAlpha(Ink.A * Alpha), Outline);
        var (top, bottom) = (Color, Shade?.WithAlpha(Alpha) ?? Color);
        brush.Icon(icon, area.Center, radius, IsGrey ? top.ToGrey() : top, IsGrey ? bottom.ToGrey() : bottom);
    }
}
