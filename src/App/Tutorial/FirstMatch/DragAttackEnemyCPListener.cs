using Cairnfall.App.MatchUi;

namespace Cairnfall.App.Tutorial;

/// <summary>The player kills four more skeletons, with aimed attacks only.</summary>
public sealed class DragAttackEnemyCPListener() : KillEnemiesListener(FirstTutorialGameTipId.DragAttackEnemyCP, kills: 8)
{
    protected override void Teach(WeaponJoystickView weapon)
    {
        weapon.Reveal();
        tutorialHandSwipeShowSignal.Dispatch(weapon.HandleRect);
        weapon.Gestures.OnJoystickClick = BlockClick;
        weapon.Gestures.OnJoystickHold = BlockClick;
    }

    /// <summary>Does not drop the touch, so that it can still become a drag, which aims.</summary>
    private void BlockClick() => Refuse("<color=#66CCFF>Aim</color> first, then shoot.");
}
