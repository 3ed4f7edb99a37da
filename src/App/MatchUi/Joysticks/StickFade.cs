using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>
/// Fades the movement stick out once the hero has walked a little, since keys and pads do not need it. It returns while the mouse
/// points at it or holds it, unless the mouse is needed for attacks. An invisible stick still works.
/// </summary>
public sealed class StickFade(Rect place, CanvasGroup look, FixedPart part) : Behaviour
{
    private const float SecondsToLearn = 2, FadePerSecond = 4;

    private float walked;
    private bool hasMouse;

    private static bool IsHeroWalking => GameplayAPI.LocalPlayerModel?.HeroEntityRef is { } hero && KelSimulation.Frame is { } frame
        && frame.TryGet<MovingObject>(hero, out var mover) && mover.Value.standardMovement.isMoving;

    protected override void OnUpdate()
    {
        var seconds = Show.Clock.UnscaledDelta;
        if (walked < SecondsToLearn && IsHeroWalking)
            walked += seconds;
        var isNear = place.Contains(Show.Devices.MousePosition) && Object.Get<MovementJoystickView>() is { IgnoresMouse: false };
        hasMouse = isNear || (hasMouse && Show.Devices.IsDown(Key.MouseLeft));
        look.Alpha = look.Alpha.Fade(hasMouse || walked < SecondsToLearn, FadePerSecond * seconds);
        part.Enabled = look.Alpha > 0;
    }
}
