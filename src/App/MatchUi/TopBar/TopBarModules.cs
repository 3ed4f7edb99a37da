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

public sealed class CoinsCountModule : ContextModule
{
    public override void BindActors() => BindViewToMediator<CoinsCountView, CoinsCountKelMediator>();
}

public sealed class EquipmentOrbModule : ContextModule
{
    public override void BindActors() => BindViewToMediator<EquipmentOrbCountView, EquipmentOrbCountMediator>();
}

public sealed class KillEnemiesCounterModule : ContextModule
{
    public override void BindActors() => BindViewToMediator<KillEnemiesCounterView, KillEnemiesCounterMediator>();
}

public sealed class CaptureFlagModule : ContextModule
{
    public override void BindActors() => BindViewToMediator<CaptureFlagProgressView, CaptureFlagProgressMediator>();
}

public sealed class WaitingLineModule : ContextModule
{
    public override void BindActors() => BindViewToMediator<WaitingLineView, WaitingLineMediator>();
}

public sealed class WaveCounterModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<WaveCounterModel>();
        BindViewToMediator<WaveCounterView, WaveCounterMediator>();
    }
}
