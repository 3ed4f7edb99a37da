using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>The currency's sign, then the number: a price on a button, or an amount elsewhere.</summary>
public sealed class PriceBadge : Behaviour
{
    private static readonly Color lacking = Color.Hex(0xFF6B6B);

    private PriceBadge(Rect rect, float size)
    {
        rect.Object.Add(new Row { Spacing = size * 0.15f });
        Icon = rect.AddPicture("Sign", null);
        Icon.Rect.Pin(At.Center, 0, 0, size * 1.5f, size * 1.5f);
        Label = rect.AddLabel("Amount", "", size);
    }

    public Picture Icon { get; }
    public Label Label { get; }

    /// <summary>The button that takes the price's colour; null keeps its own, as Upgrade, Merge and Play do.</summary>
    public Plate? Colours { get; set; }

    /// <summary>Shows the number in red.</summary>
    public bool IsLacking { set => Label.Color = value ? lacking : Color.White; }

    /// <summary>For an amount that no press pays, such as a reward. A button gets its price from AddPrice.</summary>
    public static PriceBadge Create(Rect parent, float size)
    {
        var rect = parent.AddRect("Price");
        return rect.Object.Add(new PriceBadge(rect, size));
    }

    /// <summary>Adverts are blue, money is gold, everything else green.</summary>
    public static Hue HueOf(PriceCurrency currency) => currency switch
    {
        PriceCurrency.Ad => Palette.Blue,
        PriceCurrency.Dollars => Palette.Gold,
        _ => Palette.Green,
    };

    /// <summary>Ad and Free show "FREE", whatever the text.</summary>
    public void SetPrice(PriceCurrency currency, string text)
    {
        Colours?.Hue = HueOf(currency);
        SetPrice(SignOf(currency), currency is PriceCurrency.Ad or PriceCurrency.Free ? "FREE" : text);
    }

    public void SetPrice(PriceCurrency currency, long amount) => SetPrice(currency, $"{amount}");

    /// <summary>For what is no PriceCurrency, such as energy or a waiting time.</summary>
    public void SetPrice(Icon? sign, string text)
    {
        Icon.Icon = sign;
        Icon.Object.Active = sign is not null;
        Label.Text = text;
    }

    private static Icon? SignOf(PriceCurrency currency) => currency switch
    {
        PriceCurrency.Coins => Signs.Coin,
        PriceCurrency.Gems => Signs.Gem,
        PriceCurrency.HeroTokens => Signs.HeroToken,
        PriceCurrency.Ad => Icons.Film,
        _ => null,
    };
}

public static partial class MenuParts
{
    extension(Rect parent)
    {
        /// <summary>A button that shows only a price, in the price's colour: button.Price.SetPrice(PriceCurrency.Gems, 40).</summary>
        public T AddPriceButton<T>(string name, float size = 32) where T : KelButton, new()
        {
            var button = parent.AddButton<T>(name, "", Palette.Green, size: size);
            button.AddPrice().Colours = button.Look;
            return button;
        }
    }

    extension(KelButton button)
    {
        /// <summary>The price of a price button or a goods card, or the one that AddPrice made.</summary>
        public PriceBadge Price => button.Object.GetFirstBelow<PriceBadge>()!;

        /// <summary>Puts a price behind the caption of an ordinary button, which keeps its colour: "Upgrade  25".</summary>
        public PriceBadge AddPrice() => button.AddPrice(button.Look.Face, button.Look.Caption.Size);

        /// <summary>Also marks the button as one that pays, so every price on a button has to be made here.</summary>
        internal PriceBadge AddPrice(Rect place, float size)
        {
            button.HasPrice = true;
            return PriceBadge.Create(place, size);
        }
    }
}
