using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// The night behind the chests that the last season left, seen between one opening and the next.
public sealed class OpenHistoryRewardsScreen : Celebration
{
    protected override string Title => "From last month";

    protected override void BuildCelebration(Rect page)
        => page.AddLabel("Line", "You left these behind.", 40).Rect.PinCenter(At.Center, 0, 0, 1400, 80);
}

public sealed class OpenHistoryRewardsMediator : KelMediator<OpenHistoryRewardsScreen>
{
    /// Seconds for which the screen can be read before the first chest.
    private const float FirstPause = 1.2f;

    [Inject] private readonly BattlePassModel model = null!;
    [Inject] private readonly WindowModel windowModel = null!;
    [Inject] private readonly ShowRewardsSignal showRewardsSignal = null!;
    [Inject] private readonly CloseRewardScreenSignal rewardScreenClosedSignal = null!;

    public override void OnRegister() => StartRoutine(Begin());

    private IEnumerable<Wait> Begin()
    {
        yield return Wait.RealSeconds(FirstPause);
        rewardScreenClosedSignal.AddListener(ShowNext, this);
        ShowNext();
    }

    private void ShowNext()
    {
        if (model.UnclaimedRewards.TryDequeue(out var rewards))
            showRewardsSignal.Dispatch(rewards);
        else
            windowModel.Hide(view);
    }
}
