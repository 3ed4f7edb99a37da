using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

/// <summary>Recreates another player's joystick events from that hero's input, for SkillPointerController. Ends with the match.</summary>
public sealed class SkillJoysticksEmulator : ISkillInputSource
{
    private readonly EntityHandle entityRef;

    /// <summary>Remembered so that each press and release is raised once, however many ticks pass between two updates.</summary>
    private SkillType? held;
    private bool isCancelled;

    public SkillJoysticksEmulator(EntityHandle entityRef)
    {
        this.entityRef = entityRef;
        if (!KelSimulation.GameExist)
        {
            AppLog.LogError("Can't subscribe to simulation callbacks. There is no simulation game.", LogTag.Game);
            return;
        }
        SimRunner.Callbacks.Subscribe<GameViewUpdated>(this, update => Update(update.Game.PredictedFrame));
        SimRunner.Callbacks.Subscribe<GameDestroyed>(this, _ => SimRunner.Callbacks.Unsubscribe(this));
    }

    public event Action<SkillType>? OnSkillJoystickDown;
    public event Action<SkillType, Vector2, bool>? OnSkillJoystickDrag;
    public event Action<SkillType, bool>? OnSkillJoystickUp;

    public void Update()
    {
        if (KelSimulation.Frame is { } frame)
            Update(frame);
    }

    private void Update(Frame frame)
    {
        if (!frame.TryGet<RealPlayerInputProvider>(entityRef, out var provider))
            return;
        var input = provider.Value.inputData;
        // The cancel flag is valid only up to the tick of the release.
        if (input.attackPressed || input.previousAttackPressed)
            isCancelled = input.attackCancelled;
        if (input.attackPressed && held == input.skillType)
            OnSkillJoystickDrag?.Invoke(input.skillType, input.AttackDirection.ToStage(), isCancelled);
        else if (input.attackPressed)
            OnSkillJoystickDown?.Invoke(input.skillType);
        else if (held is { } released)
            OnSkillJoystickUp?.Invoke(released, isCancelled);
        held = input.attackPressed ? input.skillType : null;
    }
}
