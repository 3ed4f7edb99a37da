using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// Base of on-screen joysticks: reports the touch's direction and distance from the centre. It follows one touch at a time; a
/// second one waits. Overrides of OnWake and OnDisabled must call the base.
public abstract class JexJoystick(JoystickParts parts) : KelView, IPointerDown, IPointerDrag, IPointerUp
{
    private Touch? holder;
    private Canvas? canvas;
    private Vector2 startJoystickPosition;

    public event Action? OnJoystickDown;

    /// The direction's length is at most 1. The flag is true while the touch is in the cancel area.
    public event Action<Vector2, bool>? OnJoystickDrag;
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

    /// While true, the mouse does not move this joystick: a click on it is an attack, like a click beside it.
    public bool IgnoresMouse { get; set; }
    public JexJoystickGestures Gestures { get; } = new();

    /// From the centre to where the handle stops, in canvas units.
    public Vector2 Radius => (JoystickRect.Size - parts.HandlePadding * HandleRect.Size) / 2;

    /// Radius in screen pixels.
    public Vector2 RadiusOnScreen => Radius * (canvas?.ScaleFactor ?? 1);

    private bool IsHeldByHand => IsPressed && holder == Show.Pointers.Mouse;

    private Vector2 JoystickPosition => JoystickRect.ToScreen(Vector2.Zero);

    public void SetBlockedClick(bool blocked) => IsBlockedClick = blocked;
    public void SetBlockedDrag(bool blocked) => IsBlockedDrag = blocked;
    public void SetCancelled(bool cancelled) => IsCancelled = cancelled;

    /// Makes the joystick invisible; it goes on working.
    public void Conceal() => (Object.Get<CanvasGroup>() ?? Object.Add<CanvasGroup>()).Alpha = 0;

    /// Lets a concealed joystick pop into view.
    public void Reveal()
    {
        if (Object.Get<CanvasGroup>() is not { Alpha: 0 } group)
            return;
        group.Alpha = 1;
        HandleRect.Object.KillTweens(complete: true);
        HandleRect.Object.LocalScale = new Vector3(0.3f);
        HandleRect.Object.TweenScale(1, 0.35f).Ease(Eases.OutBack).Unscaled();
    }

    /// Sets the state without raising events.
    public void SetInput(Vector2 direction, bool isPressed)
    {
        Direction = direction;
        IsPressed = isPressed;
    }

    /// False drops the current touch without raising events.
    public void SetInteractable(bool interactable)
    {
        Interactable = interactable;
        if (!interactable)
            ResetJoystick();
    }

    /// Drops the current touch and cancels its gesture.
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

    /// A touch that is still down was interrupted (by a lost focus, say), so its gesture is cancelled.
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

    /// Disabling a held joystick releases it; otherwise the hero would run for ever.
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

    /// A skill's button that a key aims stays in its place, or it would slide over its neighbours all through a fight.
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
