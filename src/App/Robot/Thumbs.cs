using System.Numerics;
using Cairnfall.App.MatchUi;
using Cairnfall.Sim;

namespace Cairnfall.App.Robot;

/// The left one walks, the right one holds the weapon or flicks the dash.
internal sealed class Thumbs(InputModel input)
{
    private bool isAttacking;

    public void Walk(Vector2 way) => input.SetMovementInput(way != Vector2.Zero, way);

    /// Held, the weapon goes on by itself and chooses whom it hits.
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
