using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>A small key cap that shows a control's key, mouse or pad button.</summary>
public sealed class KeySign : Graphic, ISizeWish
{
    private static readonly PanelLook Cap = new(Color.White, Color.Hex(0xD5DCEE)) { Radius = 12, Outline = 3, Shadow = 4 };
    private const float Size = 24;

    private readonly TextBlock block = new();

    public string Text { get; set; } = "";

    /// <summary>Shown instead of the text.</summary>
    public Icon? Icon { get; set; }

    public Vector2 Wish
    {
        get
        {
            Set();
            return new(MathF.Max(44, block.Size.X + 22), 44);
        }
    }

    protected internal override void Draw(Brush brush, Area area)
    {
        Set();
        Cap.Draw(brush, area, Color);
        if (Icon is { } icon)
            brush.Icon(icon, area.Center, MathF.Min(area.Width, area.Height) * 0.38f, Palette.Ink * Color, Palette.Ink * Color);
        var top = area.Center.Y + block.Size.Y / 2;
        brush.Text(block, new(area.Center.X, top), TextLook.Plain, Palette.Ink * Color, Palette.Ink * Color, default);
    }

    private void Set() => block.Set(Text, Size, 0, 0.5f, Rect.Canvas?.SmallestText ?? 0);
}
