using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>Shows an icon for each status effect on a character.</summary>
public sealed class ModifiersLabelView : HudElementView
{
    public required (ModifierType Type, SceneObject Icon)[] Modifiers { get; init; }

    public void ShowModifier(ModifierType type) => Switch(type, true);
    public void HideModifier(ModifierType type) => Switch(type, false);

    private void Switch(ModifierType type, bool on)
    {
        foreach (var modifier in Modifiers)
        {
            if (modifier.Type == type)
                modifier.Icon.Active = on;
        }
        Object.Get<Rect>()!.LayoutNow();
    }
}

public sealed class ModifiersLabelViewMediator : HudElementMediator<ModifiersLabelView>
{
    protected override void Initialize()
    {
        Listen<EventModifierActivated>(modifier => view.ShowModifier(modifier.type));
        Listen<EventModifierDeactivated>(modifier => view.HideModifier(modifier.type));
    }
}
