using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.Stage.Shapes;

namespace Cairnfall.App.Meta.Screens;

/// <summary>A word on a coloured band with swallow tails: a rarity, "NEW", "This month". In a row it is as wide as its word.</summary>
public sealed class Ribbon : Graphic, ISizeWish
{
    private static readonly Icon tail = new(p => Polygon(p, [-80, -62, 92, -62, 44, 0, 92, 62, -80, 62]));
    private static readonly PanelLook band = new(Color.White, Color.Hex(0xD2D0DE)) { Radius = 8, Outline = 4, Gloss = 0.25f };

    private Label? label;

    public Vector2 Wish => new(MathF.Max(150, (label?.Wish.X ?? 0) + 2 * Rect.Size.Y + 16), Rect.Size.Y);

    public Ribbon Show(string text, Color color)
    {
        label ??= Rect.AddLabel("Word", "", 26);
        label.Rect.Fill(0, 6);
        label.Text = text;
        Color = color;
        return this;
    }

    protected override void Draw(Brush brush, Area area)
    {
        var reach = area.Height * 0.6f;
        var folded = Color.Lerp(Color, Palette.Ink, 0.32f).WithAlpha(Alpha);
        for (var side = -1; side <= 1; side += 2)
        {
            brush.Move(area.Center + new Vector2(side * (area.Width / 2 - reach), -5), 0, new(side, 1));
            brush.IconOutline(tail, Vector2.Zero, reach, Palette.Ink.WithAlpha(Alpha), 4);
            brush.Icon(tail, Vector2.Zero, reach, folded, folded);
        }
        brush.Move(Vector2.Zero, 0, Vector2.One);
        band.Draw(brush, new Area(area.Min + new Vector2(reach, 6), area.Max - new Vector2(reach, 0)), Color);
    }
}
