namespace Cairnfall.Stage;

/// <summary>Base of raised elements that sink when pressed: buttons, cards and tabs.</summary>
public abstract class Plate : Graphic
{
    private const float ReleaseSeconds = 0.08f;

    private float sink;

    protected Plate() => CatchesTouches = true;

    public Hue Hue { get; set; } = Palette.Blue;
    public float Radius { get; set; } = 26;

    /// <summary>The height of the plate's visible side, in canvas units.</summary>
    public float Thickness { get; set; } = 9;

    public float Gloss { get; set; } = 0.3f;

    /// <summary>Sinks at once and rises over a short time. Set by the behaviour that handles the press.</summary>
    public bool IsPressed { get; set; }

    /// <summary>Draws the plate grey, whatever its hue.</summary>
    public bool IsLocked { get; set; }

    /// <summary>Pulses to draw attention.</summary>
    public bool IsCalling { get; set; }

    /// <summary>The parent of the plate's content, which sinks with it.</summary>
    public Rect Face => field ??= Rect.AddRect("Face").Fill(0, Thickness);

    protected internal override void OnUpdate()
    {
        var next = IsPressed ? 1 : MathF.Max(0, sink - Show.Clock.UnscaledDelta / ReleaseSeconds);
        if (next == sink)
            return;
        sink = next;
        MoveFace();
    }

    protected internal override void Draw(Brush brush, Area area)
    {
        const float outline = 5;
        var (hue, sunk) = (IsLocked ? Palette.Locked : Hue, sink * Thickness * 0.7f);
        if (IsCalling)
            DrawLight(brush, area);
        var body = area with { Max = new(area.Max.X, area.Max.Y - sunk) };
        var face = new Area(new(area.Min.X, area.Min.Y + Thickness - sunk), body.Max);
        var inner = face.Grow(-3);
        var (ink, deep) = (Palette.Ink.WithAlpha(Alpha), hue.Deep.WithAlpha(Alpha));
        brush.Rim(body.Grow(outline), Radius + outline, ink, ink, body, Radius, Alpha);
        brush.Rim(body, Radius, deep, deep, face, Radius, Alpha);
        brush.Rim(face, Radius, Rim(hue.Light), Rim(hue.Full), inner, Radius, Alpha);
        brush.Panel(inner, Radius - 3, hue.Light * Color, hue.Full * Color);
        if (Gloss <= 0)
            return;
        var shine = new Area(new(inner.Min.X + 5, inner.Max.Y - inner.Height * 0.46f), new(inner.Max.X - 5, inner.Max.Y - 5));
        brush.Panel(shine, Radius - 8, Color.White.WithAlpha(Gloss * Alpha), Color.White.WithAlpha(Gloss * 0.4f * Alpha));
    }

    private void DrawLight(Brush brush, Area area)
    {
        var breath = 0.5f + 0.5f * (float)Math.Sin(Show.Clock.Unscaled * 5);
        brush.Panel(area.Grow(8 + 6 * breath), Radius + 12, Palette.Golden.WithAlpha((0.55f + 0.35f * breath) * Alpha), 10);
    }

    private void MoveFace()
    {
        var down = sink * Thickness * 0.7f;
        Face.Fill(0, Thickness - down, 0, down);
    }

    private Color Rim(Color color) => Color.Lerp(color, Color.White, 0.35f).WithAlpha(color.A) * Color;
}
