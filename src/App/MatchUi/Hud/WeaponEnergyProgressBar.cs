using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// A bar with one segment for each unit of a weapon's energy: a dim fill shows the exact amount, a bright one the whole segments.
public sealed class WeaponEnergyProgressBar : Behaviour
{
    /// A last segment shorter than this share of a whole one gets no separator before it.
    private const float SEPARATOR_MIN_VALUE = 0.2f;

    /// Seconds: the fill of one segment, and half a flash.
    private const float DiscreteAnimationDuration = 0.1f, ProgressChangedDuration = 0.2f;

    private readonly List<Rect> separators = [];
    private float maxValue = 1, separatorValue = 1;
    private int currentMaxValue, count = -1;

    public required Slider ContinuousSlider { get; init; }
    public required Slider CurrentProgress { get; init; }

    /// How much of the bar the current maximum takes.
    public required Slider CurrentMax { get; init; }

    /// The whole bar, seen only while the current maximum is less than it.
    public required Panel OverallMax { get; init; }

    /// Flashes over the bar; its fill image is the highlight.
    public required Slider TransitionSlider { get; init; }
    public required Rect SeparatorsParent { get; init; }
    public required Template SeparatorObject { get; init; }

    /// Energy per segment.
    private float SeparatorDelta => maxValue * separatorValue;

    /// `separatorValue` is the share of the bar that one segment takes.
    public void Initialize(float maxValue, float separatorValue)
    {
        this.maxValue = maxValue;
        this.separatorValue = separatorValue;
    }

    public void SetCurrentMax(int value)
    {
        currentMaxValue = value;
        CurrentMax.Object.Active = value > 0;
        CurrentMax.Value = value / maxValue;
        OverallMax.Enabled = maxValue > value;
        RefreshSeparators();
    }

    public void RefreshSeparators()
    {
        var wanted = Math.Max(0, (int)MathF.Ceiling(currentMaxValue / SeparatorDelta) - 1);
        if (currentMaxValue - SeparatorDelta * wanted <= SEPARATOR_MIN_VALUE * SeparatorDelta)
            wanted = Math.Max(0, wanted - 1);
        while (separators.Count < wanted)
            separators.Add(SeparatorObject.Copy(SeparatorsParent.Object).Get<Rect>()!);
        for (; separators.Count > wanted; separators.RemoveAt(separators.Count - 1))
            separators[^1].Object.Destroy();

        var step = maxValue <= currentMaxValue ? SeparatorDelta / currentMaxValue : separatorValue;
        for (var i = 0; i < separators.Count; i++)
        {
            separators[i].AnchorMin = new Vector2(step * (i + 1), 0);
            separators[i].AnchorMax = new Vector2(step * (i + 1), 1);
            separators[i].AnchoredPosition = Vector2.Zero;
        }
    }

    public void SetSliderImages(PanelLook look) => ContinuousSlider.FillImage!.Look = CurrentProgress.FillImage!.Look = look;

    /// Segments that are lost go at once; a new one fills.
    public void UpdateProgress(float energy)
    {
        energy = Math.Clamp(energy, 0, currentMaxValue);
        ContinuousSlider.Object.Active = CurrentProgress.Object.Active = energy > 0;
        ContinuousSlider.Value = energy / maxValue;

        // The margin keeps rounding from losing a segment that is exactly full.
        var whole = (int)(energy / SeparatorDelta + 1e-3f);
        if (whole == count)
            return;
        Show.Tweens.Kill(CurrentProgress);
        if (whole < count)
            CurrentProgress.Value = separatorValue * whole;
        else
            CurrentProgress.TweenValue(separatorValue * whole, DiscreteAnimationDuration).Ease(Eases.Linear);
        count = whole;
    }

    public void AnimateFlash()
    {
        var highlight = TransitionSlider.FillImage!;
        Show.Tweens.Kill(highlight, complete: true);
        TransitionSlider.Value = currentMaxValue / maxValue;
        highlight.Alpha = 0;
        highlight.TweenAlpha(1, ProgressChangedDuration).Loops(2, LoopKind.ThereAndBack);
    }
}
