using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.Sim;

namespace Cairnfall.App.Tutorial;

/// <summary>The player kills three huddled skeletons, with the spell only. The weapon's drag stays blocked until the next step.</summary>
public sealed class SpellCPListener() : KillEnemiesListener(FirstTutorialGameTipId.SpellCP, kills: 11)
{
    /// <summary>In seconds, for the rest of the match: a miss must not keep the player waiting.</summary>
    private const int SkillCooldown = 2;

    public override void Run()
    {
        KelSimulation.SendCommand(new ChangeSpellCooldownCommand { cooldownTime = SkillCooldown });
        if (Find<SpellJoystickView>("spellJoystickView") is { } spell)
        {
            spell.Reveal();
            tutorialHandClickShowSignal.Dispatch(spell.JoystickRect);
        }
        base.Run();
    }

    protected override void Teach(WeaponJoystickView weapon)
    {
        weapon.BreakJoystickHolding();
        weapon.Gestures.OnJoystickClick = () => BlockWeapon(weapon);
        weapon.Gestures.OnJoystickHold = () => BlockWeapon(weapon);
        weapon.Gestures.OnJoystickDrag = (_, _) => BlockWeapon(weapon);
        weapon.SetBlockedDrag(true);
    }

    private void BlockWeapon(WeaponJoystickView weapon)
    {
        weapon.BreakJoystickHolding();
        Refuse("Use your <color=#FF8855>skill</color> now.");
    }
}
