using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>Replaces the picture of an arrow with an emoji or a short text for a few seconds. A new hint replaces the one before.</summary>
internal sealed class NavigationHint
{
    /// <summary>In unscaled seconds.</summary>
    private const float ShownFor = 3, HideDuration = 0.2f;

    private readonly Picture face, emoji;
    private readonly Label label;

    public NavigationHint(Rect arrow, Picture face)
    {
        this.face = face;
        emoji = arrow.AddPicture("Emoji", null);
        label = arrow.AddLabel("Hint", "", 32, TextLook.Thick);
        emoji.Object.Active = label.Object.Active = false;
    }

    public void ShowEmoji(Icon icon)
    {
        emoji.Icon = icon;
        Reveal(emoji.Object);
    }

    public void ShowText(string text)
    {
        label.Text = text;
        Reveal(label.Object);
    }

    private void Reveal(SceneObject hint)
    {
        emoji.Object.KillTweens();
        label.Object.KillTweens();
        face.Object.Active = emoji.Object.Active = label.Object.Active = false;
        hint.Active = true;
        hint.LocalScale = Vector3.One;
        hint.PunchScale(new Vector3(0.2f), 0.25f, vibrato: 5).Unscaled();
        hint.TweenScale(0, HideDuration).Delay(ShownFor).Unscaled().OnDone(() => face.Object.Active = true);
    }
}
