using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.MatchUi;

/// The direction is up to 1 long.
public readonly record struct MovementJoystickState(Vector2 Direction, bool IsPressed);

/// All zero: nobody touches a skill.
public readonly record struct SkillJoystickState
{
    public SkillType SkillType { get; init; }
    public Vector2 Direction { get; init; }
    public bool IsClicked { get; init; }
    public bool IsPressed { get; init; }
    public bool IsDragged { get; init; }
    public bool IsCancelled { get; init; }

    /// The match must hear of it. Of everything else it hears the latest.
    public bool Safe { get; init; }
}

/// What waits for the next tick. Presses, taps and releases come one a tick; of drags only the newest counts, and the last
/// state holds until another one comes.
public sealed class EngineInputQueue
{
    /// Shorter ones mean the middle.
    private const float ShortestRange = 0.01f;

    private readonly Queue<SkillJoystickState> skillJoystickQueue = [];
    private MovementJoystickState movementJoystick;

    public void SetMovement(MovementJoystickState state) => movementJoystick = state;
    public void SetSkill(SkillJoystickState state) => skillJoystickQueue.Enqueue(state);

    /// Uses up what it answers.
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
