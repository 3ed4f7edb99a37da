using System.Numerics;

namespace Cairnfall.App.Presentation;

/// <summary>
/// The direction in which a beam is drawn. It trails the match's direction smoothly and, while the player aims by hand,
/// blends over to the joystick, which is a tick or two ahead of the match.
/// </summary>
public sealed class BeamDirection
{
    /// <summary>Lerp rate per second.</summary>
    private const float SimulationInterpolationStrength = 15;

    /// <summary>Seconds in which the beam blends over from the match's direction to the joystick's, or back.</summary>
    private const float InputSourceTweenDuration = 0.3f;

    private Vector3 simulationDirection, inputDirection;
    private bool isJoystickDragged;

    /// <summary>1 is the match's direction, 0 the joystick's.</summary>
    private float inputSourceMul = 1;

    public void Drag(Vector2 direction)
    {
        if (direction != Vector2.Zero)
            inputDirection = Vector3.Normalize(new Vector3(direction.X, 0, direction.Y));
        isJoystickDragged = true;
    }

    public void Release() => isJoystickDragged = false;

    /// <summary>Points at the target at once: the beam has just come on.</summary>
    public void Reset(Vector3 target)
    {
        simulationDirection = target;
        inputSourceMul = 1;
    }

    /// <summary>Returns a unit vector. A beam that snaps to an enemy ignores the joystick.</summary>
    public Vector3 Advance(Vector3 target, bool isSnapped, float seconds)
    {
        var toSimulation = isSnapped || !isJoystickDragged;
        inputSourceMul = Math.Clamp(inputSourceMul + (toSimulation ? seconds : -seconds) / InputSourceTweenDuration, 0, 1);
        simulationDirection = Vector3.Lerp(simulationDirection, target, Math.Clamp(SimulationInterpolationStrength * seconds, 0, 1));
        var direction = Vector3.Lerp(inputDirection, simulationDirection, inputSourceMul);
        return direction.LengthSquared() > 1e-6f ? Vector3.Normalize(direction) : target;
    }
}
