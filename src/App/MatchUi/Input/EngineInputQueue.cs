using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.MatchUi;

/// <summary>The direction's length is at most 1.</summary>
public readonly record struct MovementJoystickState(Vector2 Direction, bool IsPressed);

/// <summary>The default value means that no skill is touched.</summary>
public readonly record struct SkillJoystickState
{
    public SkillType SkillType { get; init; }
    public Vector2 Direction { get; init; }
    public bool IsClicked { get; init; }
    public bool IsPressed { get; init; }
    public bool IsDragged { get; init; }
    public bool IsCancelled { get; init; }

    /// <summary>A safe state is queued and always reaches the simulation; of the others only the latest does.</summary>
    public bool Safe { get; init; }
}

/// <summary>
/// Buffers joystick states for the simulation. Presses, taps and releases are delivered one per tick; of drags only the newest
/// counts, and the last state holds until another arrives.
/// </summary>
public sealed class EngineInputQueue
{
    /// <summary>A shorter direction counts as zero.</summary>
    private const float ShortestRange = 0.01f;

    private readonly Queue<SkillJoystickState> skillJoystickQueue = [];
    private MovementJoystickState movementJoystick;

    public void SetMovement(MovementJoystickState state) => movementJoystick = state;
    public void SetSkill(SkillJoystickState state) => skillJoystickQueue.Enqueue(state);
    public void ClearSkillQueue() => skillJoystickQueue.Clear();

    /// <summary>Consumes one queued state.</summary>
    public InputData GetSimulationInputData()
    {
        var skill = GetSkillState();
        var range = skill.Direction.Length();
        return new InputData
        {
            movementAngle = AngleOf(movementJoystick.Direction),
            movementPressed = movementJoystick.IsPressed,
            attackAngle = AngleOf(skill.Direction),
            attackRange = range < ShortestRange ? 0 : Fixed.FromStage(range),
            attackClicked = skill.IsClicked,
            attackPressed = skill.IsPressed,
            attackDragged = skill.IsDragged,
            attackCancelled = skill.IsCancelled,
            skillType = skill.SkillType,
        };
    }

    private SkillJoystickState GetSkillState()
    {
        while (skillJoystickQueue.Count > 1)
        {
            var state = skillJoystickQueue.Dequeue();
            if (state.Safe)
                return state;
        }
        return skillJoystickQueue.TryPeek(out var last) ? last : default;
    }

    private static Fixed AngleOf(Vector2 direction) => InputData.DirectionToAngleWithSign(FixedVec2.FromStage(direction));
}
