using Cairnfall.App.Shell;
using Cairnfall.Engine;

namespace Cairnfall.App.MatchUi;

/// <summary>A part of a HUD; it takes its entity from the HudView above it. Overrides of OnWake must call the base.</summary>
public abstract class HudElementView : KelView
{
    public LazyProxy<EntityHandle> EntityRefProxy { get; } = new();

    protected override void OnWake()
    {
        Object.GetAbove<HudView>()?.EntityRefProxy.GetValue(EntityRefProxy.SetValue);
        base.OnWake();
    }
}
