using Cairnfall.App.Shell;

namespace Cairnfall.App.Tutorial;

public sealed class TutorialFadeModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<ShowTutorialFadeSignal>();
        injectionBinder.Bind<HideTutorialFadeSignal>();
        BindViewToMediator<TutorialFadeView, TutorialFadeMediator>();
    }
}
