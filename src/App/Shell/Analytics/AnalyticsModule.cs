namespace Cairnfall.App.Shell;

public sealed class AnalyticsModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<IAnalyticsService, AnalyticsModel>().Shared();

    public override void Initialize() => ((AnalyticsModel)GetInstance<IAnalyticsService>()).AddService(new EventDiary());
}
