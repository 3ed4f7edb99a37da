using System.Numerics;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>The face of a hero's card: the hero on its colour, with level, name and card bar.</summary>
public sealed class HeroCardLook
{
    public const float Width = 300, Height = 440;

    private const float FootHeight = 122, Thickness = 9, PictureSide = 4, PictureTop = 14;

    private static readonly PanelLook foot = new(Color.Hex(0x3A3158), Color.Hex(0x2A2140)) { Radius = 22, Outline = 3, InnerEdge = 2 };

    private readonly CardLook plate;
    private readonly bool showsWhole;
    private readonly Picture heroIcon;
    private readonly Label heroName;
    private readonly SceneObject lockedIcon, currentHeroHolder, light;

    /// <summary>
    /// Fills the rectangle, which should be Width by Height; scale it for a larger card. One with room for numbers between name and bar
    /// should be higher, and shows the hero from head to toe.
    /// </summary>
    public HeroCardLook(Rect rect, float numbersHeight = 0)
    {
        showsWhole = numbersHeight > 0;
        var footHeight = FootHeight + numbersHeight;
        plate = rect.AddRect("Plate").Object.Add(new CardLook { Radius = 30, Thickness = Thickness, Gloss = 0, CatchesTouches = false });
        var face = plate.Face;
        light = face.AddGlow(Color.White.WithAlpha(0.55f)).Rect.PinCenter(At.Top, 0, -160, 230, 230).Object;
        heroIcon = face.AddPicture("Hero", null);
        heroIcon.Rect.Fill(PictureSide, footHeight, PictureSide, PictureTop);
        var lower = face.AddPanel("Foot", foot).Rect.FillBottom(footHeight, 8, 8);
        heroName = lower.AddLabel("Name", "", 36);
        heroName.Shrinks = true;
        heroName.Rect.FillTop(54, 12, 4);
        Numbers = lower.AddRect("Numbers").FillTop(numbersHeight, 12, 56);
        Cards = lower.AddCardBar();
        Cards.Rect.FillBottom(38, 24, 18);
        Level = face.AddLevel(size: 68);
        Level.Rect.PinCenter(At.UpperLeft, 28, -28, 68, 68);
        currentHeroHolder = face.AddCheck(60).PinCenter(At.LowerRight, -42, footHeight + 46, 60, 60).Object;
        lockedIcon = face.AddPicture("Lock", Icons.Lock, Palette.Gold).Rect.PinCenter(At.Center, 0, -10, 110, 110).Object;
        IsLocked = IsCurrent = false;
    }

    public Label Level { get; }
    public CardBar Cards { get; }
    public Rect Numbers { get; }

    public bool IsCurrent { get => currentHeroHolder.Active; set => currentHeroHolder.Active = value; }

    /// <summary>Grey, with a lock and without a level.</summary>
    public bool IsLocked
    {
        get => lockedIcon.Active;
        set
        {
            lockedIcon.Active = plate.IsLocked = heroIcon.IsGrey = value;
            heroIcon.Color = value ? Color.Hex(0x9C98B4) : Color.White;
            Level.Object.Active = light.Active = !value;
        }
    }

    /// <summary>Has the picture of a card with numbers drawn before a screen shows all of them at once.</summary>
    public static void Prepare(HeroViewConfig hero, Vector2 size, float numbersHeight, float scale, Canvas canvas)
    {
        var picture = size - new Vector2(2 * PictureSide, Thickness + FootHeight + numbersHeight + PictureTop);
        hero.Stills.Whole.Prepare(picture * scale, canvas);
    }

    public void Show(HeroViewConfig hero)
    {
        plate.Hue = hero.HeroDetailBg;
        heroIcon.Icon = showsWhole ? hero.HeroSprite : hero.HeroCard;
        heroName.Text = hero.HeroName;
    }
}
