using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// Carries the perk and the rectangle of its icon.
public sealed class PerkIconClickedSignal : KelSignal<PerkViewConfig, Rect>;
public sealed class PerkIconViewAddedSignal : KelSignal<PerkIconView>;

/// The perks that the local hero holds, with their tooltip.
public sealed class PerksPanelModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<PerkIconClickedSignal>();
        injectionBinder.Bind<PerkIconViewAddedSignal>();
        injectionBinder.Bind<PerkActivatedSignal>();
        BindViewToMediator<PerksPanelView, PerksPanelMediator>();
        BindViewToMediator<PerkIconView, PerkIconMediator>();
        BindViewToMediator<PerkTooltipView, PerkTooltipMediator>();
    }
}

/// The countdown of the world perk TimedGameplay.
public sealed class PerkTimerModule : ContextModule
{
    public override void BindActors() => BindViewToMediator<PerkTimerView, PerkTimerMediator>();
}
