using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// A text pop-up over a hero.
public sealed class HudTextPopupView : HeroPopUpView
{
    public required Label Label { get; init; }
    protected override SceneObject Content => Label.Object;

    public void ShowText(string text)
    {
        Label.Text = text;
        Show();
    }
}
