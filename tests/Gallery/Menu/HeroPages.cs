/*
 * Lists the menu pages for heroes, merging and items, and holds the helper steps that prepare
 * their state. Each entry names a page, the tier of its save and the steps that MenuPage runs one
 * by one once the menu is open. Steps that create items or currency work on the models of the
 * running game through Get, and usually stand before the step that opens the screen.
 * HeroStripScreen is a small screen made just to put the selection strip on a page.
 */
using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.Shelf;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.Gallery.MenuPage;

namespace Cairnfall.Gallery;

/// <summary>The menu's screens of heroes and items.</summary>
internal static class HeroPages
{
    /// <summary>
    /// Press, Tap and Open only return a step, and the button is looked up when that step runs. A
    /// step can therefore press a button that an earlier step brought onto the screen. Names must
    /// match the buttons' object names exactly.
    /// </summary>
    public static readonly MenuPage[] All =
    [
        new("menu-heroes", Tier: 5, Press("Heroes")),
        new("menu-heroes-early", Tier: 2, Press("Heroes"), Tap(Key.Right)),
        new("menu-hero", Tier: 4, Press("Details")),
        new("menu-hero-warrior", Tier: 8, Press("Heroes"), Press("Warrior")),
        new("menu-hero-poor", Tier: 8, Press("Heroes"), Press("Wizard")),
        new("menu-hero-locked", Tier: 3, Press("Heroes"), Press("Shaman")),
        new("menu-hero-upgrade", Tier: 4, Press("Details"), Press("Upgrade")),
        new("menu-hero-unlock", Tier: 3, () => Get<HeroUnlockedSignal>().Dispatch(HeroId.Warrior)),
        new("menu-hero-strip", Tier: 8, HeroStripScreen.Bind, Open<HeroStripScreen>(), Press("Warrior")),
        new("menu-hero-items", Tier: 6, Press("Details"), Press("ArmorSlot")),
        new("menu-merge", Tier: 6, Press("WeaponSlot"), () => PutIntoMerge(Rarity.Rare, 2)),
        new("menu-merged", Tier: 6, Press("WeaponSlot"), () => PutIntoMerge(Rarity.Uncommon, 3), Press("Merge")),
        new("menu-merged-best", Tier: 8, Press("WeaponSlot"), () => PutIntoMerge(Rarity.Legendary, 3), Press("Merge")),
        new("menu-items", Tier: 8, () => Find(300), Press("Items")),
        new("menu-hero-many-items", Tier: 8, () => Find(300, HeroId.Hunter), Press("WeaponSlot")),
        new("menu-items-armor", Tier: 8, () => Find(28), Press("Items"), Press("ArmorTab"), PressFirstCard),
        new("menu-items-longest", Tier: 8, FindLongest, Press("WeaponSlot"), PressFirstCard),
        new("menu-items-empty", Tier: 1, Press("Items"), Press("ArmorTab")),
    ];

    /// <summary>Items of all types and rarities in turn, for one hero or for all.</summary>
    public static void Find(int count, HeroId? hero = null)
    {
        // Rarity cycles through seven values and type through two, while the hero changes after
        // every second item, so each hero gets both types. Items 0 to 3 go to heroes 1, 1, 2, 2;
        // all combinations have come up after 56 items.
        for (var i = 0; i < count; i++)
        {
            Get<EquipmentModel>().CreateNewItem(
                (Rarity)(1 + i % 7), (EquipmentType)(1 + i % 2), hero ?? (HeroId)(1 + i / 2 % 4), AnalyticsSource.None);
        }
    }

    /// <summary>The longest name, the longest lines and seven-digit balances.</summary>
    private static void FindLongest()
    {
        ItemEffectId[] effects =
        [
            ItemEffectId.IncreaseDamageAgainstFullHpEnemies, ItemEffectId.ChanceToInstaKillEnemiesWithLowHp,
            ItemEffectId.CorruptionElementalPercent, ItemEffectId.DecreaseElementalDebuffsDuration, ItemEffectId.IncreaseResistsWhenLowHp,
            ItemEffectId.IncreaseDamageAgainstRange, ItemEffectId.IncreaseBasicAttackDamageWhenLowHp,
        ];
        var item = Get<ItemsFactory>().CreateNewItem(Rarity.Infinite, EquipmentType.Weapon, HeroId.Hunter);
        // The effects are replaced before the item is added to the model, so the item arrives
        // there with all seven lines.
        item.ItemEffects = [.. effects.Select(effect => new ItemEffectData(effect, Rarity.Infinite, 68.8f))];
        Get<EquipmentModel>().AddSpecificItem(item, AnalyticsSource.None);
        foreach (var currency in (CurrencyType[])[CurrencyType.Coins, CurrencyType.Gems, CurrencyType.HeroTokens])
            Get<EconomyModel>().AddCurrency(8880000, currency, AnalyticsSource.None);
    }

    /// <summary>
    /// Creates three equal weapons whatever the count, then puts only the first count of them into
    /// the merge. With 2, one weapon is left over and the merge stays incomplete.
    /// </summary>
    public static void PutIntoMerge(Rarity rarity, int count)
    {
        // ToList creates the items here; a lazy query would create them only after the panel's
        // signal, and no more than count.
        var itemIds = Enumerable.Range(0, 3)
            .Select(_ => Get<EquipmentModel>().CreateNewItem(rarity, EquipmentType.Weapon, HeroId.Hunter, AnalyticsSource.None)).ToList();
        Get<EquipmentPanelShowedSignal>().Dispatch();
        itemIds.Take(count).ToList().ForEach(Get<AddItemToMergeButtonClickedSignal>().Dispatch);
    }

    /// <summary>
    /// First throws if no card can be clicked, so a step before this one must have opened a list
    /// with items.
    /// </summary>
    private static void PressFirstCard() => Show.Scenes.FindAll<ItemView>().First(card => card.Interactable).ForceClick();
}

/// <summary>The hero selection strip, which no screen of the game shows.</summary>
internal sealed class HeroStripScreen : MenuScreen
{
    protected override string Title => "Hero strip";

    /// <summary>
    /// Has to run as a step before the screen opens, so that the views find their mediators when
    /// they are created.
    /// </summary>
    public static void Bind()
    {
        Get<MediationBinder>().Bind<CharacterSelectionView, CharacterSelectionMediator>();
        Get<MediationBinder>().Bind<SelectCharacterButton, SelectCharacterButtonMediator>();
    }

    protected override void BuildScreen(Rect page)
        => CharacterSelectionView.Create(page.AddBody(), HeroViewConfigs.Heroes().AllViewConfigs);
}
