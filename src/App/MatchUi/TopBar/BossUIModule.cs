using Cairnfall.App.Shell;

namespace Cairnfall.App.MatchUi;

public sealed class BossUIModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<LevelProgressBarSignal>();
        BindViewToMediator<BossHealthBarView, BossHealthBarMediator>();
    }
}
