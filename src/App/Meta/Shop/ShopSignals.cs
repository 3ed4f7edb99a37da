using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// Scrolls the open shop to a section.
public sealed class ShowShopCategorySignal : KelSignal<ShopTabCategory>;

/// Another section of the shop is in view.
public sealed class ShopCategoryChangedSignal : KelSignal<ShopTabCategory>;

/// Carries the product id of any completed purchase but a daily offer.
public sealed class ShopItemBoughtSignal : KelSignal<string>;

public sealed class ShopDailyDealClaimedSignal : KelSignal<DailyOfferSaveData>;

/// The daily offers were drawn anew, or one was claimed.
public sealed class ShopDailyOffersRefreshed : KelSignal;

public sealed class ShowBuyChestPopupSignal : KelSignal<ShopChestData>;
public sealed class ShowBuySoftCurrencyPopupSignal : KelSignal<ExchangeCurrencyData>;
public sealed class ShowBuyGoldPassWindowSignal : KelSignal;
