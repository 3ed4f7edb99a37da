using Cairnfall.App.Shell;

namespace Cairnfall.App.Tutorial;

public sealed class TutorialPhoneModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<TutorialPhoneShowSignal>();
        injectionBinder.Bind<TutorialPhoneHideSignal>();
        BindViewToMediator<TutorialPhoneView, TutorialPhoneMediator>();
    }
}
