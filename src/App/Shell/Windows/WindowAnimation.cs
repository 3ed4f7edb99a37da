using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>A window's show and hide animation, on unscaled time. A window can add another one in Build.</summary>
public abstract class WindowAnimation : Behaviour
{
    protected CanvasGroup Group => Object.Get<CanvasGroup>()!;

    /// <summary>Returns the animation's length in seconds.</summary>
    public abstract float Show();

    /// <summary>Returns the animation's length in seconds.</summary>
    public abstract float Hide();
}

/// <summary>The window pops up.</summary>
public sealed class DefaultWindowAnimation : WindowAnimation
{
    private const float Duration = 0.1f, Scale = 0.8f, Overshoot = 3;

    public override float Show()
    {
        Group.Alpha = 0;
        StartRoutine(Appear());
        return Duration;
    }

    public override float Hide()
    {
        StopRoutines();
        Object.TweenScale(Scale, Duration).Ease(Eases.InCubic).Unscaled();
        Group.TweenAlpha(0, Duration).Ease(Eases.InQuart).Unscaled();
        return Duration;
    }

    /// <summary>Waits two frames first, which are slow because the window's content wakes.</summary>
    private IEnumerable<Wait> Appear()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        Object.LocalPosition = Vector3.Zero;
        Object.LocalScale = new Vector3(Scale);
        Object.TweenScale(1, Duration).Ease(Eases.OutBackBy(Overshoot)).Unscaled();
        Group.TweenAlpha(1, Duration).Ease(Eases.OutQuart).Unscaled();
    }
}

public sealed class FadeWindowAnimation : WindowAnimation
{
    public float ShowDuration { get; init; }
    public float HideDuration { get; init; }

    /// <summary>If false, touches reach what lies below as soon as the window starts to hide.</summary>
    public bool BlockRaycastsDuringFade { get; init; }

    public override float Show()
    {
        Group.Alpha = ShowDuration > 0 ? 0 : 1;
        return Fade(1, ShowDuration);
    }

    public override float Hide()
    {
        if (!BlockRaycastsDuringFade)
        {
            Group.CatchesTouches = false;
            Group.Interactable = false;
        }
        return Fade(0, HideDuration);
    }

    private float Fade(float to, float seconds)
    {
        if (seconds > 0)
            Group.TweenAlpha(to, seconds).Unscaled();
        else
            Group.Alpha = to;
        return seconds;
    }
}
