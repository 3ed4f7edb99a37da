using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>
/// A two-layer progress bar, also used outside matches. A loss stays visible for a moment and then drains; a gain shows at once in
/// the transition layer, and the main bar follows.
/// </summary>
public sealed class AnimatedProgressBar : Behaviour
{
    private Sequence? sequence;

    public required Slider MainSlider { get; init; }

    /// <summary>Drawn below the main slider; visible only during a change.</summary>
    public required Slider TransitionSlider { get; init; }
    public Color RemoveTransitionColor { get; init; } = new(1, 0.92156863f, 0.015686275f);
    public Color AddTransitionColor { get; init; } = Color.White;

    // Seconds before the second layer starts to follow, and how long it takes.
    public float TransitionDelay { get; init; } = 0.25f;
    public float TransitionDuration { get; init; } = 0.3f;
    public Ease TransitionEase { get; init; } = Eases.OutCubic;

    /// <summary>The smallest share shown, so that a tiny value is still visible.</summary>
    public float MinValue { get; init; } = 0.06f;

    public event Action? AddCompleted;
    public event Action? RemoveCompleted;

    public float Max { get; private set; } = 1;
    public int CurrentValue => (int)MathF.Ceiling(MainSlider.Value * Max);
    public int MaxValue => (int)MathF.Ceiling(Max);
    public Panel TransitionImage => TransitionSlider.FillImage!;
    public bool IsAnimating => sequence is { IsRunning: true };

    public void SetMaxProgress(float value) => Max = value;

    public void Add(float target, bool animate)
    {
        if (animate)
            Animate(target, AddTransitionColor, TransitionSlider, MainSlider, FinishAdding);
        else
        {
            sequence?.Kill(complete: true);
            MainSlider.Value = TransitionSlider.Value = Normalise(target);
            FinishAdding();
        }
    }

    public void Remove(float target) => Animate(target, RemoveTransitionColor, MainSlider, TransitionSlider, FinishRemoving);

    protected override void OnWake() => TransitionSlider.Object.Active = false;

    /// <summary>A running animation is completed first, including its callback.</summary>
    private void Animate(float target, Color color, Slider first, Slider second, Action finish)
    {
        TransitionImage.Color = color;
        sequence?.Kill(complete: true);
        TransitionSlider.Object.Active = true;
        first.Value = Normalise(target);
        sequence = Show.Tweens.Sequence(this).Interval(TransitionDelay)
            .Append(second.TweenValue(first.Value, TransitionDuration).Ease(TransitionEase)).OnDone(finish);
    }

    private float Normalise(float target) => target <= 0 ? 0 : MathF.Max(target / Max, MinValue);

    private void FinishAdding()
    {
        TransitionSlider.Object.Active = false;
        AddCompleted?.Invoke();
    }

    private void FinishRemoving()
    {
        TransitionSlider.Object.Active = false;
        RemoveCompleted?.Invoke();
    }
}
