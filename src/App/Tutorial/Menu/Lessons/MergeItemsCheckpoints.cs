using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Tutorial;

/// Frames the card of the hero whose items are to be merged.
public sealed class ChooseHeroToMergeItems : ClickHeroCard
{
    [Inject] private readonly TutorialEquipmentModel equipmentModel = null!;

    protected override HeroId Hero => equipmentModel.GetInfoAboutItemsToMergeData().HeroId;
}

/// Frames the main menu's slot for the type of the items to be merged.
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

/// Frames the same slot on the hero's screen. With a worn item in it, the click opens that item's tooltip.
public sealed class ClickHeroEquipmentHolderButton : ClickButton<HeroEquipmentHolderButton>
{
    [Inject] private readonly TutorialEquipmentModel tutorialEquipmentModel = null!;

    protected override HeroEquipmentHolderButton? GetButtonView()
        => FindButton(slot => slot.EquipmentType == tutorialEquipmentModel.GetInfoAboutItemsToMergeData().EquipmentType);
}

/// Frames the card of the next item that goes into the merge.
public sealed class PickItemToMerge : ClickButton<ItemView>
{
    [Inject] private readonly TutorialEquipmentModel tutorialEquipmentModel = null!;
    [Inject] private readonly EquipmentModel equipmentModel = null!;

    private bool skipIfEquipped;

    /// For the first pick: the slot has opened the tooltip of a worn item already.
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
