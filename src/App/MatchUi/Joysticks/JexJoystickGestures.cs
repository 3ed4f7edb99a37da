using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>Classifies a touch as a tap, a hold or a drag; holds and drags end in a release. The tutorial can replace callbacks.</summary>
public sealed class JexJoystickGestures
{
    /// <summary>Seconds of unscaled time until a touch becomes a hold; longer once it has moved, as it may still become a drag.</summary>
    private const float PointerDownDelay = 0.1f, DragDelay = 0.15f;

    private Tween? delayTween;
    private bool isWaitingForDrag;

    public Action? OnJoystickClick { get; set; }
    public Action? OnJoystickHold { get; set; }

    /// <summary>The direction's length is at most 1. The flag is true while the touch is in the cancel area.</summary>
    public Action<Vector2, bool>? OnJoystickDrag { get; set; }

    /// <summary>The direction's length is at most 1. The flag is true if the touch was cancelled.</summary>
    public Action<Vector2, bool>? OnJoystickRelease { get; set; }

    public bool IsDragging { get; private set; }
    public bool IsHolding { get; private set; }

    public void PointerDown()
    {
        Reset();
        delayTween = Show.Tweens.After(PointerDownDelay, SetJoystickHold, unscaled: true);
        isWaitingForDrag = true;
    }

    public void PointerDrag(Vector2 direction, bool cancelled, bool outsideDeadzone)
    {
        if (outsideDeadzone || IsDragging)
        {
            ResetWaiting();
            (IsDragging, IsHolding) = (true, false);
            OnJoystickDrag?.Invoke(direction, cancelled);
        }
        else if (isWaitingForDrag)
        {
            ResetWaiting();
            delayTween = Show.Tweens.After(DragDelay, SetJoystickHold, unscaled: true);
        }
    }

    public void PointerUp(Vector2 direction, bool cancelled)
    {
        if (IsDragging || IsHolding)
            OnJoystickRelease?.Invoke(direction, cancelled);
        else if (!cancelled)
            OnJoystickClick?.Invoke();
        Reset();
    }

    /// <summary>Called when the delay is over, or at once if the touch cannot become a drag.</summary>
    public void SetJoystickHold()
    {
        ResetWaiting();
        IsHolding = true;
        OnJoystickHold?.Invoke();
    }

    public void Reset()
    {
        ResetWaiting();
        (IsDragging, IsHolding) = (false, false);
    }

    private void ResetWaiting()
    {
        delayTween?.Kill();
        delayTween = null;
        isWaitingForDrag = false;
    }
}
