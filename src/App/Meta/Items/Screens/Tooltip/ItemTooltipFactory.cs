using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>Builds the content of item tooltips. A released tooltip is destroyed with its lines.</summary>
public sealed class ItemTooltipFactory : KelFactory<ItemTooltipView>
{
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly EquipmentModel equipmentModel = null!;
    [Inject] private readonly ItemMergeModel itemMergeModel = null!;
    [Inject] private readonly WindowModel windowModel = null!;
    [Inject] private readonly EquipmentViewsConfig equipmentViewsConfig = null!;
    [Inject] private readonly AllEquipmentConfigsCollection equipmentConfigs = null!;
    [Inject] private readonly AllItemEffectsViewCollection itemEffectsViews = null!;
    [Inject] private readonly ItemTooltipEffectsFactory effectsFactory = null!;

    /// <summary>Null for an item that the save does not hold.</summary>
    public ItemTooltipView? CreateItemTooltip(int itemId)
    {
        if (!playerSaveModel.TryGetItemById(itemId, out var item))
            return null;
        var tooltip = GetInstance();
        tooltip.AddHead(itemEffectsViews.GetItemName(item), item.Rarity, equipmentViewsConfig.GetRarityBackground(item.Rarity));
        if (equipmentConfigs.GetEquipmentConfig(item.EquipmentType) is { baseStatId: not ItemEffectId.None and var baseStatId })
            tooltip.AddBaseStat(itemEffectsViews.GetItemEffectViewConfig(baseStatId)!, item.BaseStat);
        foreach (var effect in item.ItemEffects ?? [])
            effectsFactory.CreateItemEffectDescription(effect.ItemEffectId, effect.Stat, tooltip);
        // Wearing and merging need a hero; elsewhere the tooltip only informs.
        if (windowModel.GetTop() is HeroDetailScreen)
            AddButtons(tooltip, itemId, item.Rarity);
        return tooltip;
    }

    private void AddButtons(ItemTooltipView tooltip, int itemId, Rarity rarity)
    {
        var isWorn = equipmentModel.IsItemEquipped(itemId);
        var isMerging = itemMergeModel.MergingActive;
        if (!isWorn && (!isMerging || itemMergeModel.ItemForUpgrade == itemId))
            tooltip.AddButton(new ItemTooltipEquipButton { ItemId = itemId }, "Wear", "Wear", Palette.Green);
        if (isWorn && !isMerging)
            tooltip.AddButton(new ItemTooltipUnEquipButton { ItemId = itemId }, "TakeOff", "Take off", Palette.Blue);
        if (itemMergeModel.CheckIfItemIsInMergePanel(itemId))
            tooltip.AddButton(new ItemTooltipRemoveMergeButton { ItemId = itemId }, "RemoveFromMerge", "Remove", Palette.Red);
        else if (rarity != Rarity.Infinite && itemMergeModel.Accepts(itemId))
            tooltip.AddButton(new ItemTooltipMergeButton { ItemId = itemId }, "AddToMerge", isMerging ? "Add" : "Merge", Palette.Orange);
    }
}
