using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Meta;

public sealed class ChestTests
{
    [Fact]
    public void Amounts_rise_with_the_tier_and_reach_both_ends_and_a_seed_fixes_the_draw()
    {
        using var menu = new MenuVisit(tier: 3);
        var model = menu.Get<ChestRewardsModel>();
        var chest = new ChestConfig { currencyRewards = [Row(CurrencyType.Coins, 10, 20, 2.5f), Row(CurrencyType.Gems, 0, 0)] };

        var amounts = Enumerable.Range(0, 400).Select(_ => model.GetRewardDataFromConfig(chest).Currency.Single().Amount).ToHashSet();
        Assert.Equal(Enumerable.Range(17, 11), amounts.Order());

        chest.seed = 7;
        Assert.Single(Enumerable.Range(0, 20).Select(_ => model.GetRewardDataFromConfig(chest).Currency[0]).Distinct());
    }

    /// <summary>At tier 3 the player has the Hunter and the Warrior.</summary>
    [Theory]
    [InlineData(HeroId.None, HeroRarity.None, "Hunter Warrior")]
    [InlineData(HeroId.Shaman, HeroRarity.Base, "Shaman")]
    [InlineData(HeroId.None, HeroRarity.Rare, "Wizard")]
    public void An_item_goes_to_the_named_hero_or_rarity_or_else_to_an_unlocked_hero(HeroId hero, HeroRarity rarity, string expected)
    {
        using var menu = new MenuVisit(tier: 3);
        var row = new ItemCardRewardConfig { itemDropChance = 30, itemTargetHeroIds = [hero], itemTargetHeroRarities = [rarity] };
        var random = new Random(1);

        var items = Enumerable.Range(0, 1000).Select(_ => menu.Get<ChestRewardsModel>().DrawItemReward(row, random)).ToList();

        Assert.InRange(items.Count(item => item is not null), 250, 350);
        Assert.Equal(expected, string.Join(' ', items.OfType<ItemCardRewardData>().Select(item => $"{item.HeroId}").Distinct().Order()));
    }

    [Fact]
    public void An_island_chest_pays_what_it_shows_once_and_brings_its_hero_once()
    {
        using var menu = new MenuVisit(tier: 4);
        var button = menu.Get<ClaimChestButtonFactory>().CreateChestButtonForIsland(1, 0, Place());
        var opened = new List<ChestRewardData>();
        menu.Get<OnChestSavedSignal>().AddListener((rewards, _) => opened.Add(rewards));
        var coins = menu.Get<EconomyModel>().GetCurrencyAmount(CurrencyType.Coins);
        button.ForceClick();
        Assert.Equal((ChestState.Locked, 0, ""), (button.ChestState, opened.Count, Badge(button)));

        menu.Get<TrophiesModel>().AddTrophies(70);
        Assert.Equal((ChestState.Closed, "!"), (button.ChestState, Badge(button)));
        button.ForceClick();
        button.ForceClick();

        var paid = Assert.Single(opened);
        Assert.Equal([true, false], paid.HeroCards.Where(cards => cards.HeroId == HeroId.Wizard).Select(cards => cards.IsNew));
        Assert.Equal("", Badge(button));
        menu.Restart();
        Assert.Equal(coins + paid.Currency.Find(one => one.Type == CurrencyType.Coins)!.Amount,
            menu.Get<EconomyModel>().GetCurrencyAmount(CurrencyType.Coins));
        Assert.True(menu.Player.IsHeroUnlocked(HeroId.Wizard));
        Assert.Equal(ChestState.Opened, menu.Get<ClaimChestButtonFactory>().CreateChestButtonForIsland(1, 0, Place()).ChestState);
    }

    [Fact]
    public void Finishing_the_first_island_unlocks_no_chest_of_the_road_or_the_pass()
    {
        using var menu = new MenuVisit(tier: null);
        var factory = menu.Get<ClaimChestButtonFactory>();
        ClaimChestButtonView[] buttons =
        [
            factory.CreateChestButtonForIsland(0, 0, Place()), factory.CreateChestButtonForIsland(0, 1, Place()),
            factory.CreateChestButtonForTrophyRoad(Place(), 0), factory.CreateChestButtonForBattlePass(0, false, false, Place()),
        ];

        menu.Get<TrophiesModel>().AddTrophies(30);

        Assert.Equal([ChestState.Closed, ChestState.Closed, ChestState.Locked, ChestState.Locked], buttons.Select(one => one.ChestState));
    }

    [Fact]
    public void The_road_hands_out_its_chests_in_order_and_counts_them_on_a_pooled_button()
    {
        using var menu = new MenuVisit(tier: 8);
        var factory = menu.Get<ClaimChestButtonFactory>();
        factory.ReleaseInstance(factory.CreateChestButtonForIsland(0, 0, Place()));
        menu.Get<TrophiesModel>().AddTrophies(750);
        menu.Player.TrophyRoadClaimedChestIndex = 1;

        var button = factory.CreateChestButtonForTrophyRoad(Place(), 3);
        Assert.Equal("2", Badge(button));
        button.ForceClick();

        menu.Restart();
        Assert.Equal(2, menu.Player.TrophyRoadClaimedChestIndex);
    }

    private static Rect Place() => Canvas.Create("Place").Rect;

    private static string Badge(ClaimChestButtonView button)
        => button.Object.GetBelow<CounterView>().Single() is { Object.Active: true } badge ? badge.CounterField.Text : "";

    private static CurrencyRewardConfig Row(CurrencyType type, int min, int max, float multiplier = 0)
        => new() { currencyType = type, currencyAmountRange = new() { min = min, max = max }, currencyTrophyMultiplier = multiplier };
}
