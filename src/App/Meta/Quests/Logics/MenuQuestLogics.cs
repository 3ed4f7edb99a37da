using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// <summary>Counts the other quests that are claimed.</summary>
public class ClaimQuestRewardsQuestLogic : BaseQuestLogic
{
    [Inject] private readonly QuestClaimedSignal questClaimedSignal = null!;

    protected override void Subscribe() => questClaimedSignal.AddListener(HandleClaim);
    protected override void UnSubscribe() => questClaimedSignal.RemoveListener(HandleClaim);

    protected virtual bool Counts(QuestSavedData claimed) => true;

    private void HandleClaim(QuestSavedData claimed) => TryAddQuestProgress(Counts(claimed) ? 1 : 0);
}

public sealed class ClaimHardQuestRewardsQuestLogic : ClaimQuestRewardsQuestLogic
{
    protected override bool Counts(QuestSavedData claimed) => claimed.IsHard;
}

/// <summary>Counts every income of coins, from any source.</summary>
public sealed class CollectGoldQuestLogic : BaseQuestLogic
{
    [Inject] private readonly AddCurrencySignal addCurrencySignal = null!;

    protected override void Subscribe() => addCurrencySignal.AddListener(HandleIncome);
    protected override void UnSubscribe() => addCurrencySignal.RemoveListener(HandleIncome);

    private void HandleIncome(CurrencyType type, long amount) => TryAddQuestProgress(type == CurrencyType.Coins ? (int)amount : 0);
}
