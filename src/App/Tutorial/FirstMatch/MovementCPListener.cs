using Cairnfall.App.MatchUi;

namespace Cairnfall.App.Tutorial;

/// <summary>Shows how to walk until the hero does.</summary>
public sealed class MovementCPListener : AbstractTutorialCPListener
{
    protected override bool IsDone => IsHeroMoving;

    public override void Run()
    {
        if (Find<MovementJoystickView>("movemantJoystickView") is not { } joystick)
            return;
        tutorialHandSwipeShowSignal.Dispatch(joystick.HandleRect);
        ShowTip(FirstTutorialGameTipId.MovementCP);
    }

    public override void Terminate()
    {
        tutorialHideHandSignal.Dispatch();
        tutorialHideTipSignal.Dispatch();
    }
}
