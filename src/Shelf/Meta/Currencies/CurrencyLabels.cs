using Cairnfall.App.Meta;
using Cairnfall.App.Save;

namespace Cairnfall.Shelf;

public static class CurrencyLabels
{
    public const string COINS_LABEL = "Coins", GEMS_LABEL = "Gems", HERO_TOKENS_LABEL = "HeroTokens";
    public const string HERO_CARDS_LABEL = "HeroCards", ENERGY_LABEL = "Energy";

    public static string GetCurrencyLabel(this EconomyConfig config, CurrencyType type) => type switch
    {
        CurrencyType.Coins => COINS_LABEL,
        CurrencyType.Gems => GEMS_LABEL,
        CurrencyType.HeroTokens => HERO_TOKENS_LABEL,
        CurrencyType.HeroCards => HERO_CARDS_LABEL,
        CurrencyType.Energy => ENERGY_LABEL,
        _ => "",
    };
}
