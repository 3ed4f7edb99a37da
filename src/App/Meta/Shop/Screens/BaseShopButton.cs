using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>Base of the shop's goods cards. The cards are pooled, so a factory sets every part each time it hands one out.</summary>
public abstract class BaseShopButton : KelButton
{
    public string ShopItemId { get; private set; } = "";

    /// <summary>A tall card with a showcase, for the sections with one row.</summary>
    public static Template TallTemplate<T>() where T : BaseShopButton, new()
        => new(typeof(T).Name, made => Showcase.Furnish(made.Add<Rect>().MakeGoodsCard(new T()).Goods));

    public void SetShopItemId(string productId) => Object.Name = ShopItemId = productId;

    public void SetHeader(string text) => this.Goods.Header.Text = text;

    public void SetAmount(int amount) => SetHeader($"<size=24>x</size> {amount}");

    public void SetBackground(Hue hue) => this.Goods.Hue = hue;

    public void SetPrice(PriceCurrency currency, string text) => this.Price.SetPrice(currency, text);

    public virtual void SetIcon(Icon icon) => this.Goods.Picture.Icon = icon;
}
