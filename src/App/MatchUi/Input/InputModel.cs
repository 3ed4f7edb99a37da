using System.Numerics;
using Cairnfall.Sim;

namespace Cairnfall.App.MatchUi;

/// Follows what the player does with his skills: aiming signs listen to it.
public interface ISkillInputSource
{
    event Action<SkillType>? OnSkillJoystickDown;

    /// The direction is up to 1 long. True: the finger is where letting go does nothing.
    event Action<SkillType, Vector2, bool>? OnSkillJoystickDrag;
    event Action<SkillType, bool>? OnSkillJoystickUp;
}

/// The one place where joysticks leave what they want of the match.
public sealed class InputModel : ISkillInputSource
{
    private readonly EngineInputQueue engineInputQueue = new();

    /// Since the last press, tap or release.
    private bool isDragged;

    public event Action<SkillType>? OnSkillJoystickDown;
    public event Action<SkillType, Vector2, bool>? OnSkillJoystickDrag;
    public event Action<SkillType, bool>? OnSkillJoystickUp;

    /// From the next tick on the match hears of no skill, unless another joystick is still held and says so.
    public event Action<SkillType>? OnSkillDone;

    public EngineInputQueue GetInput() => engineInputQueue;

    public void SetMovementInput(bool isPressed, Vector2 direction)
        => engineInputQueue.SetMovement(new MovementJoystickState(direction, isPressed));

    public void SetSkillJoystickDown(SkillType skillType)
    {
        engineInputQueue.SetSkill(new SkillJoystickState { SkillType = skillType, IsPressed = true, Safe = true });
        isDragged = false;
        OnSkillJoystickDown?.Invoke(skillType);
    }

    public void SetSkillJoystickClick(SkillType skillType)
    {
        engineInputQueue.SetSkill(new SkillJoystickState { SkillType = skillType, IsClicked = true, Safe = true });
        engineInputQueue.SetSkill(default);
        isDragged = false;
        OnSkillDone?.Invoke(skillType);
    }

    public void SetSkillJoystickDrag(SkillType skillType, Vector2 direction, bool isCancelled)
    {
        engineInputQueue.SetSkill(new SkillJoystickState
        {
            SkillType = skillType, Direction = direction, IsPressed = true, IsDragged = true, IsCancelled = isCancelled,
        });
        isDragged = true;
        OnSkillJoystickDrag?.Invoke(skillType, direction, isCancelled);
    }

    public void SetSkillJoystickUp(SkillType skillType, Vector2 direction, bool isCancelled)
    {
        engineInputQueue.SetSkill(new SkillJoystickState
        {
            SkillType = skillType, Direction = direction, IsDragged = isDragged, IsCancelled = isCancelled, Safe = true,
        });
        engineInputQueue.SetSkill(default);
        isDragged = false;
        OnSkillJoystickUp?.Invoke(skillType, isCancelled);
        OnSkillDone?.Invoke(skillType);
    }
}
