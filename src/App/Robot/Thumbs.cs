using System.Numerics;
using Cairnfall.App.MatchUi;
using Cairnfall.Sim;

namespace Cairnfall.App.Robot;

/// <summary>The robot's input: walking, holding the weapon, casting and dashing.</summary>
internal sealed class Thumbs(InputModel input)
{
    private bool isAttacking, isAiming;

    public void Walk(Vector2 way) => input.SetMovementInput(way != Vector2.Zero, way);

    /// <summary>While held, the weapon repeats. Without an aim it picks its own targets.</summary>
    public void Attack(bool wants, Vector2? aim = null)
    {
        if (wants && (!isAttacking || (isAiming && aim == null)))
            input.SetSkillJoystickDown(SkillType.Weapon);
        else if (isAttacking && !wants)
            input.SetSkillJoystickUp(SkillType.Weapon, Vector2.Zero, false);
        if (aim is { } way)
            input.SetSkillJoystickDrag(SkillType.Weapon, way, false);
        isAttacking = wants;
        isAiming = aim != null;
    }

    /// <summary>One aimed attack.</summary>
    public void Strike(Vector2 way) => Flick(SkillType.Weapon, way);

    public void Dash(Vector2 way) => Flick(SkillType.Dash, way);

    /// <summary>The aim's length is a share of the spell's range.</summary>
    public void Cast(Vector2 aim) => Flick(SkillType.Spell, aim);

    public void Rest()
    {
        Walk(Vector2.Zero);
        Attack(false);
    }

    private void Flick(SkillType skill, Vector2 way)
    {
        Attack(false);
        input.SetSkillJoystickDown(skill);
        input.SetSkillJoystickDrag(skill, way, false);
        input.SetSkillJoystickUp(skill, way, false);
    }
}
