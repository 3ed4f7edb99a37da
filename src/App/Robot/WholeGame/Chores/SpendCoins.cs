using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Robot;

/// <summary>Buys what the main hero lacks for the next level: a small chest for its cards, else hero tokens.</summary>
internal sealed class SpendCoins : Chore
{
    /// <summary>Coins that are kept for merges and daily offers.</summary>
    private const int Savings = 200;

    [Inject] private readonly HeroModel heroes = null!;
    [Inject] private readonly EconomyModel economy = null!;
    [Inject] private readonly ShopChestsConfig chests = null!;
    [Inject] private readonly ExchangeCurrencyConfig exchange = null!;
    [Inject] private readonly PlayerSaveModel player = null!;
    [Inject] private readonly TutorialConfig tutorial = null!;

    public override bool IsDue => player.Trophies >= tutorial.trophiesToUnlockMenuFeatures && !heroes.CanHeroBeUpgraded(heroes.MainHero)
        && economy.HasEnoughCurrency(Savings + Wanted.Price, CurrencyType.Coins);

    private (string ProductId, int Price) Wanted => heroes.AreHeroCardsCollected(heroes.MainHero)
        ? exchange.offers.Where(one => one.PriceCurrency == PriceCurrency.Coins).Select(one => (one.ProductId, one.Price)).First()
        : chests.shopChests.Where(one => one.PriceCurrency == PriceCurrency.Coins).Select(one => (one.ProductId, one.Price)).First();

    public override IEnumerable<Step> Steps()
    {
        yield return Press<ShowShopButton>();
        while (IsDue)
        {
            yield return Press<BaseShopButton>(card => card.ShopItemId == Wanted.ProductId);
            yield return new Step("buy button", () => [Show.Scenes.Find<MenuDialog>()?.EnterButton]);
        }
    }
}
