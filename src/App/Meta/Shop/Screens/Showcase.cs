using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>The lit niche in which a tall goods card shows its picture, and the two lines below it.</summary>
public sealed class Showcase(GoodsCard card) : Graphic
{
    private const float Side = 14, HeadHeight = 84, LineHeight = 104, FootHeight = 88, Floor = 64;

    public Label Line { get; private init; } = null!;

    /// <summary>The niche's colour; null for a darker shade of the card's.</summary>
    public Hue? Hue { get; set; }

    public static Showcase Of(KelButton button) => button.Object.GetFirstBelow<Showcase>()!;

    public static Showcase Furnish(GoodsCard card)
    {
        card.Header.Size = 38;
        card.Header.Rect.FillTop(HeadHeight - 6, Side + 8, 6);
        card.Foot.Rect.FillBottom(FootHeight - Side, Side, Side);
        card.Price.Label.Size = 34;
        var line = card.Face.AddLabel("Line", "", 28, TextLook.Thick);
        line.Shrinks = true;
        line.Rect.FillBottom(LineHeight, Side, FootHeight);
        var niche = card.Picture.Rect.Parent!.Fill(Side, FootHeight + LineHeight, Side, HeadHeight);
        return niche.Object.Add(new Showcase(card) { Line = line });
    }

    /// <summary>The picture stands on the niche's floor, in a square of this side.</summary>
    public void SetPictureSize(float side) => card.Picture.Rect.PinCenter(At.Bottom, 0, Floor + 0.38f * side, side, side);

    protected override void Draw(Brush brush, Area area)
    {
        var hue = Hue ?? card.Hue;
        brush.Panel(area.Grow(3), 23, hue.Light.WithAlpha(0.7f) * Color);
        brush.Panel(area, 20, Color.Lerp(hue.Full, Palette.Ink, 0.6f) * Color, Color.Lerp(hue.Full, Palette.Ink, 0.12f) * Color);
        Rays.Draw(brush, area.Center + new Vector2(0, 16), area.Width * 0.6f, hue.Light.WithAlpha(0.9f) * Color);
        var foot = new Vector2(area.Center.X, area.Min.Y + Floor + 4);
        var shadow = new Vector2(0.34f * card.Picture.Rect.Size.X, 14);
        brush.Panel(new Area(foot - shadow, foot + shadow), 14, Palette.Ink.WithAlpha(0.45f) * Color, softness: 16);
    }
}
