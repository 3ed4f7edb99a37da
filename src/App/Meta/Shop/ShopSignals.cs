using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// <summary>Scrolls the open shop to a section.</summary>
public sealed class ShowShopCategorySignal : KelSignal<ShopTabCategory>;

/// <summary>Another section of the shop is in view.</summary>
public sealed class ShopCategoryChangedSignal : KelSignal<ShopTabCategory>;

/// <summary>Carries the product id of any completed purchase but a daily offer.</summary>
public sealed class ShopItemBoughtSignal : KelSignal<string>;

public sealed class ShopDailyDealClaimedSignal : KelSignal<DailyOfferSaveData>;

/// <summary>The daily offers were drawn anew, or one was claimed.</summary>
public sealed class ShopDailyOffersRefreshed : KelSignal;

public sealed class ShowBuyChestPopupSignal : KelSignal<ShopChestData>;
public sealed class ShowBuySoftCurrencyPopupSignal : KelSignal<ExchangeCurrencyData>;
public sealed class ShowBuyGoldPassWindowSignal : KelSignal;
