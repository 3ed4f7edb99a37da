using System.Numerics;
using Cairnfall.App.MatchUi;
using Cairnfall.Sim;

namespace Cairnfall.App.Robot;

/// The robot's input: walking, holding the weapon, and dashing.
internal sealed class Thumbs(InputModel input)
{
    private bool isAttacking;

    public void Walk(Vector2 way) => input.SetMovementInput(way != Vector2.Zero, way);

    /// While held, the weapon repeats and picks its own targets.
    public void Attack(bool wants)
    {
        if (wants == isAttacking)
            return;
        isAttacking = wants;
        if (wants)
            input.SetSkillJoystickDown(SkillType.Weapon);
        else
            input.SetSkillJoystickUp(SkillType.Weapon, Vector2.Zero, false);
    }

    public void Dash(Vector2 way)
    {
        Attack(false);
        input.SetSkillJoystickDown(SkillType.Dash);
        input.SetSkillJoystickDrag(SkillType.Dash, way, false);
        input.SetSkillJoystickUp(SkillType.Dash, way, false);
    }

    public void Rest()
    {
        Walk(Vector2.Zero);
        Attack(false);
    }
}
