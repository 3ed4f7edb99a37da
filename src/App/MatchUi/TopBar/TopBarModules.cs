using Cairnfall.App.Shell;

namespace Cairnfall.App.MatchUi;

public sealed class LevelProgressBarModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<LevelProgressBarModel>();
        injectionBinder.Bind<LevelProgressBarSignal>();
        BindViewToMediator<LevelProgressBarView, LevelProgressBarMediator>();
    }

    public override void Initialize() => GetInstance<LevelProgressBarModel>().Initialize();
}

/// The counters of coins, found items, the bounty, waves and captures.
public sealed class TopBarCountersModule : ContextModule
{
    public override void BindActors()
    {
        BindViewToMediator<CoinsCountView, CoinsCountKelMediator>();
        BindViewToMediator<EquipmentOrbCountView, EquipmentOrbCountMediator>();
        BindViewToMediator<KillEnemiesCounterView, KillEnemiesCounterMediator>();
        BindViewToMediator<WaveCounterView, WaveCounterMediator>();
        BindViewToMediator<CaptureFlagProgressView, CaptureFlagProgressMediator>();
        BindViewToMediator<WaitingLineView, WaitingLineMediator>();
    }
}
