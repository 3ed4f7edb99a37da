using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Robot;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Startup;

/// <summary>The context of a match; it lives as long as the match's scene.</summary>
public sealed class GameplayContext : KelContext<GameplayContextInitializer>
{
    protected override void AddModules()
    {
        Add<GameplayModule>();
        Add<RobotModule>();
        Add<InputModule>();
        Add<HudModule>();
        Add<SimulationChecksumObserverModule>();
        Add<SimulationPluginDisconnectedObserverModule>();
        Add<PerkRandomizerModule>();
        Add<NavigationModule>();
        Add<CoinsCountModule>();
        Add<EquipmentOrbModule>();
        Add<BossUIModule>();
        Add<LevelProgressBarModule>();
        Add<WaveCounterModule>();
        Add<KillEnemiesCounterModule>();
        Add<PerksPanelModule>();
        Add<PerkTimerModule>();
        Add<CaptureFlagModule>();
        Add<WaitingLineModule>();
        Add<TogetherModule>();
        Add<MatchmakingModule>();
        Add<PerksLoaderModule>();
        Add<ReviveWindowModule>();
        Add<LocalEquipmentModule>();
        Add<MapLoaderModule>();
    }

    protected override void HandleFailedStart() => InjectionBinder.Get<MapLoadingFailedSignal>().Dispatch();

    /// <summary>GameplayAPI closes first, so that nothing reaches the context while it ends.</summary>
    protected override void Remove()
    {
        GameplayAPI.Dispose();
        base.Remove();
    }
}

public sealed class GameplayContextView : KelContextView<GameplayContext>;

public sealed class GameplayContextInitializer : EmptyContextInitializer;
