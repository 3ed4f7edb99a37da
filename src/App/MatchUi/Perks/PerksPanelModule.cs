using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>Carries the perk and the rectangle of its icon.</summary>
public sealed class PerkIconClickedSignal : KelSignal<PerkViewConfig, Rect>;
public sealed class PerkIconViewAddedSignal : KelSignal<PerkIconView>;

/// <summary>The perks that the local hero holds, with their tooltip.</summary>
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

/// <summary>The countdown of the world perk TimedGameplay.</summary>
public sealed class PerkTimerModule : ContextModule
{
    public override void BindActors() => BindViewToMediator<PerkTimerView, PerkTimerMediator>();
}
