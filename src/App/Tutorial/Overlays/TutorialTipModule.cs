using Cairnfall.App.Shell;

namespace Cairnfall.App.Tutorial;

public sealed class TutorialTipModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<TutorialShowTipSignal>().Shared();
        injectionBinder.Bind<TutorialHideTipSignal>().Shared();
        BindViewToMediator<TutorialTipView, TutorialTipMediator>();
    }
}
