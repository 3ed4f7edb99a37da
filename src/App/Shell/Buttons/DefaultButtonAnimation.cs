using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>A button's default feedback: shrinks when pressed, pops on release, turns grey when locked, pulses when highlighted.</summary>
public sealed class DefaultButtonAnimation : Behaviour, IPointerDown, IPointerUp, IPointerMove, IPointerExit
{
    private const float PressSeconds = 0.05f, ReturnSeconds = 0.1f;

    private KelButton? button;
    private Plate? plate;
    private Sequence? sequence;

    /// <summary>The object to animate; null means the button itself.</summary>
    public SceneObject? AnimationTarget { get; set; }

    /// <summary>As a share of the button's size.</summary>
    public float AnimationStrength { get; init; } = 0.1f;

    private bool Interactable => button?.Interactable ?? true;
    private bool CanBeClicked => button?.CanBeClicked ?? true;
    private SceneObject Target => AnimationTarget ?? Object;

    private bool IsPressed
    {
        get;
        set
        {
            field = value;
            plate?.IsPressed = value;
        }
    }

    void IPointerDown.PointerDown(Touch touch) => Press();

    /// <summary>A held button rises while the touch is beside it: letting go there does nothing.</summary>
    void IPointerExit.PointerExit(Touch touch)
    {
        if (touch.Pressed == Object && IsPressed)
            Rise();
    }

    void IPointerMove.PointerMove(Touch touch)
    {
        if (touch.Pressed == Object && !IsPressed)
            Press();
    }

    void IPointerUp.PointerUp(Touch touch)
    {
        IsPressed = false;
        if (!CanBeClicked)
            return;
        // A button that was dragged or locked during the press must not stay small.
        if (touch.IsDragging || !Interactable)
            Rise();
        else
            Pop();
    }

    protected override void OnStart()
    {
        plate = Object.Get<Plate>();
        button = Object.Get<KelButton>();
        if (button is null)
        {
            Show.Log.Warning("[DefaultButtonAnimation] There is no KelButton script attached. Please fix this and try again");
            return;
        }
        button.StateChanged += Follow;
        button.OnInteractable += interactable => Object.Get<CanvasGroup>()?.Interactable = interactable;
        button.OnHold += Pop;
        Follow(button.State);
    }

    protected override void OnDestroyed()
    {
        sequence?.Kill();
        Target.KillTweens();
    }

    private void Follow(ButtonState state)
    {
        plate?.IsLocked = state is ButtonState.Locked or ButtonState.Inactive;
        plate?.IsCalling = state == ButtonState.Highlighted;
    }

    private void Press()
    {
        if (!Interactable)
            return;
        IsPressed = true;
        Target.KillTweens();
        Target.TweenScale(1 - AnimationStrength, PressSeconds).Unscaled();
    }

    private void Rise()
    {
        IsPressed = false;
        Target.KillTweens();
        Target.TweenScale(1, ReturnSeconds).Unscaled();
    }

    private void Pop()
    {
        Target.KillTweens();
        sequence = Show.Tweens.Sequence(Target).Unscaled()
            .Append(Target.TweenScale(1 + AnimationStrength, ReturnSeconds))
            .Append(Target.TweenScale(1, PressSeconds));
    }
}
