using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// Grows over a hero for a moment and goes by itself.
public abstract class HeroPopUpView : HudElementView
{
    // In seconds.
    private const float GrowTime = 0.25f, ShrinkTime = 0.2f, Gap = 0.05f;

    private Tween? hideTween;
    private Sequence? sequence;

    /// Seconds of unscaled time.
    public float HideAfter { get; init; } = 1.6f;

    public event Action? OnShowPopUp;

    /// What grows a little later than the bubble around it.
    protected abstract SceneObject Content { get; }

    public void Show()
    {
        OnShowPopUp?.Invoke();
        Hide(animate: false);
        hideTween?.Kill();
        sequence?.Kill(complete: true);
        sequence = Stage.Show.Tweens.Sequence(this)
            .Insert(0, Object.TweenScale(1, GrowTime).Ease(Eases.OutBack))
            .Insert(Gap, Content.TweenScale(1, GrowTime).Ease(Eases.OutBack));
        hideTween = Stage.Show.Tweens.After(HideAfter, () => Hide(animate: true), unscaled: true);
    }

    public void Hide(bool animate)
    {
        if (IsDestroyed)
            return;
        sequence?.Kill(complete: true);
        sequence = Stage.Show.Tweens.Sequence(this)
            .Insert(0, Content.TweenScale(0, animate ? ShrinkTime : 0).Ease(Eases.OutCubic))
            .Insert(animate ? Gap : 0, Object.TweenScale(0, animate ? ShrinkTime : 0).Ease(Eases.OutCubic));
    }
}

/// Over one hero, only the kind of pop-up that showed last is seen.
public abstract class HeroPopUpMediator<T> : HudElementMediator<T> where T : HeroPopUpView
{
    [Inject] private readonly HeroPopUpViewShowedSignal heroPopUpViewShowedSignal = null!;

    protected override void Initialize()
    {
        view.OnShowPopUp += () => heroPopUpViewShowedSignal.Dispatch(EntityRef, view);
        heroPopUpViewShowedSignal.AddListener(MakeRoom, this);
        view.Hide(animate: false);
    }

    private void MakeRoom(EntityHandle entity, HeroPopUpView shown)
    {
        if (shown is not T && entity == EntityRef)
            view.Hide(animate: false);
    }
}
