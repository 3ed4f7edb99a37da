using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tutorial;

/// A recipe for the opening card. The tutorial itself uses the card that its context was built with.
public sealed class TutorialPhoneConfig : AbstractConfig
{
    public Template PhoneView { get; init; } = new("Opening", root => TutorialPhoneView.Create(root.Add<Rect>().Fill()));
}

public sealed class TutorialPhoneModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<TutorialPhoneShowSignal>();
        injectionBinder.Bind<TutorialPhoneHideSignal>();
        BindViewToMediator<TutorialPhoneView, TutorialPhoneMediator>();
    }
}
