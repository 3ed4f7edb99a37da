using System.Numerics;
using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Services;
using Cairnfall.App.Tests.Shell;

namespace Cairnfall.App.Tests.Meta;

public sealed class EconomyTests : IDisposable
{
    private readonly Visit visit = new();
    private readonly List<string> heard = [];
    private readonly EconomyModel economy;

    public EconomyTests()
    {
        visit.Wait(2);
        economy = Visit.Get<EconomyModel>();
        Visit.Get<CurrencyChangedSignal>().AddListener((type, by) => heard.Add($"changed {type} {by}"));
        Visit.Get<AddCurrencySignal>().AddListener((_, _) => heard.Add("added"));
        Visit.Get<CurrencyCollectedSignal>().AddListener((_, _, _, _) => heard.Add("flies"));
        Visit.Get<CurrencyReceivedSignal>().AddListener((_, _, _) => heard.Add("received"));
        Visit.Get<CurrencySpentSignal>().AddListener((_, _, _) => heard.Add("spent"));
        Visit.Get<ShowNoCurrencySignal>().AddListener(type => heard.Add($"too few {type}"));
    }

    public void Dispose() => visit.Dispose();

    [Fact]
    public void An_income_is_announced_in_order_and_flies_only_from_a_place()
    {
        economy.AddCurrency(25, CurrencyType.Coins, AnalyticsSource.Map, new Vector2(10, 10));
        economy.AddCurrency(5, CurrencyType.HeroTokens, AnalyticsSource.ShopChest);

        Assert.Equal(["changed Coins 25", "added", "flies", "received", "changed HeroTokens 5", "added", "received"], heard);
        Assert.Equal("source=ShopChest amount=5.0", visit.Events("TokensReceived").Single().Describe());
    }

    [Fact]
    public void A_price_above_the_balance_takes_nothing_and_the_whole_balance_can_be_spent()
    {
        Visit.Get<PlayerSaveModel>().SetCurrencyAmount(CurrencyType.Gems, 9);

        Assert.False(economy.TryRemove(10, PriceCurrency.Gems, AnalyticsTarget.ShopChest));
        Assert.True(economy.TryRemove(9, PriceCurrency.Gems, AnalyticsTarget.ShopChest));

        Assert.Equal(["too few Gems", "changed Gems -9", "spent"], heard);
        Assert.Equal("target=ShopChest amount=9.0", visit.Events("GemsSpent").Single().Describe());
    }
}
