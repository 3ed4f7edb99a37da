using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>One effect in an item's tooltip: its sign, its name, and its value at the right.</summary>
public sealed class ItemTooltipEffectDescriptionView : KelView
{
    private Picture effectIcon = null!;
    private Label effectName = null!, effectStat = null!;

    internal static void Build(SceneObject made)
    {
        var rect = made.Add<Rect>().Fill();
        var line = made.Add<ItemTooltipEffectDescriptionView>();
        line.effectIcon = rect.AddPicture("Sign", null);
        line.effectIcon.Rect.PinCenter(At.Left, 24, 0, 48, 48);
        line.effectName = rect.AddStory("Name", "", 23);
        line.effectName.Alignment = At.Left;
        line.effectName.Rect.Fill(64, 0, 118);
        line.effectStat = rect.AddLabel("Value", "", 28);
        line.effectStat.Alignment = At.Right;
        line.effectStat.Rect.Fill(0, 0, 4);
    }

    public void Show(ItemEffectViewConfig effect, float stat, bool isHeroSpecific)
    {
        effectIcon.Icon = effect.EffectIcon;
        effectIcon.Color = effect.Hue.Light;
        effectIcon.Shade = effect.Hue.Full;
        effectName.Color = Color.White;
        effectName.Text = $"<color={AllItemEffectsViewCollection.GetDescriptionColor(isHeroSpecific)}>{effect.Description}</color>";
        effectStat.Text = $"<color={AllItemEffectsViewCollection.GetValueColor(isHeroSpecific)}>{effect.Format(stat)}</color>";
    }
}

public sealed class ItemTooltipEffectsFactory : KelFactory<ItemTooltipEffectDescriptionView>
{
    [Inject] private readonly AllItemEffectsViewCollection itemEffectsViews = null!;
    [Inject] private readonly AllItemEffectsConfigCollection itemEffectsConfigs = null!;

    /// <summary>An effect without a view config gets no line.</summary>
    public void CreateItemEffectDescription(ItemEffectId itemEffectId, float stat, ItemTooltipView tooltip)
    {
        if (itemEffectsViews.GetItemEffectViewConfig(itemEffectId) is { } effect)
            GetInstance(tooltip.AddEffectHolder().Object).Show(effect, stat, itemEffectsConfigs.IsHeroSpecific(itemEffectId));
    }
}
