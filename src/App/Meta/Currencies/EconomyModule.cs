using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

public sealed class EconomyModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<EconomyModel>().Shared();
        injectionBinder.Bind<AddCurrencySignal>().Shared();
        injectionBinder.Bind<CurrencyChangedSignal>().Shared();
        injectionBinder.Bind<CurrencyReceivedSignal>().Shared();
        injectionBinder.Bind<CurrencySpentSignal>().Shared();
        injectionBinder.Bind<ShowNoCurrencySignal>().Shared();
        injectionBinder.Bind<CurrencyHeldBackSignal>().Shared();
        injectionBinder.Bind<CurrencyCollectedSignal>().Shared();
        injectionBinder.Bind<CurrencyParticleReachTargetSignal>().Shared();
    }

    public override void BindCommands()
    {
        BindSignalToCommand<CurrencyReceivedSignal, CurrencyReceivedAnalyticsCommand>();
        BindSignalToCommand<CurrencySpentSignal, CurrencySpentAnalyticsCommand>();
    }

    public override void Initialize() => GetInstance<EconomyModel>().Initialize(injectionBinder);
}
