using Cairnfall.App.Match;
using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Services;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Tests.Meta;

public sealed class ItemModelTests : IDisposable
{
    private const EquipmentType Weapon = EquipmentType.Weapon, Armor = EquipmentType.Armor;

    private readonly Visit visit = new("--match", "practice");
    private readonly EquipmentModel equipment;
    private readonly ItemMergeModel merge;
    private readonly PlayerSaveModel player;

    public ItemModelTests()
    {
        visit.Wait(2);
        equipment = Visit.Get<EquipmentModel>();
        merge = Visit.Get<ItemMergeModel>();
        player = Visit.Get<PlayerSaveModel>();
    }

    public void Dispose() => visit.Dispose();

    [Fact]
    public void A_drawn_item_has_one_effect_for_each_rarity_all_different_and_fit_for_its_hero()
    {
        var effects = Visit.Get<AllItemEffectsConfigCollection>();
        var draws = from hero in Enum.GetValues<HeroId>().Skip(1)
                    from type in new[] { Weapon, Armor }
                    from rarity in Enum.GetValues<Rarity>().Skip(1)
                    select (hero, type, rarity);
        foreach (var (hero, type, rarity) in draws)
        {
            var item = Visit.Get<ItemsFactory>().CreateNewItem(rarity, type, hero);

            var kinds = type == Weapon ? ItemEffectsType.Offensive : ItemEffectsType.DefensiveAndNeutral;
            var offered = effects.ItemEffectsConfigs.Where(list => kinds.HasFlag(list.itemEffectsType)).SelectMany(list => list.effects)
                .Where(effect => effect.heroId == hero || effect.heroId == HeroId.None).ToDictionary(effect => effect.itemEffectId);
            Assert.Equal(Enumerable.Range(1, (int)rarity).Reverse(), item.ItemEffects!.Select(effect => (int)effect.ItemEffectRarity));
            Assert.Distinct(item.ItemEffects!.Select(effect => effect.ItemEffectId));
            foreach (var effect in item.ItemEffects!)
            {
                var range = offered[effect.ItemEffectId].GetValueByRarity(effect.ItemEffectRarity);
                Assert.InRange(effect.Stat, range.min, range.max);
            }
        }
    }

    [Fact]
    public void A_match_accepts_the_best_items_with_every_effect_at_its_strongest()
    {
        var best = Enum.GetValues<Rarity>()[^1];
        foreach (var effect in Visit.Get<AllItemEffectsConfigCollection>().ItemEffectsConfigs.SelectMany(list => list.effects))
        {
            foreach (var type in new[] { Weapon, Armor })
            {
                var item = Visit.Get<ItemsFactory>().CreateNewItem(best, type, HeroId.Hunter);
                item.ItemEffects!.RemoveAll(drawn => drawn.ItemEffectId == effect.itemEffectId);
                item.ItemEffects.Add(new(effect.itemEffectId, best, effect.GetValueByRarity(best).max));
                equipment.EquipHeroItem(HeroId.Hunter, type, equipment.AddSpecificItem(item, default));
            }
            Assert.Null(HeroSetupCheck.FindEquipmentFault(new() { heroItemEffects = equipment.GetAllEquippedItemEffects(HeroId.Hunter) }));
        }
    }

    [Theory]
    [InlineData(1.25f, 1.2f)]
    [InlineData(0.15f, 0.2f)]
    [InlineData(0.35f, 0.3f)]
    public void A_strength_has_one_decimal(float drawn, float stored)
        => Assert.Equal(stored, ItemsFactory.GetRandomValue(new EffectRange { min = drawn, max = drawn }));

    [Fact]
    public void A_match_gets_the_base_value_and_each_effect_that_this_version_knows_once_with_its_parameters()
    {
        Assert.Empty(equipment.GetAllEquippedItemEffects(HeroId.Hunter));
        ItemEffectData[] effects =
        [
            new(ItemEffectId.IncreaseArrowCount, Rarity.Rare, 1.5f), new(ItemEffectId.Damage, Rarity.Uncommon, 2),
            new(ItemEffectId.IncreaseArrowCount, Rarity.Common, 2), new((ItemEffectId)9999, Rarity.Rare, 5),
        ];
        var bow = new ItemSaveData { EquipmentType = Weapon, HeroId = HeroId.Hunter, BaseStat = 12, ItemEffects = [.. effects] };
        equipment.EquipHeroItem(HeroId.Hunter, Armor, Find(Rarity.Common, Armor));
        equipment.EquipHeroItem(HeroId.Hunter, Weapon, equipment.AddSpecificItem(bow, AnalyticsSource.Tutorial));

        var worn = equipment.GetAllEquippedItemEffects(HeroId.Hunter);

        Assert.Equal([ItemEffectId.Damage, ItemEffectId.IncreaseArrowCount, ItemEffectId.Health], worn[..3].Select(e => e.itemEffectId));
        Assert.Equal([14 * 65536L, 7 * 32768L], worn[..2].Select(effect => effect.effectStat.Raw));
        Assert.Equal(6, (int)worn[1].GetParameterValue(ParameterType.Special_angle));
    }

    [Fact]
    public void Worn_armor_counts_in_a_match_and_the_first_three_finds_are_the_scripted_ones()
    {
        var armor = new ItemSaveData { EquipmentType = Armor, HeroId = HeroId.Hunter, BaseStat = 57 };
        equipment.EquipHeroItem(HeroId.Hunter, Armor, equipment.AddSpecificItem(armor, AnalyticsSource.Tutorial));
        Visit.Play();
        visit.Wait(() => HerosHealth() > 0);
        Assert.Equal(Visit.Get<HeroModel>().GetCurrentHeroDetails().Health + 57, HerosHealth());

        var found = Enumerable.Repeat(new DroppedEquipmentData(Rarity.Epic, Armor, HeroId.Wizard, isPickedUp: true), 4).ToList();
        Visit.Get<GameOverSignal>().Dispatch(new GameOverData(KelSimulation.GameMode, 1, IsWin: true, new RewardsData(0, 0, found)));

        Assert.Equal(Visit.Get<TutorialItemsConfig>().definedItems, [player.Items[2], player.Items[3], player.Items[4]]);
        Assert.Equal((Rarity.Epic, HeroId.Wizard), (player.Items[5].Rarity, player.Items[5].HeroId));
    }

    [Fact]
    public void A_merge_keeps_the_first_item_destroys_two_and_costs_the_price_of_the_old_rarity()
    {
        int[] ids = [Find(Rarity.Rare), Find(Rarity.Rare), Find(Rarity.Rare)];
        equipment.EquipHeroItem(HeroId.Hunter, Weapon, ids[2]);
        Array.ForEach(ids, merge.AddItemToMerge);
        player.SetCurrencyAmount(CurrencyType.Coins, 399);
        Assert.False(merge.TryMergeItems());
        player.SetCurrencyAmount(CurrencyType.Coins, 405);

        Assert.True(merge.TryMergeItems());

        var (id, item) = Assert.Single(player.Items);
        Assert.Equal((ids[0], Rarity.Epic, true), (id, item.Rarity, item.IsSeen));
        Assert.False(equipment.HasHeroEquippedItemOfType(HeroId.Hunter, Weapon));
        Assert.Equal(5, player.GetCurrencyAmount(CurrencyType.Coins));
        Assert.Equal("itemType=Weapon itemRarity=Epic", visit.Events("ItemMerged").Single().Describe());
        Assert.True(Find(Rarity.Common) > ids[2]);
    }

    [Fact]
    public void A_merge_takes_no_item_twice_none_of_another_kind_and_no_fourth()
    {
        int[] fitting = [Find(Rarity.Common), Find(Rarity.Common), Find(Rarity.Common), Find(Rarity.Common)];

        foreach (var id in (int[])[fitting[0], fitting[0], Find(Rarity.Epic), Find(Rarity.Common, Armor), 999, fitting[1], .. fitting])
            merge.AddItemToMerge(id);

        Assert.Equal(fitting[..3], merge.ItemsForMerge.Prepend(merge.ItemForUpgrade));
    }

    [Theory]
    [InlineData(Rarity.Infinite, TutorialStep.ThirdTutorialCompleted, 9999, false)]
    [InlineData(Rarity.Common, TutorialStep.ThirdTutorialCompleted, 0, false)]
    [InlineData(Rarity.Common, TutorialStep.SecondTutorialCompleted, 0, true)]
    public void The_lessons_merge_is_free_and_the_highest_rarity_never_merges(Rarity rarity, TutorialStep step, int coins, bool merges)
    {
        player.TutorialStep = step;
        player.SetCurrencyAmount(CurrencyType.Coins, coins);
        Visit.Get<TutorialModel>().IsCheckpointManagerRunning = true;
        for (var i = 0; i < 3; i++)
            merge.AddItemToMerge(Find(rarity));

        Assert.Equal(merges, merge.TryMergeItems());
    }

    [Fact]
    public void The_lessons_pick_the_current_heros_item_and_the_worn_one_of_three_alike()
    {
        var lessons = Visit.Get<TutorialEquipmentModel>();
        Assert.Equal((-1, -1), (lessons.GetItemToEquip().ItemId, lessons.GetItemToMerge()));
        Find(Rarity.Common, Armor, HeroId.Wizard);
        var other = Find(Rarity.Common, Armor, HeroId.Wizard);
        Assert.Equal(other, lessons.GetItemToEquip().ItemId);
        int[] bows = [Find(Rarity.Common), Find(Rarity.Common), Find(Rarity.Common)];
        equipment.EquipHeroItem(HeroId.Hunter, Weapon, bows[0]);

        Assert.Equal(bows[1], lessons.GetItemToEquip().ItemId);
        Assert.Equal(new ItemsToMergeData(HeroId.Hunter, Weapon, Rarity.Common), lessons.GetInfoAboutItemsToMergeData());
        foreach (var expected in (int[])[bows[0], bows[2], bows[1], -1])
        {
            Assert.Equal(expected, lessons.GetItemToMerge());
            merge.AddItemToMerge(expected);
        }
    }

    private static int HerosHealth()
    {
        if (KelSimulation.Frame is not { } frame)
            return 0;
        foreach (var hero in frame.FilterAlive<Hero>())
            return frame.TryGet<LivingObject>(hero.Entity, out var living) ? (int)living.Value.MaxHealth : 0;
        return 0;
    }

    private int Find(Rarity rarity, EquipmentType type = Weapon, HeroId hero = HeroId.Hunter)
        => equipment.CreateNewItem(rarity, type, hero, AnalyticsSource.Gameplay);
}
