using Cairnfall.App.MatchUi;

namespace Cairnfall.App.Tutorial;

/// <summary>The player kills four skeletons with plain attacks. No device aims, or every mouse click would be a refused drag.</summary>
public sealed class ClickAttackEnemyCPListener() : KillEnemiesListener(FirstTutorialGameTipId.ClickAttackEnemyCP, kills: 4)
{
    private MatchKeys? keys;

    public override void Terminate()
    {
        base.Terminate();
        keys?.SetWeaponAiming(true);
        keys = null;
    }

    protected override void Teach(WeaponJoystickView weapon)
    {
        keys = Find<MatchKeys>("matchKeys");
        keys?.SetWeaponAiming(false);
        weapon.Reveal();
        tutorialHandClickShowSignal.Dispatch(weapon.HandleRect);
        weapon.Gestures.OnJoystickDrag = (_, _) => BlockDrag(weapon);
    }

    private void BlockDrag(WeaponJoystickView weapon)
    {
        weapon.BreakJoystickHolding();
        Refuse("Just <color=#66CCFF>attack</color>.\nThe bow finds them.");
    }
}
