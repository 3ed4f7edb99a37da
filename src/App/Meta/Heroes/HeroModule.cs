using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

public sealed class HeroModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<HeroModel>().Shared();
        injectionBinder.Bind<HeroSeenSignal>().Shared();
        injectionBinder.Bind<HeroUnlockedSignal>().Shared();
        injectionBinder.Bind<HeroUpgradedSignal>().Shared();
        injectionBinder.Bind<HeroCardsReceivedSignal>().Shared();
        injectionBinder.Bind<HeroCardsSpentSignal>().Shared();
        injectionBinder.Bind<HeroSelectedSignal>().Shared();
    }

    public override void BindCommands()
    {
        BindSignalToCommand<HeroCardsReceivedSignal, HeroCardReceivedAnalyticsCommand>();
        BindSignalToCommand<HeroCardsSpentSignal, HeroCardSpentAnalyticsCommand>();
    }
}
