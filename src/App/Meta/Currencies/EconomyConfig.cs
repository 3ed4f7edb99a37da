using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta;

/// <summary>The signs and colours of the currencies.</summary>
public sealed class EconomyConfig : AbstractConfig
{
    public Icon coinsCurrencyIcon = Signs.Coin, gemsCurrencyIcon = Signs.Gem, heroTokenCurrencyIcon = Signs.HeroToken;
    public Icon heroCardsCurrencyIcon = Signs.HeroCard, energyCurrencyIcon = Signs.Energy;

    public Color coinsCurrencyColor = Color.Hex(0xFFC93C), gemsCurrencyColor = Color.Hex(0x4CC9FF);
    public Color heroTokenCurrencyColor = Color.Hex(0xB58CFF), heroTokenCurrencyUnavailableColor = Color.Hex(0xFF6B6B);
    public Color heroCardsCurrencyColor = Color.Hex(0xFF9F5A), energyCurrencyColor = Color.Hex(0x8BE04E);

    /// <summary>The signs have their own colours: draw them white.</summary>
    public Icon GetCurrencyIcon(CurrencyType type) => type switch
    {
        CurrencyType.Gems => gemsCurrencyIcon,
        CurrencyType.HeroTokens => heroTokenCurrencyIcon,
        CurrencyType.HeroCards => heroCardsCurrencyIcon,
        CurrencyType.Energy => energyCurrencyIcon,
        _ => coinsCurrencyIcon,
    };

    public Color GetCurrencyColor(CurrencyType type, bool isForUnavailable = false) => type switch
    {
        CurrencyType.Gems => gemsCurrencyColor,
        CurrencyType.HeroTokens => isForUnavailable ? heroTokenCurrencyUnavailableColor : heroTokenCurrencyColor,
        CurrencyType.HeroCards => heroCardsCurrencyColor,
        CurrencyType.Energy => energyCurrencyColor,
        _ => coinsCurrencyColor,
    };
}
