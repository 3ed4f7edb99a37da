using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Robot;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Startup;

/// The context of a match; it lives as long as the match's scene.
public sealed class GameplayContext : KelContext<EmptyContextInitializer>
{
    protected override void AddModules()
    {
        Add<GameplayModule>();
        Add<RobotModule>();
        Add<InputModule>();
        Add<HudModule>();
        Add<PerkRandomizerModule>();
        Add<PerksPanelModule>();
        Add<PerkTimerModule>();
        Add<BossUIModule>();
        Add<ReviveWindowModule>();
        Add<LevelProgressBarModule>();
        Add<CoinsCountModule>();
        Add<EquipmentOrbModule>();
        Add<KillEnemiesCounterModule>();
        Add<WaveCounterModule>();
        Add<CaptureFlagModule>();
        Add<WaitingLineModule>();
        Add<NavigationModule>();
        Add<SimulationPluginDisconnectedObserverModule>();
        Add<SimulationChecksumObserverModule>();
        Add<TogetherModule>();
        Add<MatchmakingModule>();
        Add<PerksLoaderModule>();
        Add<LocalEquipmentModule>();
        Add<MapLoaderModule>();
    }

    protected override void HandleFailedStart() => InjectionBinder.Get<MapLoadingFailedSignal>().Dispatch();

    /// GameplayAPI closes first, so that nothing reaches the context while it ends.
    protected override void Remove()
    {
        GameplayAPI.Dispose();
        base.Remove();
    }
}

public sealed class GameplayContextView : KelContextView<GameplayContext>;
