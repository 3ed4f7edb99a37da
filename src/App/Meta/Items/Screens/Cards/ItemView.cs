using System.Numerics;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>The card of one stored item: a button that can be pressed and held, with the marks of wearing and merging.</summary>
public sealed class ItemView : KelButton
{
    private ItemCardLook look = null!;
    private TouchArea touchArea = null!;

    // PERF: lists hold hundreds of cards and few have a mark, so marks are built when they are first shown.
    private SceneObject? equippedInfo, mergingIcon, upgradeIcon;

    public event Action? Initialized;

    public int Id { get; private set; } = EquipmentModel.NoItem;
    public HeroId HeroId { get; private set; }
    public Rarity Rarity { get; private set; }
    public EquipmentType EquipmentType { get; private set; }
    public bool IsEquipped { get; set; }

    /// <summary>The card lies in the hero detail screen's list, the only place with merge marks and badges of new items.</summary>
    public bool IsInEquipmentPanel { get; private set; }

    /// <summary>The item lies in a slot of the merge panel, the upgrade slot included.</summary>
    public bool IsInMergingPanel { get; private set; }

    public bool IsGrey { get => look.IsGrey; set => look.IsGrey = value; }

    internal static void Build(SceneObject made)
    {
        var rect = made.Add<Rect>().PinCenter(At.Center, 0, 0, ItemCardLook.Width, ItemCardLook.Height);
        var card = rect.MakeButton(new ItemView { Hold = true, HoldThreshold = CardHold, AllowClickAfterDrag = false });
        card.touchArea = made.Get<TouchArea>()!;
        card.look = ItemCardLook.Create(rect);
    }

    internal void Initialize(int itemId, ItemSaveData item, ItemEffectViewConfig? firstEffect, Hue rarity, bool isInEquipmentPanel)
    {
        Id = itemId;
        HeroId = item.HeroId;
        Rarity = item.Rarity;
        EquipmentType = item.EquipmentType;
        IsInEquipmentPanel = isInEquipmentPanel;
        Object.Name = $"Item {itemId}";
        look.Show(item, firstEffect, rarity);
        State = ButtonState.Active;
        if (isInEquipmentPanel && !item.IsSeen)
            this.Rect.AddBadge(new ItemCardCounterView { ItemId = itemId, IsInEquipment = true, ShowNumber = false });
        Initialized?.Invoke();
    }

    /// <summary>For a card on a button: presses and the focus pass through to the button.</summary>
    public void LockItemView()
    {
        State = ButtonState.Locked;
        touchArea.CatchesTouches = TakesFocus = false;
    }

    public void RefreshEquippedInfo()
    {
        if (IsEquipped)
            equippedInfo ??= this.Rect.AddCheck(46).PinCenter(At.UpperLeft, 18, -18, 46, 46).Object;
        equippedInfo?.Active = IsEquipped;
    }

    public void SetMerging(bool inMergingPanel, bool inUpgradeSlot)
    {
        if (!IsInEquipmentPanel)
            return;
        IsInMergingPanel = inMergingPanel;
        if (inMergingPanel)
            mergingIcon ??= AddMark("Merging", ItemEffectSigns.StoneRing, Palette.Gold, 124);
        if (inUpgradeSlot)
            upgradeIcon ??= AddMark("Kept", Icons.Arrow, Palette.Health, 60, turn: 90);
        upgradeIcon?.Active = inUpgradeSlot;
        if (mergingIcon is null)
            return;
        mergingIcon.KillTweens();
        mergingIcon.LocalScale = Vector3.One;
        mergingIcon.Active = inMergingPanel;
        mergingIcon.PunchScale(new Vector3(0.25f), 0.2f).Unscaled();
    }

    private SceneObject AddMark(string name, Icon icon, Hue hue, float size, float turn = 0)
    {
        var mark = this.Rect.AddPicture(name, icon, hue).Rect.PinCenter(At.Center, 0, 14, size, size).Object;
        mark.LocalRotation = Angles.Euler(0, 0, turn);
        return mark;
    }
}
