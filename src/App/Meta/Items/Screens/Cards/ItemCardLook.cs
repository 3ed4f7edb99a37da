using System.Numerics;
using Cairnfall.App.Save;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>The face of an item: its picture on its rarity's colours, the sign of its first effect, and one pip for each rarity.</summary>
public sealed class ItemCardLook : Graphic
{
    public const float Width = 150, Height = 170;

    private const float PipsApart = 17, PipRadius = 5.5f, FootHeight = 26, SignRadius = 25;
    private const float PictureSide = 9, PictureBottom = FootHeight + 12, PictureTop = 8;

    private static readonly PanelLook signDisc = new(Color.Hex(0x3A3158), Color.Hex(0x2A2140)) { Radius = 999, Outline = 3, InnerEdge = 2 };

    /// <summary>The tint of a grey card. Without it the card would look like a Common item.</summary>
    private static readonly Color dimmed = Color.Hex(0x8482A8);

    private CardLook plate = null!;
    private Glow glow = null!;
    private Picture picture = null!;
    private ItemEffectViewConfig? firstEffect;
    private Hue signHue;
    private int pips;

    public bool IsGrey
    {
        get => plate.IsLocked;
        set
        {
            plate.IsLocked = picture.IsGrey = value;
            plate.Color = picture.Color = value ? dimmed : Color.White;
            glow.Enabled = !value;
        }
    }

    /// <summary>Fills the rectangle, which should be Width by Height; scale it for a larger card.</summary>
    public static ItemCardLook Create(Rect parent)
    {
        var plate = parent.AddRect("Plate").Object.Add(new CardLook { Radius = 20, Thickness = 7, Gloss = 0, CatchesTouches = false });
        var glow = plate.Rect.AddGlow(Color.White.WithAlpha(0.42f));
        glow.Rect.Fill(18, 44, 18, 16);
        var picture = plate.Rect.AddPicture("Picture", null);
        picture.Rect.Fill(PictureSide, PictureBottom, PictureSide, PictureTop);
        return plate.Rect.AddRect("Marks").Object.Add(new ItemCardLook { plate = plate, glow = glow, picture = picture });
    }

    /// <summary>Has the picture and the sign of a card made before a list shows dozens of them at once.</summary>
    public static void Prepare(ItemSaveData item, ItemEffectViewConfig? effect, Canvas canvas)
    {
        effect?.EffectIcon.BakeAhead();
        effect?.ItemIcon(item.HeroId, item.EquipmentType)
            .Prepare(new(Width - 2 * PictureSide, Height - PictureBottom - PictureTop), canvas);
    }

    public void Show(ItemSaveData item, ItemEffectViewConfig? effect, Hue rarity)
    {
        picture.Icon = effect?.ItemIcon(item.HeroId, item.EquipmentType);
        firstEffect = effect;
        signHue = effect?.Hue ?? default;
        ShowRarity(item.Rarity, rarity);
    }

    /// <summary>For a found item, whose effects are not drawn yet.</summary>
    public void Show(Icon item, Rarity rarity, Hue colours)
    {
        picture.Icon = item;
        ShowRarity(rarity, colours);
    }

    public void ShowRarity(Rarity rarity, Hue colours)
    {
        plate.Hue = colours;
        pips = (int)rarity;
    }

    protected override void Draw(Brush brush, Area area)
    {
        var foot = new Area(area.Min + new Vector2(8, 14), new(area.Max.X - 8, area.Min.Y + 8 + FootHeight));
        brush.Panel(foot, 10, (IsGrey ? Palette.Locked : plate.Hue).Deep.WithAlpha(0.75f));
        for (var i = 0; i < pips; i++)
        {
            var middle = foot.Center + new Vector2((i - (pips - 1) / 2f) * PipsApart, 0);
            brush.Panel(new Area(middle, middle).Grow(PipRadius), PipRadius, IsGrey ? Palette.Locked.Light : Color.White);
        }
        if (firstEffect is not null)
            DrawSign(brush, firstEffect.EffectIcon, new Vector2(area.Max.X - SignRadius - 4, foot.Max.Y + SignRadius + 3));
    }

    private void DrawSign(Brush brush, Icon sign, Vector2 middle)
    {
        var hue = IsGrey ? Palette.Locked : signHue;
        signDisc.Draw(brush, new Area(middle, middle).Grow(SignRadius - 2), Color.White);
        brush.Icon(sign, middle, SignRadius * 0.66f, hue.Light, hue.Full);
    }
}
