using Cairnfall.App.Shell;
using Cairnfall.App.Tutorial;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>A recipe for the tutorial's opening card. The game shows the card that TutorialOverlays makes.</summary>
public sealed class TutorialPhoneConfig : AbstractConfig
{
    public Template PhoneView { get; init; } = new("Opening", root => TutorialPhoneView.Create(root.Add<Rect>().Fill()));
}
