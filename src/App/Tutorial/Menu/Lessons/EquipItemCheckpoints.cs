using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Tutorial;

/// <summary>Frames the card of the hero whose item is to be worn.</summary>
public sealed class ChooseHeroToEquipItem : ClickHeroCard
{
    [Inject] private readonly TutorialEquipmentModel equipmentModel = null!;

    protected override HeroId Hero => equipmentModel.GetItemToEquip().Item.HeroId;
}

/// <summary>Base of the checkpoints that pick their button by the item that is to be worn.</summary>
public abstract class ClickButtonOfItemToEquip<T> : ClickButton<T> where T : KelButton
{
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly TutorialEquipmentModel tutorialEquipmentModel = null!;

    protected abstract bool Matches(T button, int itemId, ItemSaveData item);

    protected sealed override T? GetButtonView()
    {
        var (itemId, item) = tutorialEquipmentModel.GetItemToEquip();
        if (itemId != EquipmentModel.NoItem)
            return FindButton(button => Matches(button, itemId, item));
        LogError($"Cant find item to equip on hero '{playerSaveModel.CurrentHeroId}'");
        return null;
    }
}

public sealed class ClickItemHolderButtonOnMainMenu : ClickButtonOfItemToEquip<MenuHeroItemHolderView>
{
    protected override bool Matches(MenuHeroItemHolderView slot, int itemId, ItemSaveData item) => slot.EquipmentType == item.EquipmentType;
}

public sealed class ClickItemHolderButtonOnHeroDetails : ClickButtonOfItemToEquip<HeroEquipmentHolderButton>
{
    protected override bool Matches(HeroEquipmentHolderButton slot, int itemId, ItemSaveData item)
        => slot.EquipmentType == item.EquipmentType;
}

public sealed class ClickItemButtonToShowTooltip : ClickButtonOfItemToEquip<ItemView>
{
    protected override bool Matches(ItemView card, int itemId, ItemSaveData item) => card.Id == itemId;
}
