using Cairnfall.App.Shell;

namespace Cairnfall.App.Tutorial;

public sealed class TutorialHandModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<TutorialHandClickShowSignal>();
        injectionBinder.Bind<TutorialHandSwipeShowSignal>();
        injectionBinder.Bind<TutorialHideHandSignal>();
        BindViewToMediator<TutorialHandView, TutorialHandMediator>();
    }
}
