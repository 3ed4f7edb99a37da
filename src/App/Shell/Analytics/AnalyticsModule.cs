using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

public sealed class AnalyticsModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<IAnalyticsService, AnalyticsModel>().Shared();

    public override void Initialize()
    {
        var model = (AnalyticsModel)GetInstance<IAnalyticsService>();
        var cloud = GetInstance<ICloudAnalytics>();
        model.AddService(new CloudAnalyticsService(cloud));
        cloud.IsCollecting = true;
        GetInstance<ICrashReporter>().IsCollecting = true;
        model.AddService(new SocialAnalyticsService(GetInstance<ISocialService>()));

        // These two platforms live as scene objects of their own and are sent no events.
        new SceneObject("Game analytics platform").KeepAcrossScenes();
        new SceneObject("Attribution service").KeepAcrossScenes();
    }
}
