using Cairnfall.App.Shell;
using Cairnfall.App.Tutorial;

namespace Cairnfall.App.Startup;

/// <summary>The context of the tutorial; it lives until the tutorial is finished.</summary>
public sealed class TutorialContext : KelContext<TutorialContextInitializer>
{
    protected override void AddModules()
    {
        Add<TutorialFlowModule>();
        Add<TutorialCheckpointManagerModule>();
        Add<MenuLessonsModule>();
        Add<TutorialHandModule>();
        Add<TutorialTipModule>();
        Add<InfoTextMenuModule>();
        Add<TutorialFadeModule>();
        Add<TutorialPhoneModule>();
        Add<DeviceCheckerModule>();
        Add<FirstMatchModule>();
    }
}

public sealed class TutorialContextView : KelContextView<TutorialContext>;

public sealed class TutorialContextInitializer : IContextInitializer
{
    [Inject] private readonly IAnalyticsService analytics = null!;

    public void InitializeContext() => analytics.LogEvent(AnalyticsEvent.Create("TutorialStart"));
}
