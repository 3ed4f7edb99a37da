using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// The shop's tall card of the gold pass.
public sealed class GoldPassButton : KelButton
{
    public const ChestType GildedChest = ChestType.Custom_3;

    public static GoldPassButton Create(Rect parent)
    {
        var card = parent.AddGoodsCard(new GoldPassButton(), "GoldPassOffer", Palette.Gold);
        var goods = card.Goods;
        goods.Header.Text = "Gold Pass";
        goods.Header.Size = 44;
        goods.Face.AddRays(Color.White.WithAlpha(0.6f)).Rect.PinCenter(At.Center, 0, 10, 350, 350).Object.SiblingIndex = 0;
        goods.Face.AddRibbon("This month", Color.Hex(0xE04F4C)).Rect.PinCenter(At.Top, 0, -104, 240, 48);
        var line = goods.Face.AddLabel("Line", "A second reward\nat every step", 28, TextLook.Thick);
        line.Rect.FillBottom(80, 16, 92);
        return card;
    }
}

public sealed class GoldPassButtonMediator : KelButtonMediator<GoldPassButton>
{
    [Inject] private readonly GoldPassModel model = null!;
    [Inject] private readonly ChestIconConfig icons = null!;

    public override void OnRegister()
    {
        base.OnRegister();
        view.Goods.Picture.Icon = icons.GetIcon(GoldPassButton.GildedChest);
        view.Price.SetPrice(PriceCurrency.Dollars, model.GoldPassPrice);
    }

    protected override void OnClick() => model.ShowConfirmationPopup();
}
