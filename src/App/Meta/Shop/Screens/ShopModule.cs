using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

public sealed class ShopModule : ContextModule
{
    /// <summary>The factories live in the menu's scene, below its context.</summary>
    public static void CreateFactories(SceneObject menu)
    {
        var factories = new SceneObject("ShopFactories", menu);
        factories.Add(new ShopDailyOffersFactory { Template = DailyOfferButton.Template, Pooled = true });
        factories.Add(new ShopChestsFactory { Template = BaseShopButton.TallTemplate<ShopChestButton>(), Pooled = true });
        factories.Add(new ShopHardCurrencyFactory { Template = BaseShopButton.TallTemplate<HardCurrencyButton>(), Pooled = true });
        factories.Add(new ShopExchangeCurrencyFactory { Template = BaseShopButton.TallTemplate<ExchangeCurrencyButton>(), Pooled = true });
    }

    public override void BindActors()
    {
        injectionBinder.BindFromScenes<ShopDailyOffersFactory>();
        injectionBinder.BindFromScenes<ShopChestsFactory>();
        injectionBinder.BindFromScenes<ShopHardCurrencyFactory>();
        injectionBinder.BindFromScenes<ShopExchangeCurrencyFactory>();
        injectionBinder.Bind<GoldPassModel>().Shared();
        injectionBinder.Bind<DailyOfferModel>().Shared();
        injectionBinder.Bind<ShopChestsModel>().Shared();
        injectionBinder.Bind<HardCurrencyModel>().Shared();
        injectionBinder.Bind<ExchangeCurrencyModel>().Shared();
        injectionBinder.Bind<ShowShopCategorySignal>().Shared();
        injectionBinder.Bind<ShopCategoryChangedSignal>().Shared();
        injectionBinder.Bind<ShopItemBoughtSignal>().Shared();
        injectionBinder.Bind<ShopDailyDealClaimedSignal>().Shared();
        injectionBinder.Bind<ShopDailyOffersRefreshed>().Shared();
        injectionBinder.Bind<ShowBuyChestPopupSignal>().Shared();
        injectionBinder.Bind<ShowBuySoftCurrencyPopupSignal>().Shared();
        injectionBinder.Bind<ShowBuyGoldPassWindowSignal>().Shared();
        BindViewToMediator<BuyChestPopupWindow, BuyChestPopupWindowMediator>();
        BindViewToMediator<BuyGoldPassWindow, BuyGoldPassWindowMediator>();
        BindViewToMediator<BuyGoldPassButtonView, BuyGoldPassButtonMediator>();
        BindViewToMediator<BuySoftCurrencyPopupWindow, BuySoftCurrencyPopupWindowMediator>();
        BindViewToMediator<DailyOfferButton, DailyOfferButtonMediator>();
        BindViewToMediator<RefreshDailyOffersButton, RefreshDailyOffersButtonMediator>();
        BindViewToMediator<DailyOffersContainer, DailyOffersContainerMediator>();
        BindViewToMediator<ShopDailyOffersTimerView, ShopDailyDealTimerMediator>();
        BindViewToMediator<ExchangeCurrencyContainer, ExchangeCurrencyContainerMediator>();
        BindViewToMediator<ExchangeCurrencyButton, ExchangeCurrencyButtonMediator>();
        BindViewToMediator<GoldPassButton, GoldPassButtonMediator>();
        BindViewToMediator<HardCurrencyContainer, HardCurrencyContainerMediator>();
        BindViewToMediator<HardCurrencyButton, HardCurrencyButtonMediator>();
        BindViewToMediator<ShopChestsContainer, ShopChestsContainerMediator>();
        BindViewToMediator<ShopChestButton, ShopChestButtonMediator>();
        BindViewToMediator<ShopCategoryButtonView, ShopCategoryButtonMediator>();
        BindViewToMediator<ShopScrollRectView, ShopTabContainerMediator>();
        BindViewToMediator<ShowShopButton, ShowShopButtonMediator>();
        BindViewToMediator<ShopOffersCounterView, ShopOffersCounterViewMediator>();
    }

    public override void BindCommands()
    {
        BindSignalToCommand<ShowShopWithTabCategorySignal, ShowShopTabCategoryCommand>();
        BindSignalToCommand<ShowBuyChestPopupSignal, ShowBuyChestPopupCommand>();
        BindSignalToCommand<ShowBuySoftCurrencyPopupSignal, ShowBuySoftCurrencyPopupCommand>();
        BindSignalToCommand<ShowBuyGoldPassWindowSignal, ShowBuyGoldPassWindowCommand>();
        BindSignalToCommand<PurchaseCompleteSignal, HandlePurchaseCommand>();
        BindSignalToCommand<PurchaseCompleteSignal, ShopPurchaseAnalyticsCommand>();
        BindSignalToCommand<AdCompleteSignal, ClaimAdDailyDealCommand>();
        BindSignalToCommand<AdCompleteSignal, ReloadDailyDealAdCompleteCommand>();
        BindSignalToCommand<ShopDailyDealClaimedSignal, DailyDealClaimedAnalyticsCommand>();
        BindSignalToCommand<ShopItemBoughtSignal, ShopItemBoughtAnalyticsCommand>();
    }

    public override void Initialize() => GetInstance<DailyOfferModel>().Initialize();
}
