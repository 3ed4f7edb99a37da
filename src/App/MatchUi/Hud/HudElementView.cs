using Cairnfall.App.Shell;
using Cairnfall.Engine;

namespace Cairnfall.App.MatchUi;

/// A part of a HUD. It learns from the HUD above whom it belongs to. Whoever extends OnWake calls the base.
public abstract class HudElementView : KelView
{
    public LazyProxy<EntityHandle> EntityRefProxy { get; } = new();

    protected override void OnWake()
    {
        Object.GetAbove<HudView>()?.EntityRefProxy.GetValue(EntityRefProxy.SetValue);
        base.OnWake();
    }
}
