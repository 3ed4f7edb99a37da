using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>The three slots of a merge, stacked like a cairn, over the merge button. It slides out from behind the item panel.</summary>
public sealed class MergePanelView : KelView
{
    private const float Width = 820, ShowSeconds = 0.25f, HideSeconds = 0.1f;

    /// <summary>How far to the right the merge panel is hidden behind the item panel, in canvas units.</summary>
    private const float Hidden = 970;

    /// <summary>The stone under the slots, turned so that it shows a corner, not a flat side, at either end.</summary>
    private static readonly Still stone = Still.Of(CampModels.Pedestal, turn: 7, down: 11);

    private ItemSlotView upgradeSlot = null!, firstMergeSlot = null!, secondMergeSlot = null!;
    private MergeItemsButton mergeButton = null!;
    private Rect content = null!;
    private FocusScope focus = null!;

    public event Action? OnMergePanelShow;

    public static MergePanelView Create(Rect page)
    {
        var place = page.AddBody().AddRect("MergePanel");
        place.AnchorMax = At.UpperLeft;
        place.OffsetMax = new(Width, 0);
        var frame = place.AddWindow("Content", "Merge");
        var panel = place.Object.Add(new MergePanelView { content = frame.Panel.Rect });
        panel.AddCairn(frame.Content.Fill(14, 168, 14, 100).AddWell());
        panel.mergeButton = MergeItemsButton.Create(panel.content);
        var cross = panel.content.AddCross<CloseMergePanelButton>("CloseMerge");
        panel.focus = panel.content.Object.Add(new FocusScope { Back = cross });
        panel.content.AnchoredPosition = new(Hidden, 0);
        panel.content.Object.Active = false;
        return panel;
    }

    public void ShowMerge()
    {
        content.Object.Active = focus.Enabled = true;
        Show.Tweens.Kill(content);
        content.TweenAnchored(Vector2.Zero, ShowSeconds).Ease(Eases.OutBack).Unscaled();
        OnMergePanelShow?.Invoke();
    }

    public void HideMerge()
    {
        focus.Enabled = false;
        Show.Tweens.Kill(content);
        content.TweenAnchored(new(Hidden, 0), HideSeconds).Ease(Eases.OutQuad).Unscaled().OnDone(() => content.Object.Active = false);
    }

    /// <summary>The slot that takes the next item of this kind.</summary>
    public ItemSlotView GetItemMergeSlot(ItemMergeSlotType slotType)
        => slotType == ItemMergeSlotType.Upgrade ? upgradeSlot : firstMergeSlot.SelectedItemView is null ? firstMergeSlot : secondMergeSlot;

    /// <summary>False returns the focus to the item panel's cards. A double press that adds the last item must not merge too.</summary>
    public void FocusMergeButton(bool hasFocus)
    {
        focus.First = hasFocus ? mergeButton : null;
        focus.ComeToLight();
    }

    private void AddCairn(Rect well)
    {
        well.Object.Add<Clip>();
        well.AddRays(Palette.Golden.WithAlpha(0.22f)).Rect.PinCenter(At.Center, 0, 116, 900, 900);
        well.AddGlow(Palette.Golden.WithAlpha(0.4f)).Rect.PinCenter(At.Center, 0, 116, 360, 360);
        well.AddPicture("Stone", stone).Rect.PinCenter(At.Center, 0, -212, 640, 220);
        firstMergeSlot = ItemSlotView.Create(well, ItemMergeSlotType.Merge, -104, -108);
        secondMergeSlot = ItemSlotView.Create(well, ItemMergeSlotType.Merge, 104, -108);
        upgradeSlot = ItemSlotView.Create(well, ItemMergeSlotType.Upgrade, 0, 112);
        var keep = well.AddLabel("Keep", "Keep", 34, TextLook.Thick);
        keep.Color = Palette.Good;
        keep.Rect.PinCenter(At.Center, 0, 260, 400, 48);
        well.AddLabel("UseUp", "Use up", 34, TextLook.Thick).Rect.PinCenter(At.Center, 0, -268, 400, 48);
    }
}

/// <summary>Darkens hero and slots behind the merge panel and catches their touches.</summary>
public sealed class MergePanelShadowBgView : KelView
{
    private const float FadeSeconds = 0.2f;

    private static readonly PanelLook shadow = new(Palette.Shade.WithAlpha(0.72f)) { Radius = 0 };

    private Panel bg = null!;

    public static void Create(Rect wholeWindow)
    {
        var bg = wholeWindow.AddPanel("Shadow", shadow, catchesTouches: true);
        wholeWindow.Object.Add(new MergePanelShadowBgView { bg = bg }).HideBg();
    }

    public void ShowBg()
    {
        bg.Object.Active = true;
        bg.TweenAlpha(1, FadeSeconds).Unscaled();
    }

    public void HideBg()
    {
        Show.Tweens.Kill(bg);
        bg.Alpha = 0;
        bg.Object.Active = false;
    }
}
