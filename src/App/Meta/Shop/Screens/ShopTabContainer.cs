using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// Base of the shop's sections: a well with its name, and a row of cards that widens it.
public abstract class ShopTabContainer : KelView
{
    protected const float Height = 780, HeadHeight = 96, Gap = MenuLayout.Gap;

    private const float CardWidth = 260, CardHeight = 540;

    private Rect rect = null!;
    private int cards;

    public ShopTabCategory Category { get; private set; }

    public float Width
    {
        get;
        protected set => rect.SizeDelta = new(field = value, Height);
    }

    public void BuildOn(Rect well, ShopTabCategory category, string name)
    {
        Category = category;
        rect = well.PinCenter(At.Center, 0, 0, CardWidth, Height);
        var label = well.AddLabel("Name", name, 44, TextLook.Thick);
        label.Alignment = At.Left;
        label.Rect.FillTop(HeadHeight, Gap + 8);
        well.Object.Add(this);
        Furnish(well);
    }

    /// Adds a card to the row; the pictures grow to the right.
    public T AddCard<T>(T button, string productId, Hue hue) where T : BaseShopButton
    {
        button.BuildOn(rect, productId, hue)
            .PinCenter(At.Left, Gap + CardWidth / 2 + cards * (CardWidth + Gap), -24, CardWidth, CardHeight);
        var inset = MathF.Max(0, 24 - 8 * cards);
        button.Goods.Picture.Rect.Fill(inset, inset, inset, inset);
        cards++;
        Width = Gap + cards * (CardWidth + Gap);
        return button;
    }

    /// For what a section holds besides its cards.
    protected virtual void Furnish(Rect well)
    {
    }
}

/// Base of the goods cards of the shop.
public abstract class BaseShopButton : KelButton
{
    public string ShopItemId { get; private set; } = "";

    public Rect BuildOn(Rect parent, string productId, Hue hue)
    {
        ShopItemId = productId;
        return parent.AddGoodsCard(this, productId, hue).Rect;
    }

    public void SetGoods(string header, Icon icon)
    {
        this.Goods.Header.Text = header;
        this.Goods.Picture.Icon = icon;
    }

    public void SetGoods(int amount, Icon icon) => SetGoods($"<size=24>x</size> {amount}", icon);
}
