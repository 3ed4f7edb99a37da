using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>
/// Base of on-screen joysticks: reports the touch's direction and distance from the centre. It follows one touch at a time; a
/// second one waits. Overrides of OnWake and OnDisabled must call the base.
/// </summary>
public abstract class JexJoystick(JoystickParts parts) : KelView, IPointerDown, IPointerDrag, IPointerUp
{
    private Touch? holder;
    private Canvas? canvas;
    private Vector2 startJoystickPosition;

    public event Action? OnJoystickDown;

    /// <summary>The direction's length is at most 1. The flag is true while the touch is in the cancel area.</summary>
    public event Action<Vector2, bool>? OnJoystickDrag;

    /// <summary>The direction's length is at most 1. The flag is true if the touch was cancelled.</summary>
    public event Action<Vector2, bool>? OnJoystickUp;

    public Rect Place => parts.Place;
    public Rect JoystickRect => parts.Base.Rect;
    public Rect HandleRect => parts.Handle;
    public JexJoystickCancel CancelBehaviour => parts.Cancel;

    public Vector2 Direction { get; private set; }
    public bool IsPressed { get; private set; }
    public bool IsDragged { get; private set; }
    public bool IsCancelled { get; private set; }
    public bool Interactable { get; private set; } = true;
    public bool IsBlockedClick { get; private set; }
    public bool IsBlockedDrag { get; private set; }

    /// <summary>While true, the mouse does not move this joystick: a click on it is an attack, like a click beside it.</summary>
    public bool IgnoresMouse { get; set; }
    public JexJoystickGestures Gestures { get; } = new();

    /// <summary>From the centre to where the handle stops, in canvas units.</summary>
    public Vector2 Radius => (JoystickRect.Size - parts.HandlePadding * HandleRect.Size) / 2;

    /// <summary>In screen pixels.</summary>
    public Vector2 RadiusOnScreen => Radius * (canvas?.ScaleFactor ?? 1);

    private bool IsHeldByHand => IsPressed && holder == Show.Pointers.Mouse;

    private Vector2 JoystickPosition => JoystickRect.ToScreen(Vector2.Zero);

    public void SetBlockedClick(bool blocked) => IsBlockedClick = blocked;
    public void SetBlockedDrag(bool blocked) => IsBlockedDrag = blocked;
    public void SetCancelled(bool cancelled) => IsCancelled = cancelled;

    /// <summary>Makes the joystick invisible; it goes on working.</summary>
    public void Conceal() => (Object.Get<CanvasGroup>() ?? Object.Add<CanvasGroup>()).Alpha = 0;

    /// <summary>Lets a concealed joystick pop into view.</summary>
    public void Reveal()
    {
        if (Object.Get<CanvasGroup>() is not { Alpha: 0 } group)
            return;
        group.Alpha = 1;
        HandleRect.Object.KillTweens(complete: true);
        HandleRect.Object.LocalScale = new Vector3(0.3f);
        HandleRect.Object.TweenScale(1, 0.35f).Ease(Eases.OutBack).Unscaled();
    }

    /// <summary>Sets the state without raising events.</summary>
    public void SetInput(Vector2 direction, bool isPressed)
    {
        Direction = direction;
        IsPressed = isPressed;
    }

    /// <summary>False drops the current touch without raising events.</summary>
    public void SetInteractable(bool interactable)
    {
        Interactable = interactable;
        if (!interactable)
            ResetJoystick();
    }

    /// <summary>Drops the current touch and cancels its gesture.</summary>
    public void BreakJoystickHolding()
    {
        IsCancelled = true;
        Gestures.OnJoystickRelease?.Invoke(Direction, true);
        ResetJoystick();
    }

    void IPointerDown.PointerDown(Touch touch)
    {
        if (!Interactable || IsBlockedClick || IsPressed || IgnoresMouse && touch == Show.Pointers.Mouse)
            return;
        holder = touch;
        IsCancelled = false;
        IsDragged = false;
        if (parts.Floating)
            JoystickRect.AnchoredPosition = ScreenPointToAnchoredPosition(touch.Position);
        Direction = CalculateInput(touch.Position);
        IsPressed = true;
        MoveHandle(Direction);
        OnJoystickDown?.Invoke();
        Gestures.PointerDown();
    }

    void IPointerDrag.PointerDrag(Touch touch)
    {
        if (!Interactable || IsBlockedDrag || !IsPressed || touch != holder)
            return;
        var input = CalculateInput(touch.Position);
        MoveHandle(input);
        if (!IsDragged && input.Length() <= parts.DragDeadzone)
        {
            Gestures.PointerDrag(Direction, IsCancelled, outsideDeadzone: false);
            return;
        }
        Direction = input;
        IsDragged = true;
        RefreshBackground();
        IsCancelled = CancelBehaviour.RecalculateOnDrag(touch.Position);
        OnJoystickDrag?.Invoke(Direction, IsCancelled);
        Gestures.PointerDrag(Direction, IsCancelled, outsideDeadzone: true);
    }

    /// <summary>A touch that is still down was interrupted (by a lost focus, say), so its gesture is cancelled.</summary>
    void IPointerUp.PointerUp(Touch touch)
    {
        if (!IsPressed || touch != holder)
            return;
        IsCancelled |= touch.IsDown;
        LetGo();
    }

    protected override void OnWake()
    {
        canvas = Place.RootCanvas;
        if (canvas is null)
            AppLog.LogError("The Joystick is not placed inside a canvas", LogTag.GameUI);
        JoystickRect.Pivot = At.Center;
        (HandleRect.AnchorMin, HandleRect.AnchorMax, HandleRect.Pivot) = (At.Center, At.Center, At.Center);
        HandleRect.AnchoredPosition = Vector2.Zero;
        startJoystickPosition = JoystickRect.AnchoredPosition;
        CancelBehaviour.Initialize();
        RefreshBackground();
        base.OnWake();
    }

    /// <summary>Disabling a held joystick releases it; otherwise the hero would run for ever.</summary>
    protected override void OnDisabled()
    {
        if (!IsPressed)
            return;
        IsCancelled = true;
        LetGo();
    }

    private void LetGo()
    {
        OnJoystickUp?.Invoke(Direction, IsCancelled);
        Gestures.PointerUp(Direction, IsCancelled);
        ResetJoystick();
    }

    private void ResetJoystick()
    {
        holder = null;
        IsDragged = false;
        IsPressed = false;
        Direction = Vector2.Zero;
        HandleRect.AnchoredPosition = Vector2.Zero;
        JoystickRect.AnchoredPosition = startJoystickPosition;
        RefreshBackground();
        CancelBehaviour.Reset();
        Gestures.Reset();
    }

    private void RefreshBackground() => parts.Base.Enabled = !parts.HideBackground || IsHeldByHand;

    /// <summary>A skill's button that a key aims stays in its place, or it would slide over its neighbours all through a fight.</summary>
    private void MoveHandle(Vector2 input)
    {
        if (!parts.HideBackground || IsHeldByHand)
            HandleRect.AnchoredPosition = input * Radius;
    }

    private Vector2 CalculateInput(Vector2 touch)
    {
        var input = (touch - JoystickPosition) / RadiusOnScreen;
        return input.LengthSquared() > 1 ? Vector2.Normalize(input) : input;
    }

    private Vector2 ScreenPointToAnchoredPosition(Vector2 screenPoint) => Place.ToLocal(screenPoint) is { } local
        ? local + Place.Size * (Place.Pivot - JoystickRect.AnchorMax)
        : Vector2.Zero;
}
