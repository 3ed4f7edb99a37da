using System.Numerics;
using Cairnfall.App.MatchUi;
using Cairnfall.Sim;

namespace Cairnfall.App.Robot;

/// The robot's input: walking, holding the weapon, casting and dashing.
internal sealed class Thumbs(InputModel input)
{
    private bool isAttacking, isAiming;

    public void Walk(Vector2 way) => input.SetMovementInput(way != Vector2.Zero, way);

    /// While held, the weapon repeats. Without an aim it picks its own targets.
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

    /// One aimed attack.
    public void Strike(Vector2 way) => Flick(SkillType.Weapon, way);

    public void Dash(Vector2 way) => Flick(SkillType.Dash, way);

    /// The aim's length is a share of the spell's range.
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
