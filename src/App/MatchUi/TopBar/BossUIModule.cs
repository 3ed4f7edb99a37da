using Cairnfall.App.Shell;

namespace Cairnfall.App.MatchUi;

public sealed class BossUIModule : ContextModule
{
    public override void BindActors() => BindViewToMediator<BossHealthBarView, BossHealthBarMediator>();
}
