using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Robot;

/// <summary>Merges three of a kind into a better one, and keeps the one that is worn. The first merge is left to its lesson.</summary>
internal sealed class MergeItems : Chore
{
    [Inject] private readonly PlayerSaveModel player = null!;
    [Inject] private readonly EquipmentModel equipment = null!;
    [Inject] private readonly EquipmentEconomyConfig prices = null!;
    [Inject] private readonly EconomyModel economy = null!;
    [Inject] private readonly TutorialModel tutorial = null!;

    public override bool IsDue => tutorial.IsWholeTutorialCompleted && FindThree() is not null;

    public override IEnumerable<Step> Steps()
    {
        var three = FindThree()!;
        var kept = player.Items[three[0]];
        yield return Press<ShowHeroesButton>();
        yield return Press<HeroSelectCardButton>(card => card.HeroId == kept.HeroId);
        yield return Press<HeroEquipmentHolderButton>(slot => slot.EquipmentType == kept.EquipmentType);
        foreach (var id in three)
        {
            // The slot has opened the tooltip of the worn item already.
            if (!equipment.IsItemEquipped(id))
                yield return Press<ItemView>(card => card.IsInEquipmentPanel && card.Id == id);
            yield return Press<ItemTooltipMergeButton>(button => button.ItemId == id);
        }
        yield return Press<MergeItemsButton>();
    }

    /// <summary>The ids for the best merge that the coins pay for; null if there is none.</summary>
    private List<int>? FindThree() => player.Items.Keys
        .OrderByDescending(equipment.IsItemEquipped)
        .GroupBy(id => (player.Items[id].HeroId, player.Items[id].EquipmentType, player.Items[id].Rarity))
        .Where(kind => kind.Count() >= ItemMergeModel.ItemsInMerge && player.IsHeroUnlocked(kind.Key.HeroId) && CanPay(kind.Key.Rarity))
        .MaxBy(kind => kind.Key.Rarity)?.Take(ItemMergeModel.ItemsInMerge).ToList();

    private bool CanPay(Rarity rarity)
        => rarity != Rarity.Infinite && economy.HasEnoughCurrency(prices.itemMergeCosts[(int)rarity], CurrencyType.Coins);
}
