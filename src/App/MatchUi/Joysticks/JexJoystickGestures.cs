using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// What a touch means: a tap, a hold, or a drag, which both end in a release. Lessons put their own answers in place of these.
public sealed class JexJoystickGestures
{
    // In seconds of unscaled time. Who has moved a little may still be about to drag.
    private const float PointerDownDelay = 0.1f, DragDelay = 0.15f;

    private Tween? delayTween;
    private bool isWaitingForDrag;

    public Action? OnJoystickClick { get; set; }
    public Action? OnJoystickHold { get; set; }

    /// The direction is up to 1 long. True: cancelled.
    public Action<Vector2, bool>? OnJoystickDrag { get; set; }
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
        else
            OnJoystickClick?.Invoke();
        Reset();
    }

    /// When the time is over, or at once for what cannot be dragged.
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
