using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// A button's default feedback: it shrinks when pressed, pops on release, turns grey when locked and pulses when highlighted.
public sealed class DefaultButtonAnimation : Behaviour, IPointerDown, IPointerUp
{
    private const float PressSeconds = 0.05f, ReturnSeconds = 0.1f;

    private KelButton? button;
    private Plate? plate;
    private Sequence? sequence;

    /// The object to animate; null means the button itself.
    public SceneObject? AnimationTarget { get; set; }

    /// As a share of the button's size.
    public float AnimationStrength { get; init; } = 0.1f;

    private bool Interactable => button?.Interactable ?? true;
    private bool CanBeClicked => button?.CanBeClicked ?? true;
    private SceneObject Target => AnimationTarget ?? Object;

    void IPointerDown.PointerDown(Touch touch)
    {
        if (!Interactable)
            return;
        plate?.IsPressed = true;
        Target.KillTweens();
        Target.TweenScale(1 - AnimationStrength, PressSeconds).Unscaled();
    }

    void IPointerUp.PointerUp(Touch touch)
    {
        plate?.IsPressed = false;
        if (!CanBeClicked)
            return;
        Target.KillTweens();
        // A button that was dragged or locked during the press must not stay small.
        if (touch.IsDragging || !Interactable)
            Target.TweenScale(1, ReturnSeconds).Unscaled();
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

    private void Pop() => sequence = Show.Tweens.Sequence(Target).Unscaled()
        .Append(Target.TweenScale(1 + AnimationStrength, ReturnSeconds))
        .Append(Target.TweenScale(1, PressSeconds));
}
