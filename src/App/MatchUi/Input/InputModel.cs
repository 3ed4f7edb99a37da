using System.Numerics;
using Cairnfall.Sim;

namespace Cairnfall.App.MatchUi;

/// <summary>A source of skill joystick events, which the aiming pointers listen to.</summary>
public interface ISkillInputSource
{
    event Action<SkillType>? OnSkillJoystickDown;

    /// <summary>The direction's length is at most 1. The flag is true while the touch is in the cancel area.</summary>
    event Action<SkillType, Vector2, bool>? OnSkillJoystickDrag;

    /// <summary>The flag is true if the touch was cancelled.</summary>
    event Action<SkillType, bool>? OnSkillJoystickUp;
}

/// <summary>Collects the input of all joysticks for the simulation.</summary>
public sealed class InputModel : ISkillInputSource
{
    private readonly EngineInputQueue engineInputQueue = new();

    /// <summary>Whether there was a drag since the last press, tap or release.</summary>
    private bool isDragged;

    public event Action<SkillType>? OnSkillJoystickDown;
    public event Action<SkillType, Vector2, bool>? OnSkillJoystickDrag;
    public event Action<SkillType, bool>? OnSkillJoystickUp;

    /// <summary>A skill's input has ended. The next ticks carry no skill unless a joystick that is still held repeats its state.</summary>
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
