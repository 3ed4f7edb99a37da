/*
 * Describes a box with round corners and paints it from back to front: shadow, outline, inner
 * edge, fill, gloss. A layer whose length or strength is 0 is skipped, except for the fill. The
 * tint's alpha fades all layers together.
 */
namespace Cairnfall.Stage;

/// <summary>How a box with round corners is painted. Lengths in canvas units.</summary>
public sealed record PanelLook(Color Top, Color Bottom)
{
    public PanelLook(Color color) : this(color, color) { }

    public float Radius { get; init; } = 18;

    public float Outline { get; init; }
    public Color OutlineColor { get; init; } = Palette.Ink;

    /// <summary>A pale line just inside the edge.</summary>
    public float InnerEdge { get; init; }

    /// <summary>Light on the upper part, from 0 to 1.</summary>
    public float Gloss { get; init; }

    /// <summary>How far a soft shadow falls down.</summary>
    public float Shadow { get; init; }

    public void Draw(Brush brush, Area area, Color tint)
    {
        // No corner exceeds half the shorter side, so a Radius of 999 makes a pill: an area of 200
        // by 40 gets 20.
        var radius = MathF.Min(Radius, MathF.Min(area.Width, area.Height) / 2);
        var inner = area.Grow(-InnerEdge);
        var opacity = MathF.Min(Top.A, Bottom.A) * tint.A;
        var shadow = Palette.Shade.WithAlpha(0.45f * tint.A);
        // Y points up, so the negative shift moves the shadow down, by 12.6 for a Shadow of 18.
        if (Shadow > 0)
            brush.Rim(area.Shift(0, -Shadow * 0.7f), radius, shadow, shadow, area, radius, opacity, Shadow);
        var line = OutlineColor.WithAlpha(OutlineColor.A * tint.A);
        if (Outline > 0)
            brush.Rim(area.Grow(Outline), radius + Outline, line, line, area, radius, opacity);
        if (InnerEdge > 0)
            brush.Rim(area, radius, Light(Top, 0.34f) * tint, Light(Bottom, 0.16f) * tint, inner, radius, opacity);
        (area, radius) = (inner, MathF.Max(0, radius - InnerEdge));
        // The fill lies inside the inner edge, with its radius reduced by the same width to keep
        // the curves parallel.
        brush.Panel(area, radius, Top * tint, Bottom * tint);
        if (Gloss > 0)
            DrawGloss(brush, area, radius, Gloss * tint.A);
    }

    private static void DrawGloss(Brush brush, Area area, float radius, float strength)
    {
        var inset = MathF.Min(8, area.Height * 0.09f);
        // At a height of 100 the inset is 8, and the gloss runs from 47 to 8 below the top.
        var upper = new Area(new(area.Min.X + inset, area.Max.Y - area.Height * 0.47f), new(area.Max.X - inset, area.Max.Y - inset));
        brush.Panel(upper, MathF.Max(0, radius - inset), Color.White.WithAlpha(strength), Color.White.WithAlpha(strength * 0.35f));
    }

    private static Color Light(Color color, float share) => Color.Lerp(color, Color.White, share).WithAlpha(color.A);
}
