using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>Builds item cards. A released card is destroyed; none is used twice.</summary>
public sealed class ItemViewFactory : KelFactory<ItemView>
{
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly EquipmentViewsConfig equipmentViewsConfig = null!;
    [Inject] private readonly AllItemEffectsViewCollection itemEffectsViews = null!;

    /// <summary>The card is centred in its container. Null for an item that the save does not hold.</summary>
    public ItemView? CreateItemView(int itemId, Rect? itemContainer, bool isInEquipmentPanel)
    {
        if (!playerSaveModel.TryGetItemById(itemId, out var item))
        {
            AppLog.Log($"Can't create item view! No item of index {itemId} in save!");
            return null;
        }
        var card = GetInstance(itemContainer?.Object ?? Object);
        card.Initialize(itemId, item, itemEffectsViews.GetFirstEffect(item), equipmentViewsConfig.GetRarityBackground(item.Rarity),
            isInEquipmentPanel);
        return card;
    }
}
