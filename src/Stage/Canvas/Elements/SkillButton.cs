using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>The appearance of a round skill button: colour, icon, cooldown and key.</summary>
public sealed class SkillButton : Graphic
{
    public SkillButton() => CatchesTouches = true;

    public Hue Hue { get; set; } = Palette.Orange;
    public bool IsPressed { get; set; }

    /// <summary>Pulses to draw attention.</summary>
    public bool IsCalling { get; set; }

    public Picture Icon { get; internal set; } = null!;

    /// <summary>The shade over the button; its FillAmount is the share of the cooldown that is left.</summary>
    public Picture Cooldown { get; internal set; } = null!;

    /// <summary>The cooldown in whole seconds, drawn on top.</summary>
    public Label Seconds { get; internal set; } = null!;

    /// <summary>The number of charges, at the lower edge.</summary>
    public Label Stacks { get; internal set; } = null!;

    public KeySign KeySign { get; internal set; } = null!;

    /// <summary>Dims the icon while the seconds are shown over it.</summary>
    protected internal override void OnLateUpdate()
        => Icon.Alpha = Seconds.Text.Length > 0 && Seconds.Object.Active && Cooldown.Object.Active ? 0.3f : 1;

    protected internal override void Draw(Brush brush, Area area)
    {
        var (middle, radius) = (area.Center, MathF.Min(area.Width, area.Height) / 2);
        var down = IsPressed ? 4 : 0;
        if (IsCalling)
            DrawLight(brush, middle, radius);
        Round(brush, middle.X, middle.Y - 9, radius + 2, Palette.Shade.WithAlpha(0.4f), Palette.Shade.WithAlpha(0.4f), 6);
        Round(brush, middle.X, middle.Y, radius + 5, Palette.Ink, Palette.Ink);
        Round(brush, middle.X, middle.Y, radius, Hue.Deep, Hue.Deep);
        Round(brush, middle.X, middle.Y + 3 - down, radius - 3, Hue.Light, Hue.Full);
        Round(brush, middle.X, middle.Y + 3 - down, radius * 0.84f, Hue.Full, Color.Lerp(Hue.Full, Hue.Light, 0.6f));
    }

    private void DrawLight(Brush brush, Vector2 middle, float radius)
    {
        var breath = 0.5f + 0.5f * (float)Math.Sin(Show.Clock.Unscaled * 5);
        var light = Palette.Golden.WithAlpha(0.55f + 0.35f * breath);
        Round(brush, middle.X, middle.Y, radius + 12 + 6 * breath, light, light, 10);
    }

    private void Round(Brush brush, float x, float y, float radius, Color top, Color bottom, float softness = 0)
        => brush.Panel(new(new(x - radius, y - radius), new(x + radius, y + radius)), radius, top * Color, bottom * Color, softness);
}
