using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>The card of something to buy or claim: amount or name, picture, and the price at its foot. All of it is the button.</summary>
public sealed class GoodsCard : Plate
{
    public const float Width = 240;

    private const float HeadHeight = 60, FootHeight = 70;

    public Label Header { get; private set; } = null!;
    public Picture Picture { get; private set; } = null!;
    public PriceBadge Price { get; private set; } = null!;

    /// <summary>The plate behind the price.</summary>
    public Plate Foot { get; private set; } = null!;

    /// <summary>Draws everything grey, but leaves the button's state to its owner.</summary>
    public bool IsClaimed
    {
        get;
        set => field = Picture.IsGrey = Price.Icon.IsGrey = Foot.IsLocked = IsLocked = value;
    }

    internal static GoodsCard BuildOn(Rect rect, KelButton button)
    {
        var card = rect.PinCenter(At.Center, 0, 0, Width, 320).Object.Add(new GoodsCard { Gloss = 0 });
        var middle = card.Face.AddRect("Middle").Fill(12, FootHeight + 16, 12, HeadHeight);
        middle.AddGlow(Color.White.WithAlpha(0.5f));
        card.Picture = middle.AddPicture("Picture", null);
        card.Header = card.Face.AddLabel("Header", "", 32, TextLook.Thick);
        card.Header.Rect.FillTop(HeadHeight, 12, 4);
        card.Header.Shrinks = true;
        var foot = card.Face.AddButton("Foot", "", Palette.Green);
        foot.Rect.FillBottom(FootHeight - 8, 14, 12);
        foot.CatchesTouches = false;
        foot.Radius = 18;
        foot.Thickness = 0;
        foot.Face.Fill();
        card.Foot = foot;
        card.Price = button.AddPrice(foot.Face, 30);
        card.Price.Colours = foot;
        return card;
    }

    /// <summary>A button's animation clears IsLocked when it starts; a claimed card stays grey.</summary>
    protected override void Draw(Brush brush, Area area)
    {
        IsLocked |= IsClaimed;
        base.Draw(brush, area);
    }
}

public static partial class MenuParts
{
    extension(Rect parent)
    {
        /// <summary>A card of 240 by 320, unless it is given another height. button.Goods has its Header, Picture and Price.</summary>
        public T AddGoodsCard<T>(T button, string name, Hue hue) where T : KelButton
        {
            parent.AddRect(name).MakeGoodsCard(button).Goods.Hue = hue;
            return button;
        }

        /// <summary>Makes this rectangle itself the card, as a template needs it.</summary>
        public T MakeGoodsCard<T>(T button) where T : KelButton => GoodsCard.BuildOn(parent, button).Rect.MakeButton(button);
    }

    extension(KelButton button)
    {
        public GoodsCard Goods => button.Object.Get<GoodsCard>()!;
    }
}
