using System.Numerics;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>Base of the slots that show what a hero wears, in the main menu and on the detail screen. The card takes no presses.</summary>
public abstract class WornItemButton : KelButton
{
    [Inject] private readonly ItemViewFactory itemViewFactory = null!;

    public EquipmentType EquipmentType { get; init; }

    /// <summary>Null while the slot is empty.</summary>
    public ItemView? EquippedItem { get; private set; }

    protected SlotLook Frame { get; private set; } = null!;

    /// <summary>Gives the rectangle a slot's look and size, and makes it this button.</summary>
    public void BuildOn(Rect rect)
    {
        rect.SizeDelta = new(SlotLook.Width, SlotLook.Height);
        Frame = SlotLook.Create(rect, EquipmentViewsConfig.SignOf(EquipmentType));
        rect.MakeButton(this);
    }

    /// <summary>NoItem empties the slot.</summary>
    public void ShowItem(int itemId)
    {
        if (EquippedItem is { } old)
            itemViewFactory.ReleaseInstance(old);
        EquippedItem = itemId == EquipmentModel.NoItem ? null : itemViewFactory.CreateItemView(itemId, Frame.Holder, false);
        Frame.Sign.Object.Active = EquippedItem is null;
        EquippedItem?.LockItemView();
        EquippedItem?.Object.PunchScale(new Vector3(0.1f), 0.25f).Unscaled();
    }
}
