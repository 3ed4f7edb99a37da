using Cairnfall.Stage;

namespace Cairnfall.App.Tutorial;

/// <summary>The line that rises above the skill buttons when a lesson refuses a press.</summary>
public sealed class TutorialInfoText(Label textField) : Behaviour
{
    /// <summary>How far below its place the line appears, and how far above it vanishes, in canvas units.</summary>
    private const float Rise = 150, AppearSeconds = 0.5f, FadeSeconds = 1.5f;

    private Tween? animationSequence;

    /// <summary>Null while hidden.</summary>
    public string? Text => textField.Object.Active ? textField.Text : null;

    public static TutorialInfoText Create(Rect screen)
    {
        var place = screen.AddRect("InfoText").PinCenter(At.LowerRight, -400, 480, 720, 140);
        var text = place.Object.Add(new TutorialInfoText(place.AddLabel("Text", "", 52, TextLook.Thick)));
        text.Hide();
        return text;
    }

    public void Hide() => textField.Object.Active = false;

    public void ShowText(string text)
    {
        textField.Text = text;
        Animate();
    }

    private void Animate()
    {
        textField.Object.Active = true;
        animationSequence?.Kill();
        textField.Alpha = 0;
        textField.Rect.AnchoredPosition = new(0, -Rise);
        animationSequence = Show.Tweens.Sequence(Object).Unscaled()
            .Append(textField.TweenAlpha(1, AppearSeconds).Ease(Eases.OutExpo))
            .Join(textField.Rect.TweenAnchored(new(0, 0), AppearSeconds).Ease(Eases.OutExpo))
            .Append(textField.TweenAlpha(0, FadeSeconds).Ease(Eases.InCubic))
            .Join(textField.Rect.TweenAnchored(new(0, Rise), FadeSeconds).Ease(Eases.OutExpo))
            .OnDone(Hide);
    }
}
