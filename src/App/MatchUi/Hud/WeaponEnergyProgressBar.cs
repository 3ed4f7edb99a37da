using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>A bar with a segment per unit of weapon energy: a dim fill shows the exact amount, a bright one the whole segments.</summary>
public sealed class WeaponEnergyProgressBar : Behaviour
{
    /// <summary>A last segment shorter than this share of a whole one gets no separator before it.</summary>
    private const float SEPARATOR_MIN_VALUE = 0.2f;

    /// <summary>Seconds: the fill of one segment, and half a flash.</summary>
    private const float DiscreteAnimationDuration = 0.1f, ProgressChangedDuration = 0.2f;

    private readonly List<Rect> separators = [];
    private float maxValue = 1, separatorValue = 1;
    private int currentMaxValue, count = -1;

    public required Slider ContinuousSlider { get; init; }
    public required Slider CurrentProgress { get; init; }

    /// <summary>How much of the bar the current maximum takes.</summary>
    public required Slider CurrentMax { get; init; }

    /// <summary>The whole bar, seen only while the current maximum is less than it.</summary>
    public required Panel OverallMax { get; init; }

    /// <summary>Flashes over the bar; its fill image is the highlight.</summary>
    public required Slider TransitionSlider { get; init; }
    public required Rect SeparatorsParent { get; init; }
    public required Template SeparatorObject { get; init; }

    /// <summary>Energy per segment.</summary>
    private float SeparatorDelta => maxValue * separatorValue;

    /// <summary>`separatorValue` is the share of the bar that one segment takes.</summary>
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

    /// <summary>Segments that are lost go at once; a new one fills.</summary>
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
