namespace Cairnfall.Sim;

/// <summary>
/// The input of a player or bot in one tick. Angles are in degrees from straight ahead (+z) on the ground, -180 to 180, and positive to
/// the left.
/// </summary>
public partial struct InputData
{
    public Fixed movementAngle;
    public FrameBool movementPressed;
    public Fixed attackAngle;

    /// <summary>How far the skill joystick is pushed, 0 to 1.</summary>
    public Fixed attackRange;

    /// <summary>The skill joystick was tapped.</summary>
    public FrameBool attackClicked;
    public FrameBool attackPressed;
    public FrameBool attackDragged;
    public FrameBool attackCancelled;

    /// <summary>attackPressed of the previous tick; the input word does not carry it.</summary>
    public FrameBool previousAttackPressed;
    public SkillType skillType;

    public readonly FixedVec2 MovementDirection => movementPressed ? AngleWithSignToDirection(movementAngle) : FixedVec2.Zero;
    public readonly FixedVec2 AttackDirectionNormalized => AngleWithSignToDirection(attackAngle);
    public readonly FixedVec2 AttackDirection => AttackDirectionNormalized * attackRange;
    public readonly bool IsAttackingActive => attackPressed || attackClicked;
    public readonly bool IsAttackReleased => ((!attackPressed && previousAttackPressed) || attackClicked) && !attackCancelled;

    public static Fixed DirectionToAngleWithSign(FixedVec2 dir) =>
        FixedVec2.SignedRadians(FixedVec2.Up, dir) * Fixed.RadiansToDegrees;

    public static FixedVec2 AngleWithSignToDirection(Fixed degrees) => FixedVec2.Up.Rotated(degrees * Fixed.Pi / 180);

    public override readonly string ToString() =>
        $"[InputData] attackAngle:{attackAngle} attackRange:{attackRange} attackClicked:{attackClicked} attackPressed:{attackPressed}"
        + $" attackRange:{attackRange} movementAngle:{movementAngle} movementPressed:{movementPressed}";
}
