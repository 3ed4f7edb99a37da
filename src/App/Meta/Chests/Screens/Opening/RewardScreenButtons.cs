using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta.Screens;

public sealed class ProceedWithChestRewardButtonView : KelButton;

public sealed class ProceedWithChestRewardButtonMediator : KelButtonMediator<ProceedWithChestRewardButtonView>
{
    [Inject] private readonly SkipChestAnimationSignal skipChestAnimationSignal = null!;

    protected override void OnClick() => skipChestAnimationSignal.Dispatch();
}

/// "Collect".
public sealed class CloseRewardScreenButtonView : KelButton;

public sealed class CloseRewardScreenButtonMediator : KelButtonMediator<CloseRewardScreenButtonView>
{
    [Inject] private readonly WindowModel windowModel = null!;
    [Inject] private readonly CloseRewardScreenSignal closeRewardScreenSignal = null!;

    public override void OnRemove()
    {
        base.OnRemove();
        closeRewardScreenSignal.Dispatch();
    }

    protected override void OnClick() => windowModel.Hide(view.Object.GetAbove<Window>()!);
}
