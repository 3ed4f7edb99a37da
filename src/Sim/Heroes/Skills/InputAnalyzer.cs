namespace Cairnfall.Sim;

/// <summary>The attack that an input asks for. Directions lie on the ground.</summary>
public readonly record struct InputAnalyzeResult(FixedVec2? AttackDirection, FixedVec2? MoveDirection, bool IsAutoAttack)
{
    public bool IsDirectionalAttack => AttackDirection != null;
    public bool IsAttacking => IsDirectionalAttack || IsAutoAttack;
}

/// <summary>Interprets skill input: dragging the joystick aims, tapping or holding it uses auto-aim.</summary>
public static class InputAnalyzer
{
    /// <summary>A weapon attacks as long as it is pressed, and a little longer: a press that came too early counts as well.</summary>
    public static InputAnalyzeResult AnalyzeInputForWeapon(Frame frame, InputData input, in ScheduledAttack scheduled)
    {
        if (input.IsAttackingActive)
            return GetResultBasingOnInputData(input, true);
        return scheduled.IsValid(frame) && scheduled.savedInputData.IsAttackingActive
            ? GetResultBasingOnInputData(scheduled.savedInputData, true)
            : default;
    }

    /// <summary>A spell waits for the release. The farther the joystick was pushed, the farther away it is cast.</summary>
    public static InputAnalyzeResult AnalyzeInputForSpell(InputData input) =>
        input.IsAttackReleased ? GetResultBasingOnInputData(input, false) : default;

    private static InputAnalyzeResult GetResultBasingOnInputData(InputData input, bool normalized) => input.attackDragged
        ? new(normalized ? input.AttackDirectionNormalized : input.AttackDirection, input.MovementDirection, false)
        : new(null, input.MovementDirection, true);
}
