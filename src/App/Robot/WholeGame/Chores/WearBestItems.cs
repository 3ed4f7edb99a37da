using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Robot;

/// <summary>Gives the current hero the best weapon and armor that it owns. The first item is left to its lesson.</summary>
internal sealed class WearBestItems : Chore
{
    [Inject] private readonly PlayerSaveModel player = null!;
    [Inject] private readonly EquipmentModel equipment = null!;
    [Inject] private readonly TutorialModel tutorial = null!;

    public override bool IsDue => tutorial.IsSecondTutorialCompleted && BetterItems.Any();

    /// <summary>Of two equal items the worn one wins, so nothing is changed for nothing.</summary>
    private IEnumerable<int> BetterItems =>
        from type in (EquipmentType[])[EquipmentType.Weapon, EquipmentType.Armor]
        let owned = player.GetAllItemsOfTypeForHero(type, player.CurrentHeroId)
        where owned.Count > 0
        let best = owned.Keys.MaxBy(id => (owned[id].Rarity, owned[id].BaseStat, equipment.IsItemEquipped(id)))
        where !equipment.IsItemEquipped(best)
        select best;

    public override IEnumerable<Step> Steps()
    {
        yield return Press<ShowHeroDetailsButton>();
        foreach (var id in BetterItems.ToList())
        {
            yield return Press<HeroEquipmentHolderButton>(slot => slot.EquipmentType == player.Items[id].EquipmentType);
            yield return Press<ItemView>(card => card.IsInEquipmentPanel && card.Id == id);
            yield return Press<ItemTooltipEquipButton>(button => button.ItemId == id);
        }
    }
}
