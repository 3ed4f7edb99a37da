using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

public enum ShopTabCategory { None = 0, DailyOffers = 1, Chests = 2, Gems = 3, Coins = 4, HeroTokens = 5 }

/// <summary>Marks the shop's screen, for the dialogs that behave differently over it.</summary>
public interface IShopScreen;

/// <summary>Opens the shop at a tab, or moves the open shop there.</summary>
public sealed class ShowShopWithTabCategorySignal : KelSignal<ShopTabCategory>
{
    /// <summary>Dispatches nothing for a currency without a tab.</summary>
    public void Dispatch(CurrencyType currency)
    {
        var tab = currency switch
        {
            CurrencyType.Coins => ShopTabCategory.Coins,
            CurrencyType.Gems => ShopTabCategory.Gems,
            CurrencyType.HeroTokens => ShopTabCategory.HeroTokens,
            _ => ShopTabCategory.None,
        };
        if (tab != ShopTabCategory.None)
            Dispatch(tab);
    }
}
