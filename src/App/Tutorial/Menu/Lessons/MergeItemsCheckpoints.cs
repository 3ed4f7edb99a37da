using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Tutorial;

/// <summary>Frames the card of the hero whose items are to be merged.</summary>
public sealed class ChooseHeroToMergeItems : ClickHeroCard
{
    [Inject] private readonly TutorialEquipmentModel equipmentModel = null!;

    protected override HeroId Hero => equipmentModel.GetInfoAboutItemsToMergeData().HeroId;
}

/// <summary>Frames the main menu's slot for the type of the items to be merged.</summary>
public sealed class ClickItemHolderButtonOnMainMenuMerge : ClickButton<MenuHeroItemHolderView>
{
    [Inject] private readonly TutorialEquipmentModel tutorialEquipmentModel = null!;

    protected override MenuHeroItemHolderView? GetButtonView()
    {
        var group = tutorialEquipmentModel.GetInfoAboutItemsToMergeData();
        if (group.EquipmentType != EquipmentType.None)
            return FindButton(slot => slot.EquipmentType == group.EquipmentType);
        LogError($"EquipmentType is none. Hero:'{group.HeroId}'");
        return null;
    }
}

/// <summary>Frames the hero's slot for the items to be merged. If an item is worn there, the click opens that item's tooltip.</summary>
public sealed class ClickHeroEquipmentHolderButton : ClickButton<HeroEquipmentHolderButton>
{
    [Inject] private readonly TutorialEquipmentModel tutorialEquipmentModel = null!;

    protected override HeroEquipmentHolderButton? GetButtonView()
        => FindButton(slot => slot.EquipmentType == tutorialEquipmentModel.GetInfoAboutItemsToMergeData().EquipmentType);
}

/// <summary>Frames the card of the next item that goes into the merge.</summary>
public sealed class PickItemToMerge : ClickButton<ItemView>
{
    [Inject] private readonly TutorialEquipmentModel tutorialEquipmentModel = null!;
    [Inject] private readonly EquipmentModel equipmentModel = null!;

    private bool skipIfEquipped;

    /// <summary>For the first pick: the slot has opened the tooltip of a worn item already.</summary>
    public PickItemToMerge SkipIfEquipped()
    {
        skipIfEquipped = true;
        return this;
    }

    public override void Run()
    {
        if (skipIfEquipped && equipmentModel.IsItemEquipped(tutorialEquipmentModel.GetItemToMerge()))
            FinishCheckpoint();
        else
            base.Run();
    }

    protected override ItemView? GetButtonView()
    {
        var itemId = tutorialEquipmentModel.GetItemToMerge();
        return FindButton(card => card.Id == itemId);
    }
}
