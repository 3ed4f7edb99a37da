using Cairnfall.App.Match;
using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.App.Tests.Save;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Services;

public sealed class PurchaseTests
{
    private const string Pack = "gems.s";
    private const int Gems = 80, AtStart = 100;

    private readonly List<PurchaseResultData> results = [];

    private static PlayerSaveModel Player => Visit.Get<PlayerSaveModel>();
    private static long Bought => Player.GetCurrencyAmount(CurrencyType.Gems) - AtStart;
    private static LocalStore Store => Records.StandIn<IStore, LocalStore>();
    private static bool IsUnconfirmed => Show.Preferences.Get("LocalStore.Pending").Contains(Pack);

    [Theory]
    [InlineData("", "Buy", true, false)]
    [InlineData("", "Cancel", false, false)]
    [InlineData("", nameof(Key.Enter), true, false)]
    [InlineData("", nameof(Key.PadSouth), true, false)]
    [InlineData("", nameof(Key.Escape), false, false)]
    [InlineData("", nameof(Key.PadEast), false, false)]
    [InlineData("answers late", "Buy", true, false)]
    [InlineData("refuses", "Buy", false, true)]
    [InlineData("--fail store", null, false, true)]
    [InlineData("never ready", null, false, true)]
    public void A_purchase_ends_once_and_leaves_nothing_locked(string trouble, string? answer, bool isCredited, bool warns)
    {
        using var visit = new Visit(trouble.StartsWith('-') ? trouble.Split(' ') : []);
        visit.WaitForRoot();
        Store.IsNeverReady = trouble == "never ready";
        Store.FailsNextPurchase = trouble == "refuses";
        Store.Delay = trouble == "answers late" ? 5 : 0;
        OpenShop(visit);
        var log = Records.Log();
        Assert.Equal("$0.99", Visit.Get<IAPModel>().GetPriceString(Pack));

        Visit.Get<IAPModel>().PurchaseProduct(Pack);
        Assert.Equal(answer is not null, Visit.Get<AsyncLoaderModel>().IsLoadingLocked);
        visit.Wait(0.3);
        Assert.Equal(answer is not null, Records.IsStandInShown);
        if (Enum.TryParse<Key>(answer, out var key))
            visit.Press(key);
        else if (answer is not null)
            visit.Click(answer);
        visit.Wait(() => results.Count > 0);

        Assert.False(Visit.Get<AsyncLoaderModel>().IsLoadingLocked);
        visit.Wait(1);
        Assert.Equal(isCredited ? PurchaseStatus.Success : PurchaseStatus.Failure, Assert.Single(results).Status);
        Assert.Equal((isCredited ? Gems : 0, false, false), (Bought, IsUnconfirmed, Records.IsStandInShown));
        Assert.Equal(isCredited ? "OpenChestWithRewardsScreen" : null, Visit.TopWindow?.GetType().Name);
        Assert.Equal(warns, log.Exists(line => line.StartsWith("[IAP] Purchase failed")));
    }

    [Fact]
    public void The_store_asks_for_each_product_by_name_and_price()
    {
        using var visit = new Visit();
        OpenShop(visit);
        foreach (var product in Visit.Get<IAPConfig>().consumables)
        {
            Visit.Get<IAPModel>().PurchaseProduct(product.Id);
            visit.Wait(0.3);
            var pack = Visit.Get<HardCurrencyConfig>().GetOfferDataWithId(product.Id);
            Assert.Equal((pack is null ? "Gold Pass" : $"{pack.Value} gems", product.DefaultPriceString), (Text("Goods"), Text("Price")));
            visit.Click("Cancel");
            visit.Wait(0.3);
        }

        static string Text(string part) => Show.Scenes.FindAll<Label>().Single(label => label.Object.Name == part).Text;
    }

    [Fact]
    public void Wherever_the_program_is_killed_a_paid_purchase_is_credited_exactly_once()
    {
        var disk = new Witness();
        int paidFrom;
        using (var visit = new Visit(disk))
        {
            OpenShop(visit);
            visit.Wait(2);
            paidFrom = disk.Moments.Count;
            Buy(visit);
            visit.Wait(3);
        }

        var found = disk.Moments[paidFrom..].ConvertAll(moment =>
        {
            using var next = new Visit(new Witness(moment));
            var wasPaid = IsUnconfirmed || Show.Preferences.Get("Save.PlayerSave").Contains($"\"Gems\":{AtStart + Gems}");
            OpenShop(next);
            Assert.Equal((wasPaid ? Gems : 0, false), (Bought, IsUnconfirmed));
            return wasPaid;
        });
        Assert.Equal(found.Order(), found);
        Assert.Equal([false, true], found.Distinct());
    }

    [Theory]
    [InlineData("unlock")]
    [InlineData("reload")]
    [InlineData("disk")]
    public void The_store_is_told_only_after_a_real_write(string way)
    {
        var disk = new Witness();
        using var visit = new Visit(disk);
        OpenShop(visit);
        if (way == "disk")
            Visit.Get<PurchaseCompleteSignal>().AddListener((_, _) => disk.IsFull = true);
        else
            Visit.Get<TutorialModel>().LockSave();
        Buy(visit);
        visit.Wait(3);
        Assert.Equal((Gems, true), (Bought, IsUnconfirmed));

        if (way == "reload")
            Visit.Get<ReloadAppSignal>().Dispatch();
        visit.Wait(3);
        disk.IsFull = false;
        Visit.Get<TutorialModel>().UnlockSave();
        visit.Wait(3);
        Assert.Equal((Gems, false), (Bought, IsUnconfirmed));
    }

    [Fact]
    public void A_purchase_that_ends_during_a_match_waits_for_the_menu()
    {
        using var visit = new Visit("--match", "practice");
        OpenShop(visit);
        Store.Delay = 3;
        Buy(visit);
        Visit.Play();
        visit.Wait(4);
        Assert.Equal((0, true), (Bought, IsUnconfirmed));

        Visit.Get<ExitGameSignal>().Dispatch(new ExitGameSignalData(SceneName.MainScene));
        visit.Wait(3);
        Assert.Equal((Gems, false), (Bought, IsUnconfirmed));
    }

    [Fact]
    public void Only_a_product_that_lasts_is_a_restore_the_second_time()
    {
        using var visit = new Visit();
        visit.WaitForRoot();
        Visit.Get<IAPConfig>().nonConsumables.Add(new ProductData("hat", "$1"));
        OpenShop(visit);
        foreach (var product in new[] { Pack, Pack, "hat", "hat" })
            Buy(visit, product);
        Assert.Equal([false, false, false, true], results.Select(result => result.IsRestore));
    }

    private static void Buy(Visit visit, string product = Pack)
    {
        Visit.Get<IAPModel>().PurchaseProduct(product);
        visit.Wait(0.3);
        visit.Click("Buy");
        visit.Wait(0.3);
    }

    /// <summary>Boots into the menu. The shop credits the purchases; a listener records them.</summary>
    private void OpenShop(Visit visit)
    {
        visit.Wait(() => PerShow<ContextTree>.Current.FindShared(typeof(PurchaseCompleteSignal)) is not null);
        Visit.Get<PurchaseCompleteSignal>().AddListener((_, result) => results.Add(result));
        visit.Wait(2);
    }
}
